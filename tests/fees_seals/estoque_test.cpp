#include "core/sessao.h"
#include "escritorio.h"
#include "fees_seals/frmConfigSelos.h"
#include "fees_seals/frmConsultaEstoque.h"
#include "fees_seals/frmRelatAnualEstSelos.h"

TEST_F(Escritorio, saldosDeSelos)
{
    const auto f = nova<frmConfigSelos>();
    mostra(f.get());
    const auto preenche = [&](const char *padrao, const char *mes) {
        for (ctlTexto *campo : {f->txtNP, f->txtNIS, f->txtNCer, f->txtNAut, f->txtNFirma, f->txtNArq}) campo->setText(padrao);
        f->txtData->setText(mes);
    };
    const char *saldos = "SELECT ID, saldo_pad, saldo_arq, saldo_per FROM SE_SALDO_SELOS";

    f->cmdIncluir->click();
    espera("Informe a quantidade de selos em Padão.");
    f->cmdGravar->click();
    preenche("10", "13/2015");
    espera("Informe o mês e o ano em Data.");
    f->cmdGravar->click();
    for (const char *mes : {"03/2015", "04/2015"}) {
        f->cmdIncluir->click();
        preenche("10", mes);
        espera("Confirma o lançamento?");
        f->cmdGravar->click();
    }
    EXPECT_EQ(le(saldos), "1|10|10|01/03/2015 2|10|10|01/04/2015");
    EXPECT_FALSE(f->cmdAlterar->isEnabled());

    const QRect primeiro = f->DataSelos->visualRect(f->DataSelos->model()->index(0, 0));
    QTest::mouseClick(f->DataSelos->viewport(), Qt::LeftButton, {}, primeiro.center());
    EXPECT_EQ(f->txtData->texto(), "03/2015");
    EXPECT_TRUE(f->cmdAlterar->isEnabled());
    f->DataSelos->setLinha(1);
    EXPECT_EQ(f->txtData->texto(), "04/2015");
    fotografa(f.get(), "frmConfigSelos-saldo");
    f->cmdAlterar->click();
    f->txtNP->setText("7");
    f->cmdGravar->click();
    f->txtNP->setText("8"); // and once more
    f->cmdGravar->click();
    EXPECT_EQ(le(saldos), "1|10|10|01/03/2015 2|8|10|01/04/2015");

    f->cmdCancelar->click();
    f->DataSelos->setLinha(0);
    espera("Confirma a exclusão?", false);
    f->cmdExcluir->click();
    espera("Confirma a exclusão?");
    f->cmdExcluir->click();
    EXPECT_EQ(le(saldos), "2|8|10|01/04/2015");
}

class Estoque : public Escritorio {
protected:
    Estoque()
    {
        Config.NoCartorio = "Cartório Silva";
        Config.CodServentia = 6000;
    }
    /// Seals of a lot: so many in that state, charged on that day
    void selos(int lote, const char *ano, int quantos, int situacao, const char *dia = "", int ato = 63)
    {
        le(QString("WITH RECURSIVE n (i) AS (SELECT 1 UNION ALL SELECT i + 1 FROM n WHERE i < %1) INSERT INTO SE_SELOS (NU_SELO, "
                   "CD_LOTE, ANO_CAD, CD_SITUACAO, CD_ATO, DT_LANCTO) SELECT 'S' || i, %2, '%3', %4, %5, nullif('%6', '') FROM n")
               .arg(quantos)
               .arg(lote)
               .arg(ano)
               .arg(situacao)
               .arg(ato)
               .arg(dia));
    }
    void lote(int numero, const char *ano, const char *serie, int selos, int tipo, const char *dia)
    {
        le(QString("INSERT INTO SE_LOTES (cd_lote, ano_cad, cd_ccl, selo_inicial, selo_final, cd_tipo, dt_cad) VALUES (%1, '%2', "
                   "'%3', 1, %4, %5, '%6')")
               .arg(numero)
               .arg(ano)
               .arg(serie)
               .arg(selos)
               .arg(tipo)
               .arg(dia));
    }
};

