#include "marriage/papers/leiautes.h"
#include "core/printing/folha.h"
#include "core/printing/timbres.h"
#include "core/sessao.h"
#include "platform/rotina.h"

using Timbre = LeiauteCasamento::Timbre;
using Corrido = LeiauteCasamento::Corrido;
using Assinaturas = LeiauteCasamento::Assinaturas;
using Vistas = LeiauteCasamento::Vistas;
using Capa = LeiauteCasamento::Capa;

static const QStringList marcasDeLeiaute = {
    // The book term
    "citaComarca",       // behind the town, in place of the state
    "cabecaBaixa",       // the running text begins lower, under the usual line of book, page and term
    "citaControle",      // process and control number, also on the cover; fewer empty lines
    "omiteDivorcio",     // of an earlier marriage
    "termoResumido",     // without the officer's line and the hour of an inscription; names and closing of its own
    "citaArtigo",        // the items of the Civil Code as the clerk typed them, on all papers
    "tracejado",         // signature lines of dashes
    "umaTestemunha",     // one line for the witnesses
    "semSegundaRubrica", // under an inscription or a conversion
    // The certificates
    "estreito",         // fewer empty lines
    "titularAEsquerda", // in the heading
    "citaPacto",        // the prenuptial deed, and a signature line
    "recuaReligioso",   // the celebration stands one column further in
    "recuaAteOFim",     // and so does all that follows it
    // The papers of the process
    "pedidoProprio",     // a form of its own for the application; a request to the judge behind the banns
    "pedidoComPeticao",  // the application opens with a petition, the witnesses' declaration with a heading
    "folhasSeparadas",   // application, consent and declaration, each on a sheet with a printed heading
    "assinaturasBaixas", // more room above the spouses' signatures
    "consenteNoVerso",   // the clerk turns the sheet
    "semTestemunhas",    // their declaration is not ticked at first
    "semProvisoria",     // no provisional certificate
    "citaIdade",         // in a spouse's qualification, like the next two
    "citaTelefone",
    "citaRegistro",
    "habilitaEm15Dias", // certificates are dated from the process; the provisional one cites the habilitation
    "capaCurta",
    "editalNumeradoAMao",
    "editalComProcesso",
};

static const LeiauteCasamento leiautes[] = {
    {.codigo = 5622, .marcas = "estreito"},
    {.codigo = 5623, .timbre = Timbre::Simples, .marcas = "pedidoProprio"},
    {.codigo = 5624,
     .corrido = Corrido::Sempre,
     .margemCorrido = 6,
     .larguraCorrido = 70,
     .assinaturas = Assinaturas::DuasColunas,
     .margemPedido = 16,
     .margemEdital = 8,
     .vistas = Vistas::LetraMiuda,
     .marcas = "citaComarca cabecaBaixa semTestemunhas"},
    {.codigo = 5625,
     .corrido = Corrido::Sempre,
     .assinaturas = Assinaturas::SemRotulo,
     .vistas = Vistas::FrenteEVerso,
     .marcas = "omiteDivorcio recuaReligioso pedidoComPeticao assinaturasBaixas consenteNoVerso semTestemunhas citaIdade "
               "citaTelefone editalNumeradoAMao"},
    {.codigo = 5626, .marcas = "citaControle assinaturasBaixas"},
    {.codigo = 5627,
     .timbre = Timbre::Oficial,
     .assinaturas = Assinaturas::Nenhuma,
     .margemPapeis = 8,
     .margemEdital = 8,
     .margemHabilitacao = 8,
     .marcas = "termoResumido citaArtigo citaPacto recuaReligioso recuaAteOFim folhasSeparadas assinaturasBaixas citaTelefone "
               "citaRegistro habilitaEm15Dias"},
    {.codigo = 5628, .timbre = Timbre::PapelTimbrado},
    {.codigo = 5629, .timbre = Timbre::SoTitulo, .marcas = "umaTestemunha semProvisoria editalComProcesso"},
    {.codigo = 5631, .marcas = "editalComProcesso"},
    {.codigo = 5632,
     .timbre = Timbre::Designada,
     .vistas = Vistas::QuatroFolhas,
     .capa = Capa::Autuacao,
     .marcas = "tracejado consenteNoVerso semTestemunhas"},
    {.codigo = 5633, .timbre = Timbre::Justica, .margemEdital = 4, .vistas = Vistas::DuasFolhas, .capa = Capa::Peticao},
    {.codigo = 5637,
     .margemTermo = 5,
     .margemFecho = 4,
     .corrido = Corrido::SoReligioso,
     .margemCorrido = 6,
     .larguraCorrido = 70,
     .margemCertidao = 0,
     .marcas = "semSegundaRubrica titularAEsquerda capaCurta"},
    {.codigo = 5640, .corrido = Corrido::Sempre, .assinaturas = Assinaturas::SemRotulo},
};

const LeiauteCasamento &leiauteCasamento()
{
    static const LeiauteCasamento comum;
    for (const LeiauteCasamento &leiaute : leiautes)
        if (leiaute.codigo == Config.CodServentia) return leiaute;
    return comum;
}

