#include "core/printing/TextoImpresso.h"
#include "core/printing/formulario.h"
#include "escritorio.h"

static const Valores exemplo = {{"nome", "ANA [{uf}]"}, {"uf", "ES"}, {"vazio", ""}, {"tipo", "3"}};

TEST(Redacao, condicoesEColchetes)
{
    for (const char *sim : {"", "nome !vazio", "uf>1", "tipo=1,3", "vazio|uf", "!tipo=1 !uf>2"})
        EXPECT_TRUE(vale(sim, exemplo)) << sim;
    for (const char *nao : {"nome vazio", "uf>2", "tipo=1,33", "vazio|!uf"}) EXPECT_FALSE(vale(nao, exemplo)) << nao;
    const std::pair<const char *, const char *> casos[] = {{"de {nome}?", "de ANA [{uf}]?"},
                                                           {"a[, {vazio}][-{uf}]", "a-ES"},
                                                           {"[em {uf}[ e {vazio}].]", "em ES."},
                                                           {"[vazio|tipo=3?sim[!uf? x| y]|não]", "sim y"},
                                                           {"[vazio?sim|não {uf}][vazio?!]", "não ES"}};
    for (const auto &[texto, esperado] : casos) EXPECT_EQ(redige(texto, exemplo), QString(esperado));
    const Casos lista = {
        {"vazio", {{"", "um"}}}, {"uf", {{"", "dois"}, {"vazio", "?"}, {"tipo", " {tipo}"}}}, {"", {{"", "três"}}}};
    EXPECT_EQ(frase(primeiroCaso(lista, exemplo), exemplo), "dois 3");
}

TEST(Redacao, datasHorasENumeros)
{
    Valores v;
    poeData(v, "d", QDate(2017, 3, 1));
    poeData(v, "sem", {});
    poeHora(v, "h", "01:00");
    poeHora(v, "ig", "IG:IG");
    EXPECT_EQ(redige("{d.diaExtenso}({d.dd}) de {d.mes} de {d.anoExtenso} {h.as} {h.extenso}{h.minutos}", v),
              "um(01) de março de dois mil e dezessete à uma hora");
    EXPECT_EQ(redige("{sem}{sem.mes}{sem.anoExtenso}{ig}{ig.as}{ig.extenso}", v), "");
    EXPECT_EQ(numeroComZeros(" 7", 3) + numeroComZeros("7 V", 3) + comMilhar("77"), "0077 V000.077");
}

TEST(Redacao, cadaAverbacaoEContadaUmaVez)
{
    const struct {
        const char *observacao;
        QStringList averbacoes;
        const char *esperado;
    } casos[] = {
        {"Divorciados em 2010.", {"Divorciados em 2010."}, "Divorciados em 2010."},
        {"Cópia fiel. DIVORCIADOS \r\nem 2010. Nada mais",
         {"Divorciados em 2010"},
         "Cópia fiel. DIVORCIADOS \r\nem 2010. Nada mais"},
        {"Não casou com ANA REIS", {"casou com ANA", "Casou com ANA."}, "Não casou com ANA REIS. casou com ANA. Casou com ANA."},
        {"//", {"//", "", "Um"}, "Um"},
        {"//", {}, "//"}};
    for (const auto &caso : casos) EXPECT_EQ(emenda(caso.observacao, caso.averbacoes), caso.esperado);
}

TEST(TextoImpresso, linhasETextoCorrido)
{
    const Trechos trechos = {{"", "JOÃO REIS"},
                             {"", "e"},
                             {"", ""},
                             {"", "RUI PAZ\r\nde {uf} ", {.largura = 9, .minimo = 3, .inicio = "> ", .fim = "//"}},
                             {"", "só", {.junta = ", "}}};
    TextoImpresso texto;
    texto.margem = 1;
    texto.poe(trechos, exemplo);
    texto.despeja({.largura = 50}, 2);
    EXPECT_EQ(texto.linhas().join('|'), " JOÃO REIS| e|| > RUI PAZ//| de ES//|| só");
    texto = {};
    texto.corrido = true;
    texto.poe(trechos, exemplo);
    texto.despeja({.largura = 22, .justifica = true}, 1);
    EXPECT_EQ(texto.linhas().join('|'), "JOÃO  REIS  e  RUI PAZ|de ES, só|");
}

TEST(TextoImpresso, nadaPassaDaBordaNemSePerde)
{
    const QString longo = QString("palavra ").repeated(300) + QString(200, 'x');
    for (const int largura : {0, 60}) {
        TextoImpresso texto;
        texto.margem = 8;
        texto.linha(longo, {.largura = largura});
        for (const QString &linha : texto.linhas()) EXPECT_LE(linha.size(), 93);
        EXPECT_EQ(texto.linhas().join("").remove(' '), QString(longo).remove(' '));
    }
}

TEST_F(Escritorio, textoSoViraAFolhaQuandoSobra)
{
    const QList<Virada> viradas = {{2, "(continua)", "Vire a folha!", {"(continuando)"}}};
    TextoImpresso texto;
    texto.linha("aaa bbb", {.largura = 4}, viradas);
    texto.linha("ccc ddd eee", {.largura = 4}, viradas);
    texto.fimDaFolhaEPergunta("Verso?");
    texto.linha("nunca");
    espera("Vire a folha!");
    espera("Verso?", false);
    texto.imprime();
    papel.removeAll("\f");
    EXPECT_EQ(papel.join('|'), "aaa|bbb|ccc|ddd|(continua)|(continuando)|eee");
}

TEST_F(Escritorio, formularioDizOQueNaoCabe)
{
    const QList<CampoFormulario> campos = {{"Termo", "{termo}", {{5810, 3}}},
                                           {"Nunca", "x", {{100, 0}}, "!termo"},
                                           {"Observações", "{obs}", Pautas{{900, 2, 8}} + pautas({1200}, 1, 7, false)}};
    const Formulario cabe(campos, {{"termo", "77"}, {"obs", "aaa bbb ccc ddd "}});
    EXPECT_TRUE(cabeOuConfirma(cabe.sobras()));
    cabe.imprime();
    EXPECT_EQ(papel.join('|'), "   77|  aaa bbb| ccc ddd");
    espera("Não cabe na folha: Observações. Imprimir assim mesmo?", false);
    EXPECT_FALSE(cabeOuConfirma(Formulario(campos, {{"termo", "77"}, {"obs", "aaa bbb ccc ddd e"}}).sobras()));
}
