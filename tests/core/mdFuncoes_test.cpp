#include "core/globais.h"
#include "core/mdFuncoes.h"
#include "escritorio.h"

TEST(mdFuncoes, textosLimpos)
{
    EXPECT_EQ(mdFuncoes::RemoveAcentos("AV. JOÃO Nº 1.200; D'ÁVILA 3ª"), "AV JOAO N 1200 D AVILA 3ª");
    EXPECT_EQ(mdFuncoes::NomeProprio("  ANA.MARIA DA CONCEIÇÃO "), "Ana.Maria Da Conceição");

    const std::tuple<const char *, bool, const char *> nomes[] = {
        {"JOSÉ  D'ÁVILA-SOUZA", false, "JOSE D AVILA SOUZA"},
        {"R. \"A\" \\ B; (3º)", false, "R A B 3"},
        {"recém-nascido", true, "NOME INEXISTENTE"},
        {"   ", true, "NOME INEXISTENTE"},
        {"FERNÃO", true, "FERNAO"},
        {"Ana ignorada", true, "Ana"},
        {"Ana ignorada", false, "Ana ignorada"},
    };
    for (const auto &[texto, pessoa, limpo] : nomes) EXPECT_EQ(mdFuncoes::LimpaNomeCRC(texto, pessoa), limpo);
}

TEST(mdFuncoes, datas)
{
    const std::pair<const char *, const char *> casos[] = {
        {"251290", "25/12/90"}, {"25-12-1990", "25/12/1990"}, {"31021990", ""}, {"01011700", "01/01/1801"}, {"2512199", ""}};
    for (const auto &[texto, data] : casos) EXPECT_EQ(mdFuncoes::FormataData(texto), data);
    EXPECT_EQ(mdFuncoes::DataExtenso({2019, 3, 4}), "segunda-feira, 4 de março de 2019");
    EXPECT_EQ(mdFuncoes::DataExtenso({2019, 3, 4}, false), "4 de março de 2019");
}

TEST(mdFuncoes, numeroDeMatricula)
{
    mdFuncoes::Matricula m{"12345", "01", "55", "2019", "1", "12 A", "34 V", "5679"};
    EXPECT_EQ(m.texto(), "0123450155 2019 1 00012 034 0005679 19");
    EXPECT_EQ(m.texto(" "), "012345 01 55 2019 1 00012 034 0005679 19");
    m.termo = "5680 ";
    EXPECT_EQ(mdFuncoes::CalculaDigito1Matricula(m) + mdFuncoes::CalculaDigito2Matricula(m), "36");
    m.termo = "";
    EXPECT_EQ(m.texto().mid(28, 7), "0000000");
}

class mdFuncoesBanco : public Escritorio {};

TEST_F(mdFuncoesBanco, contaAsImagensDoAto)
{
    EXPECT_EQ(mdFuncoes::LegendaDigitalizacao(mdFuncoes::ContaImagens("IMA_NASCIMENTO", 7, 1250003)), "&Digitalizar");
    le("INSERT INTO IMA_NASCIMENTO (ID_IMAGEM, CD_IMA_FRENTE, CD_IMA_VERSO) VALUES (7, NULL, NULL), (NULL, 1250003, NULL), (8, "
       "1, 2)");
    EXPECT_EQ(mdFuncoes::LegendaDigitalizacao(mdFuncoes::ContaImagens("IMA_NASCIMENTO", 7, mdFuncoes::ChaveImagem("125", "3 E"))),
              "2 - &Digitalizações");
}

TEST_F(mdFuncoesBanco, retornaOCampoDaChave)
{
    le("UPDATE SISTEMA_CIDADE SET NO_CIDADE = 'VITÓRIA ' WHERE CODIGO = 3205309");
    EXPECT_EQ(mdFuncoes::retornaCampo("CODIGO", "SISTEMA_CIDADE", "NO_CIDADE", "Vitória"), "3205309");
    EXPECT_EQ(mdFuncoes::retornaCampo("NO_CIDADE", "SISTEMA_CIDADE", "CODIGO", 3205309), "VITÓRIA");
    EXPECT_EQ(mdFuncoes::retornaCampo("CODIGO", "SISTEMA_CIDADE", "NO_CIDADE", "x' OR '1'='1"), "");
}

TEST_F(mdFuncoesBanco, codigosDeCidadesEProfissoes)
{
    EXPECT_EQ(mdFuncoes::CodigoCidade("bom jesus ", "PI"), "2201903"); // five states have one
    EXPECT_EQ(mdFuncoes::CodigoCidade("Bom Jesus", "ES"), "");
    le("DELETE FROM SISTEMA_PROFISSAO");
    le("INSERT INTO SISTEMA_PROFISSAO (codigo, no_profissao) VALUES (1, 'IGNORADA'), (2, 'OUTRAS'), (37, 'OLEIRO')");
    const struct {
        const char *profissao, *codigo;
    } casos[] = {{"oleiro", "37"}, {"Ignorada", "-1"}, {"outras", "-2"}, {"domadora", "-2"}, {" ", ""}};
    for (const auto &c : casos) EXPECT_EQ(mdFuncoes::CodigoProfissao(c.profissao), c.codigo) << c.profissao;
}
