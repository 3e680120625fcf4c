#include "Pane.h"
#include "marriage/banns/frmHabilitaProcessos.h"
#include "marriage/banns/frmImprimeRemessa.h"
#include "marriage/banns/frmJornalAfixar.h"
#include "marriage/banns/frmRemessaPromotor.h"
#include "marriage/banns/frmRetornoPromotor.h"
#include "proclamas.h"

class Habilitacao : public Proclamas {
protected:
    static void faixa(clsFaixaProcessos &j, const char *de, const char *ate)
    {
        j.txtProcessoInicial->setText(de);
        j.txtProcessoFinal->setText(ate);
    }
    QString datas()
    {
        return le("SELECT ifnull(date(dt_envio_promotor), '-'), ifnull(date(dt_retorno_promotor), '-'), "
                  "ifnull(date(dt_habilitacao), '-') FROM CASAMENTO LEFT JOIN CA_COMPLEMENTO USING (nu_sequencia) "
                  "ORDER BY nu_sequencia");
    }
};

TEST_F(Habilitacao, aProcessGoesToTheProsecutorComesBackAndIsHabilitated)
{
    outro(11, 102, {{"no_noivo", "Brooks"}});
    outro(12, 101, {{"dt_casamento", QDate(2019, 6, 1)}, {"cd_situacao_termo", 1}});
    const auto envio = abre<frmRemessaPromotor>();
    espera("Confirma envio ao promotor?");
    digita("101");
    tecla(Qt::Key_Return);
    digita("102x");
    tecla(Qt::Key_E, Qt::AltModifier);
    EXPECT_EQ(itens(envio->lstLOG), QStringList{"101 JOSE LIMA ok. "});
    EXPECT_EQ(envio->lblRegistros->text(), "Um registro processado.");
    envio->chkMostraErros->setChecked(true);
    espera("Confirma envio ao promotor?");
    envio->Command3->click();
    EXPECT_EQ(itens(envio->lstLOG).join('|'), "101 -> JOSE LIMA enviado 15/05/2019|102 -> Brooks data do casamento em branco.");

    const auto retorno = abre<frmRetornoPromotor>();
    faixa(*retorno, "101", "102");
    retorno->chkMostraError->setChecked(true);
    espera("Confirma seleção?");
    retorno->Command4->click();
    espera("Este processo não pode ser marcado como retorno!");
    retorno->lstLog->marca(1);
    espera("Retornaram todos os processos?");
    retorno->cmdMarcaTodos->click();
    retorno->Command3->click();
    EXPECT_EQ(itens(retorno->lstLog).join('|'),
              "101 -> JOSE LIMA ok  **Retornado ** |102 -> Brooks processo ainda não enviado !!");

    const auto habilita = abre<frmHabilitaProcessos>();
    habilita->optPeriodo->click();
    for (ctlData *dia : {habilita->mskData1, habilita->mskData2}) dia->setData(Estacao::hoje());
    espera("Confirma habilitação?");
    habilita->Command3->click();
    EXPECT_EQ(itens(habilita->lstLOG), QStringList{"101 -> JOSE LIMA ok."});
    EXPECT_EQ(datas(), "2019-05-15|2019-05-15|2019-05-15 -|-|- -|-|-");
}

TEST_F(Habilitacao, forceKeepsAStoredDateAndAFailureStoresNothing)
{
    outro(11, 103, {{"no_noivo", "A"}, {"dt_habilitacao", QDate(2019, 1, 10)}});
    outro(12, 103, {{"no_noivo", "B"}});
    const auto j = abre<frmHabilitaProcessos>();
    j->chkForca->setChecked(true);
    j->chkMostraErros->setChecked(true);
    faixa(*j, "101", "103");
    {
        const Pane pane("COMMIT");
        espera("Confirma habilitação?");
        espera(Pane::aviso(queda::nadaGravado));
        j->Command3->click();
    }
    EXPECT_EQ(j->lstLOG->count(), 0);
    faixa(*j, "103", "103");
    espera("Confirma habilitação?");
    j->Command3->click();
    EXPECT_EQ(itens(j->lstLOG).join('|'), "103 -> A habilitado em 10/01/2019|103 -> B ok.");
    EXPECT_EQ(datas(), "-|-|- -|-|2019-01-10 -|-|2019-05-15");
}

