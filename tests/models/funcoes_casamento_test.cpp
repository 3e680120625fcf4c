#include "escritorio.h"
#include "models/documento.h"

/// A field of a marriage that is stored with these columns in `tabela`, and read as for a print.
static QString mescla(const QString &campo, const QVariantMap &linha, const QString &tabela = "CA_PAIS")
{
    clsBaseRc base(Banco::CA);
    base.ExeCommand("REPLACE INTO CASAMENTO (nu_sequencia) VALUES (901)");
    base.ExeCommand(QString("REPLACE INTO %1 (nu_sequencia, %2) VALUES (901%3)")
                        .arg(tabela, linha.keys().join(", "), QString(", ?").repeated(linha.size())),
                    linha.values());
    FontesModelo f;
    carregaRegistro(tipoModelo(ModeloDe::Casamento), 901, f);
    return MesclaLinhaModelo("<%" + campo + "%>", f, Destino::Rtf);
}

static QVariantMap com(QVariantMap linha, const QVariantMap &outras)
{
    linha.insert(outras);
    return linha;
}

TEST_F(Escritorio, paisDosNoivosNosModelos)
{
    const QVariantMap casal{{"no_pai_noivo", "JOSÉ LIMA"},
                            {"no_mae_noivo", "MARIA SILVA"},
                            {"pai_noivo_falecido", 1},
                            {"mae_noivo_falecida", 1},
                            {"nacional_pai_noivo", "brasileiro"},
                            {"nacional_mae_noivo", "portuguesa"},
                            {"ender_pai_noivo", "Rua A, 1"},
                            {"ender_mae_noivo", "Rua A, 1"},
                            {"no_cidade_res_pai_noivo", "Serra"},
                            {"no_cidade_res_mae_noivo", "Serra"},
                            {"uf_cidade_res_pai_noivo", "ES"},
                            {"uf_cidade_res_mae_noivo", "ES"}};
    const struct {
        QVariantMap outras;
        const char *texto;
    } casos[] = {
        {{},
         "JOSÉ LIMA, de nacionalidade brasileiro e MARIA SILVA, de nacionalidade portuguesa, residente(s)  Rua A, 1, Serra - ES"},
        {{{"nacional_mae_noivo", "Brasileira"}, {"dt_nasci_mae_noivo", QDate(1960, 3, 5)}, {"ender_mae_noivo", "Rua B"}},
         "JOSÉ LIMA, residente  Rua A, 1, Serra - ES e MARIA SILVA, nascida em 05/03/1960, ambos de nacionalidade brasileiro, "
         "residente  Rua B, Serra - ES"},
        {{{"pai_noivo_falecido", 2}, {"no_quanto_pai_noivo", "em 1990"}, {"mae_noivo_falecida", 2}},
         "JOSÉ LIMA, de nacionalidade brasileiro, falecido  em 1990,  e MARIA SILVA, de nacionalidade portuguesa, falecida"},
        {{{"no_pai_noivo", ""}, {"nacional_mae_noivo", "brasileira"}, {"ender_mae_noivo", ""}, {"no_cidade_res_mae_noivo", ""}},
         "MARIA SILVA, de nacionalidade brasileira"}, // one alone is not "ambos"
    };
    for (const auto &caso : casos) EXPECT_EQ(mescla("fxQualificaPaisNoivo", com(casal, caso.outras)), QString(caso.texto));

    const QVariantMap ausentes{{"pai_noivo_falecido", 2}, {"mae_noivo_falecida", 3}};
    EXPECT_EQ(mescla("fxMaiusculo(fxNomesPaisNoivo[filho de ])", com(casal, ausentes)),
              "filho de JOSÉ LIMA (FALECIDO) E MARIA SILVA (DESAPARECIDA)");
    EXPECT_EQ(mescla("fxNomesPaisNoiva", {{"no_pai_noiva", "RUI"}, {"mae_noiva_falecida", 2}}), "RUI");
    EXPECT_THROW(MesclaLinhaModelo("<%fxNomesPaisNoiva%>", {}, Destino::Rtf), ErroModelo);
}

TEST_F(Escritorio, datasDoCasamentoNosModelos)
{
    const QVariantMap datas{
        {"dt_edital", QDate(2024, 3, 20)}, {"dt_casamento", QDate(2024, 5, 4)}, {"dt_doc_religioso", QDate(2024, 5, 11)}};
    EXPECT_EQ(mescla("fx16Dias", datas, "CASAMENTO"), "05/04/2024");
    EXPECT_EQ(mescla("fx16Dias", com(datas, {{"dt_feitos", QDate(2024, 3, 1)}}), "CASAMENTO"), "17/03/2024");
    EXPECT_EQ(mescla("fx16Dias", {{"dt_edital", QVariant()}}, "CASAMENTO"), "");

    const std::pair<QVariant, const char *> casos[] = {
        {0, "04/05/2024"}, {1, "11/05/2024"}, {2, "04/05/2024"}, {-1, "em sem data"}, {{}, "<!fxDataCasamento[em ]#sem data#!>"}};
    for (const auto &[tipo, texto] : casos)
        EXPECT_EQ(mescla("fxDataCasamento[em ]#sem data#", com(datas, {{"cd_tipo_cas", tipo}}), "CASAMENTO"), QString(texto));
}
