#include "cash/Caixa.h"
#include "declarations/frmAcumulaSelos.h"
#include "declarations/frmDap.h"
#include "declarations/frmRecolheRecompe.h"
#include "declarations/rptDap.h"
#include "pdf.h"

namespace {
/// A lot of 100 seals; act 63 three times on the 7th, group 40 twice on the 8th, group 57 once on the 15th.
struct Dap : Caixa {
    Dap()
    {
        le("UPDATE SE_LOTES SET dt_cad = '2019-05-02', selo_inicial = 1, selo_final = 100");
        Estacao::relogioNoTeste.setDate({2019, 5, 7});
        cobra(63, 0, 3);
        Estacao::relogioNoTeste.setDate({2019, 5, 8});
        cobra(0, 40, 2);
        Estacao::relogioNoTeste.setDate(hoje);
        cobra(0, 57, 1);
    }
    const QDate maio{2019, 5, 1};
    const QString definitiva =
        "Você deseja Imprimir a Dap definitiva ? Esta impressão irá acumular o saldo de selos para o mês seguinte, confirma ?";
};
} // namespace

TEST_F(Dap, declaresWhatWasChargedWhateverThePricesAreNow)
{
    le("UPDATE SE_ATOS SET VALOR_FISCALIZACAO = 99");
    const auto periodos = dap::periodos(maio);
    using Linhas = QList<dap::Linha>;
    EXPECT_EQ(periodos[0].linhas, (Linhas{{"46", 3, 498}}));
    EXPECT_EQ(periodos[1].linhas, (Linhas{{"12", 2, 114}, {"22", 2, 686}}));
    EXPECT_EQ(periodos[2].linhas, (Linhas{{"12", 1, 57}, {"34", 1, 1766}}));
    EXPECT_EQ(periodos[2].total, 1823);
    EXPECT_TRUE(periodos[3].linhas.isEmpty());
    le("UPDATE SE_ATOS SET CD_CORREGEDORIA = NULL WHERE cd_ato = 63");
    EXPECT_EQ(dap::periodos(maio)[0].linhas, (Linhas{{"", 3, 498}}));
}

TEST_F(Dap, aReversedSealLeavesTheStockWhenItIsCancelled)
{
    le("UPDATE SE_SELOS SET CD_SITUACAO = 2 WHERE NU_SELO = 'ABC00001'");
    le("UPDATE SE_SELOS SET CD_SITUACAO = 2, DT_CANCEL = '2019-05-31' WHERE NU_SELO = 'ABC00050'");
    le("INSERT INTO SE_SALDO_SELOS (saldo_cer, saldo_per) VALUES (7, '2018-05-01'), (40000, '2019-05-01')");
    const dap::Movimento m = dap::estoque(maio)[TipoSelo::Digital];
    EXPECT_EQ((QList{m.inicial, m.adquiridos, m.usados, m.cancelados, m.final}), (QList<qint64>{40000, 100, 5, 2, 40093}));
}

TEST_F(Dap, printsOnOnePageAndCarriesTheStockForwardOnce)
{
    const auto j = janela<frmDap>();
    mostra(j.get());
    espera("Entre com o mês e ano.");
    j->cmdExibir->click();
    digita("132019");
    espera("Data digita incorreta. Formato correto 00/0000");
    j->cmdExibir->click();

    j->txtMesAno->setText("05/2019");
    espera(definitiva);
    espera("Confirma a inclusão?");
    espera("Mês acumulado com sucesso!");
    atende<frmAcumulaSelos>([](frmAcumulaSelos &acumula) { acumula.cmdConfirma->click(); });
    j->cmdExibir->click();
    EXPECT_EQ(le("SELECT saldo_cer, saldo_pad, saldo_per = '2019-06-01' FROM SE_SALDO_SELOS"), "94|0|1");
    EXPECT_FALSE(papel.contains("\f"));
    const QString folha = impresso();
    EXPECT_CONTEM(folha, "Período 4: de 22 a 31/5/2019");
    EXPECT_CONTEM(folha, "Total: 4,98 Total: 8,00 Total: 18,23 Total: 0,00");

    espera(definitiva);
    espera("Este mês já foi adicionado.");
    atende<frmAcumulaSelos>([](frmAcumulaSelos &acumula) {
        acumula.cmdConfirma->click();
        acumula.cmdRetorna->click();
    });
    j->cmdImprimirRascunho->click();
    EXPECT_TRUE(j->cmdExibir->isEnabled());
    EXPECT_EQ(nova<frmAcumulaSelos>(QDate(2018, 12, 1))->txtData->texto(), "01/2019");
}

TEST_F(Dap, thePrintedFormHasEachAmountInItsColumn)
{
    le("INSERT INTO SE_DEP_RECOMPE (dt_deposito, valor) VALUES ('2019-05-15', 22.5), ('2019-06-01', 7)");
    const QStringList paginas = paginasDoPdf(rptDap(maio, true, dap::estoque(maio)).papel());
    ASSERT_EQ(paginas.size(), 1);
    const QString folha = paginas[0].simplified();
    for (const char *trecho : {"Sim[X] Não[]", "15/05/2019 22,5", "Estoque Final (Qtd) 0 0 94 0 0 0",
                               "46 3 4,98 12 2 1,14 12 1 0,57 0 0 0,00 0 0 0,00 22 2 6,86 34 1 17,66 0 0 0,00",
                               "Total: 4,98 Total: 8,00 Total: 18,23 Total: 0,00"})
        EXPECT_CONTEM(folha, trecho);
    EXPECT_FALSE(folha.contains("01/06/2019"));
}

TEST_F(Dap, depositsEachLaunchOnceAndOnlyThePeriodShown)
{
    const auto j = janela<frmRecolheRecompe>();
    mostra(j.get());
    j->txtDataIni->setData(maio);
    j->txtDataFim->setData(hoje);
    j->cmdLocalizar->click();
    EXPECT_EQ(j->DataRecolhe->linhas(), 6);
    EXPECT_EQ(j->lblTotal->text(), "22,00");
    fotografa(j.get(), "frmRecolheRecompe-maio");
    espera("Digite a data do depósito.");
    j->cmdDepositar->click();
    j->txtDatDeposito->setText("31/02/2019");
    espera("Data inválida!");
    j->cmdDepositar->click();
    j->txtDatDeposito->setData(hoje);
    espera("Confirma o depósito?");
    j->cmdDepositar->click();
    ASSERT_EQ(dap::depositos(maio).size(), 1);
    EXPECT_EQ(dap::depositos(maio)[0].centavos, 2200);

    EXPECT_TRUE(j->txtDatDeposito->vazio());
    j->txtDatDeposito->setData(hoje);
    j->txtDataFim->setData(maio);
    espera("Não há valor a depositar.");
    j->cmdDepositar->click();
    espera("Confirma a exclusão?");
    j->cmdExcluir->click();
    EXPECT_TRUE(dap::depositos(maio).isEmpty());
    EXPECT_FALSE(j->cmdExcluir->isEnabled());
}