TEST_F(Habilitacao, processesOfOtherOfficesArePassedOver)
{
    const QDate junho(2019, 6, 1);
    outro(11, 102, {{"cd_tipo_cas", int(TipoCasamento::HabilitacaoDeFora)}, {"dt_casamento", junho}, {"dt_processo", junho}});
    outro(12, 103, {{"cd_tipo_cas", int(TipoCasamento::EditalDeFora)}, {"dt_casamento", junho}, {"dt_processo", junho}});
    outro(13, 104, {{"cd_tipo_cas", int(TipoCasamento::Religioso)}, {"dt_casamento", junho}, {"dt_processo", junho}});
    const auto jornal = abre<frmJornalAfixar>();
    jornal->chkDisquete->setChecked(true);
    faixa(*jornal, "101", "104");
    const auto envio = abre<frmRemessaPromotor>();
    for (const bool periodo : {false, true}) {
        if (periodo)
            for (clsFaixaProcessos *j :
                 {static_cast<clsFaixaProcessos *>(jornal.get()), static_cast<clsFaixaProcessos *>(envio.get())}) {
                j->optPeriodo->click();
                j->mskData1->setData(QDate(2019, 5, 1));
                j->mskData2->setData(junho);
            }
        espera("Confirma geração do Arquivo?");
        jornal->Command1->click();
        EXPECT_EQ(itens(jornal->lstSelecionados).replaceInStrings(QRegularExpression("-.*"), "").join(' '),
                  "000101 000103 000104");
    }
    espera("Confirma envio ao promotor?");
    envio->Command3->click();
    EXPECT_EQ(le("SELECT nu_sequencia FROM CA_COMPLEMENTO WHERE dt_envio_promotor IS NOT NULL"), "10 13");
}

TEST_F(Habilitacao, badRangesAreRefused)
{
    const auto j = abre<frmHabilitaProcessos>();
    const struct {
        bool periodo;
        const char *de, *ate, *recusa;
    } casos[] = {{false, "0", "200", "Campos com valor zero!"},
                 {false, "x'", "", "Campos com valor zero!"},
                 {false, "10", "9", "Processo inicial maior que processo final!"},
                 {true, "01/05/2019", "15/0", "Digite as datas corretamente!"},
                 {true, "02/05/2019", "01/05/2019", "Data inicial maior que data final!"}};
    for (const auto &c : casos) {
        (c.periodo ? j->optPeriodo : j->optProcesso)->click();
        faixa(*j, c.de, c.ate);
        j->mskData1->setText(c.de);
        j->mskData2->setText(c.ate);
        espera(c.recusa);
        j->Command3->click();
    }
}

TEST_F(Habilitacao, theRemittanceGroupsByDayAndTurnsThePageAfterTwenty)
{
    for (int i = 0; i < 20; ++i)
        outro(11 + i, 102 + i,
              {{"dt_processo", QDate(2019, 5, 3)}, {"cidade_res_noivo", i ? "" : "Vitória"}, {"estado_res_noivo", "ES"}});
    executa(
        "INSERT INTO CA_COMPLEMENTO (nu_sequencia, dt_envio_promotor) SELECT nu_sequencia, '2019-05-15 16:00:00' FROM CASAMENTO");
    const auto j = abre<frmImprimeRemessa>();
    for (const int i : {1, 2}) j->mskDtRegistro[i]->setData(Estacao::hoje());
    escolheALaser();
    j->cmdConfirmar->click();
    EXPECT_EQ(papel.filter("Autuação").join('|'),
              " Data Autuação:02/05/2019| Data Autuação:03/05/2019| Data Autuação:03/05/2019");
    EXPECT_EQ(papel.filter("Edital para"), QStringList{"   Edital para: Vitória-ES"});
    EXPECT_EQ(papel.filter("Pág.: 002").size(), 1);
}
