#pragma once
#include <QList>

class TextoImpresso;

/// How an office prints its births on blank sheets. The defaults are those of most.
struct LeiauteNascimento {
    /// The certificate's heading; most differ from the common one on one kind of printer only.
    enum class Timbre { Comum, Simples, Comarca, Oficial, PapelTimbrado, SoTitulo, Designada, Justica };
    enum class Espaco { Largo, Medio, Estreito }; ///< between the lines of the heading

    QList<int> codigos;
    Timbre timbre = Timbre::Comum;
    Espaco espaco = Espaco::Largo;
    double tamanho = 10;
    int margemCertidao = 4, margemLivro = 8;
    int brancosNoLivro = 3; ///< at the top of the book page
    int brancosAMais = 0;   ///< above the certificate's heading, and above the text of both prints
    bool confirma = true;   ///< the clerk is asked once more before each print

    // The book page
    bool corrido = false;         ///< running text, not a line for each piece
    bool folhaComVerso = false;   ///< its number keeps the "V"
    bool fechoDaCertidao = false; ///< it closes like a certificate, and ends with one more rule
    bool meiaFolha = false;       ///< two terms share a page: few empty lines and no signatures
    bool nomeiaOficial = false;   ///< who subscribes is printed, not written by hand
    bool tracejado = false;       ///< rules of hyphens, and one for a young or unmarried mother
    bool mensagem = false;        ///< a free message may stand in a box at its end
};

const LeiauteNascimento *leiauteNascimento(); ///< of this office; null when it prints no birth on blank sheets

// What stands above the book line. These set the text's margin and letters.
void abreCertidao(TextoImpresso &texto, const LeiauteNascimento &leiaute, bool somenteTexto);
void abreSegundaVia(TextoImpresso &texto, const LeiauteNascimento &leiaute, bool somenteTexto);