void poeMarcasDoLeiaute(Valores &valores)
{
    for (const QString &marca : marcasDeLeiaute) valores[marca] = QString();
    for (const QString &marca : leiauteCasamento().marcas.split(' ', Qt::SkipEmptyParts)) {
        garante(marcasDeLeiaute.contains(marca), "a layout has only marks that the wording knows");
        valores[marca] = marcaSe(true);
    }
}

static const QString titulo = "CERTIDÃO DE CASAMENTO", oficial = "OFICIAL DO REGISTRO CIVIL";

void timbreDeRegistroENotas(TextoImpresso &texto) { timbreDaJustica(texto, "Cartório de Registro Civil e Notas"); }

/// False: the office's sheets do not carry its heading.
static bool abrePapelTimbrado(TextoImpresso &texto)
{
    const Timbre timbre = leiauteCasamento().timbre;
    if (timbre == Timbre::PapelTimbrado) texto.branco(17);
    if (timbre == Timbre::SoTitulo) {
        texto.branco(11);
        texto.centrada(titulo, 60);
        texto.branco();
    }
    return timbre == Timbre::PapelTimbrado || timbre == Timbre::SoTitulo;
}

/// `folga`: the certificate of a process has wider gaps than a second copy.
static void timbreEmTexto(TextoImpresso &texto, const Valores &v, bool folga)
{
    const Timbre timbre = leiauteCasamento().timbre;
    if (timbre == Timbre::Designada) return timbreDaDesignada(texto, titulo);
    if (timbre == Timbre::Simples) return timbreSimples(texto, "C E R T I D Ã O   D E   C A S A M E N T O");
    const int entre = vale("estreito", v) ? 0 : 1;
    texto.branco(6);
    texto.cabecalho(v["Cartorio"]);
    texto.branco(folga ? entre + 1 : entre);
    texto.cabecalho(folga ? v["Titular"] : v["TITULAR"], folga && vale("titularAEsquerda", v));
    texto.cabecalho(oficial);
    texto.branco(folga ? entre + 1 : 1);
    texto.cabecalho("C E R T I D Ã O    D E   C A S A M E N T O");
    if (folga) texto.branco(entre);
}

void abreSegundaVia(TextoImpresso &texto, const Valores &v, bool somenteTexto)
{
    if (abrePapelTimbrado(texto)) return;
    texto.margem = somenteTexto ? 4 : 11;
    if (somenteTexto) return timbreEmTexto(texto, v, false);

    const int entre = vale("estreito", v) ? 0 : 1;
    texto.branco(2);
    if (leiauteCasamento().daJustica()) {
        timbreDeRegistroENotas(texto);
        texto.branco();
    } else if (leiauteCasamento().timbre == Timbre::Oficial) {
        texto.branco(19);
    } else {
        texto.branco(6);
        texto.tamanho = 12;
        texto.centrada(v["Cartorio"], 60);
        texto.branco(entre);
        texto.centrada(v["TITULAR"], 60);
        texto.tamanho = 8;
        texto.linha("                                   OFICIAL DO REGISTRO CIVIL");
        texto.branco(entre);
    }
    texto.tamanho = 14;
    texto.linha("              CERTIDÃO DE CASAMENTO");
    texto.branco();
    texto.tamanho = 10;
}

static void timbreComEndereco(TextoImpresso &texto, const Valores &v)
{
    texto.branco(6);
    for (const char *linha : {"{Cartorio}", "{EnderecoCartorio}", "[Tel.: {TelefoneCartorio}][ CEP {CEP}]"})
        texto.cabecalho(redige(linha, v), true);
    texto.branco();
    texto.cabecalho("OFICIAL: " + v["Titular"], true);
    texto.branco(2);
    texto.cabecalho(titulo, true);
    texto.branco(2);
}

void abreCertidaoDoProcesso(TextoImpresso &texto, const Valores &v, bool somenteTexto)
{
    texto.margem = leiauteCasamento().margemCertidao;
    if (abrePapelTimbrado(texto)) return;
    if (leiauteCasamento().timbre == Timbre::Oficial) return timbreComEndereco(texto, v);
    if (somenteTexto) return timbreEmTexto(texto, v, true);

    texto.tamanho = 14;
    texto.branco(7);
    texto.centrada(v["Cartorio"], 62);
    if (!vale("estreito", v)) texto.branco();
    if (leiauteCasamento().daJustica()) {
        timbreDeRegistroENotas(texto);
    } else {
        texto.tamanho = 12;
        texto.linha(brancos(vale("titularAEsquerda", v) ? 4 : 18) + v["Titular"], {.negrito = true});
        texto.linha("                OFICIAL DO REGISTRO CIVIL ");
    }
    texto.branco();
    texto.tamanho = 14;
    texto.negrito = true;
    texto.centrada(titulo, 62);
    texto.negrito = false;
    texto.branco();
    texto.tamanho = 11;
}