TEST_F(Estoque, oQueRestaDeCadaLote)
{
    const auto f = nova<frmConsultaEstoque>();
    mostra(f.get());
    const QString inicia = "Inicia processo de leitura do Estoque de Selos?";
    espera(inicia);
    espera("Nenhum lote cadastrado!!");
    f->Command3->click();
    EXPECT_FALSE(f->cmdImprimir->isEnabled());

    lote(7, "19", "ABC", 100, 4, "2019-05-15");
    lote(7, "20", "ABD", 10, 6, "2020-01-02");
    le("INSERT INTO SE_LOTES (cd_lote, selo_inicial, selo_final) VALUES (7, 1, 10)"); // from before lots had a year
    le("INSERT INTO SE_SELOS (NU_SELO, CD_LOTE, CD_SITUACAO) VALUES ('S1', 7, 0)");
    selos(7, "19", 45, 0);
    selos(7, "19", 40, 1, "2019-05-31");
    selos(7, "19", 10, 2, "2019-06-01", 9999);
    selos(7, "19", 5, 3);
    f->optData->setChecked(true);
    espera(inicia);
    espera("Datas incorretas!");
    f->Command3->click();
    f->mskDtInicial->setText("01/05/2019");
    f->mskDtFinal->setText("01/06/2019");
    espera(inicia);
    f->Command3->click();
    fotografa(f.get(), "frmConsultaEstoque-lotes");
    EXPECT_EQ(f->lstEstoque->texto(0), "LOTE :7 Tipo: DIGITAL:  Dt.Cad.:15/05/2019 Série:ABC Inicial:00001 Final:00100");
    EXPECT_EQ(f->lstEstoque->texto(2), "     Usados .......: 00045   45,00%");
    EXPECT_EQ(f->lstEstoque->texto(3), "     Restante .....: 00045   45,00%"); // cancelled ones are gone
    EXPECT_EQ(f->lstEstoque->texto(7), "     Restante .....: 00000   0,00%");
    EXPECT_EQ(f->lstEstoque->texto(11), "     Restante .....: 00001   10,00%");
    EXPECT_TRUE(f->lstResumo->texto(1).startsWith("            0040 "));
    EXPECT_EQ(f->lstResumo->texto(2), "            0010 Ato não encontrado!!");
    f->cmdImprimir->click();
    EXPECT_TRUE(papel.contains("     Usados .......: 00045   45,00%")) << qPrintable(papel.join('\n'));
}

TEST_F(Estoque, documentosDeArrecadacaoDoPeriodo)
{
    lote(7, "19", "ABC", 100, 4, "2019-05-15");
    le("INSERT INTO IMPRIME_DAE (QTDE_ATO, COD_ATO, VALOR_ATO) VALUES (9, '9', 9)"); // of an earlier search
    le("INSERT INTO SE_LANCAMENTO (DT_MOVTO, COD_ATO, VR_RECOLHER, VR_EMOLUMENTOS) VALUES ('2019-05-01', 63, 1000, 1), "
       "('2019-05-20', 63, 234, 1), ('2019-06-01', 63, 0.5, 1), ('2019-06-02', 63, 7, 1)");
    for (const auto &[serventia, linhas] : {std::pair(5999, "QTD COD       VALOR|003 46  1234,50"), {6000, "|"}}) {
        Config.CodServentia = serventia;
        const auto f = nova<frmConsultaEstoque>();
        f->mskDtInicial->setText("01/05/2019");
        f->mskDtFinal->setText("01/06/2019");
        espera("Inicia processo de leitura do Estoque de Selos?");
        f->Command3->click();
        EXPECT_EQ(f->lstImprimeDAE->texto(0) + '|' + f->lstImprimeDAE->texto(1), linhas);
    }
}

TEST_F(Estoque, umAnoDeSelos)
{
    le("INSERT INTO SE_SALDO_SELOS (saldo_pad, saldo_ise, saldo_cer, saldo_aut, saldo_firma, saldo_arq, saldo_per) VALUES "
       "(1, 2, 30, 4, 5, 6, '2019-05-01'), (9, 9, 9, 9, 9, 9, '2019-05-01')");
    lote(7, "19", "ABC", 100, 4, "2019-05-15");
    lote(8, "19", "ABD", 50, 4, "2019-05-31");
    lote(1, "18", "XYZ", 20, 4, "2018-12-31");
    lote(9, "19", "AUT", 20, 6, "2019-06-01");
    selos(1, "18", 5, 1, "2019-05-02");
    selos(7, "19", 3, 1, "2019-05-20");
    selos(7, "19", 2, 2, "2019-05-20");
    selos(7, "19", 1, 2); // reversed, then cancelled
    le("UPDATE SE_SELOS SET DT_CANCEL = '2019-05-25' WHERE DT_LANCTO IS NULL");
    selos(9, "19", 4, 2, "2019-06-30");
    const auto f = nova<frmRelatAnualEstSelos>();
    mostra(f.get());
    f->cmbAno->setTexto("2019");
    f->cmdImprimir->click();
    EXPECT_EQ(le("SELECT NO_MES, E_I_CER, S_A_CER, S_U_CER, S_C_CER, E_F_CER, SERIE_CER, E_F_AUT, SERIE_AUT FROM TMP_ESTSELOS "
                 "WHERE MES BETWEEN 5 AND 7"),
              "MAIO|30|150|8|3|169|ABC/XYZ|4| JUNHO|0|0|0|0|0||16|AUT JULHO|0|0|0|0|0||0|");
    EXPECT_EQ(le("SELECT count(*), min(NO_MES), max(NO_MES) FROM TMP_ESTSELOS"), "12|ABRIL|SETEMBRO");
}
