#pragma once
#include "core/printing/redacao.h"

class TextoImpresso;

/// How one office prints its marriage papers on blank sheets. Margins are blanks before each line.
struct LeiauteCasamento {
    enum class Timbre { Comum, Simples, Oficial, PapelTimbrado, SoTitulo, Designada, Justica };
    enum class Corrido { Nunca, Sempre, SoReligioso };
    enum class Assinaturas { Rotuladas, SemRotulo, DuasColunas, Nenhuma };
    enum class Vistas { Nenhuma, FrenteEVerso, LetraMiuda, QuatroFolhas, DuasFolhas };
    enum class Capa { SoValores, Autuacao, Peticao };

    int codigo = 0;
    Timbre timbre = Timbre::Comum;

    // The book term
    int margemTermo = 10;
    int margemFecho = 10; ///< from the bride's qualification on
    Corrido corrido = Corrido::Nunca;
    int margemCorrido = 10, larguraCorrido = 50;
    Assinaturas assinaturas = Assinaturas::Rotuladas;

    // The certificate of a process
    int margemCertidao = 7;

    // The papers of the process
    int margemPapeis = 0, margemPedido = 8, margemEdital = 0, margemHabilitacao = 3;
    Vistas vistas = Vistas::Nenhuma;
    Capa capa = Capa::SoValores;

    QString marcas = {}; ///< of the wording, with blanks between; leiautes.cpp tells what each does

    bool daJustica() const { return timbre == Timbre::Justica; }
};

const LeiauteCasamento &leiauteCasamento(); ///< of this office; the common one when it has none
void poeMarcasDoLeiaute(Valores &valores);  ///< declares them all, and sets this office's

// Each of these leaves margin and letters as the body needs them.
void abreSegundaVia(TextoImpresso &texto, const Valores &valores, bool somenteTexto);
void abreCertidaoDoProcesso(TextoImpresso &texto, const Valores &valores, bool somenteTexto);
void timbreDeRegistroENotas(TextoImpresso &texto); ///< the ten lines of Timbre::Justica
