#pragma once
#include <QList>

class TextoImpresso;

/// How an office prints its deaths on blank sheets. The defaults are those of most.
struct LeiauteObito {
    /// The certificate's heading; some differ from the common one on one kind of printer only.
    enum class Timbre { Comum, Simples, Comarca, Oficial, PapelTimbrado, SoTitulo, Designada, Justica };
    enum class Espaco { Largo, Medio, Estreito }; ///< between the lines of the heading, and above the closing

    QList<int> codigos;
    Timbre timbre = Timbre::Comum;
    Espaco espaco = Espaco::Largo;
    int brancosAMais = 0; ///< above the certificate's heading
    int margemLivro = 8;
    int brancosNoLivro = 3; ///< at the top of the book page

    bool assento = false;        ///< the place reads "ASSENTO DE ÓBITO", without seals, and the book page is running text
    bool compacto = false;       ///< no empty line around profession and burial place
    bool meiaFolha = false;      ///< two terms share a page: hardly an empty line, and no signatures
    bool anunciaFilhos = false;  ///< words stand before the children's names
    bool nomeiaOficial = false;  ///< who subscribes is printed, not written by hand
    bool tracejado = false;      ///< rules of hyphens
    bool comEmolumentos = false; ///< the certificate may end with a table for its fees
};

const LeiauteObito &leiauteObito(); ///< of this office

// What stands above the book line. These set the text's margin and letters.
void abreCertidao(TextoImpresso &texto, const LeiauteObito &leiaute, bool somenteTexto);
void abreSimplificada(TextoImpresso &texto, const LeiauteObito &leiaute, bool somenteTexto);
