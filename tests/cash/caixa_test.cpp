#include "Caixa.h"
#include "Pane.h"
#include "cash/frmCaixa.h"
#include "cash/frmCaixaCadLivroAuxiliar.h"
#include "cash/frmCaixaLivroDiario.h"
#include "cash/frmCaixaManutencao.h"
#include "cash/frmRelCaixa.h"
#include "cash/livroDiario.h"
#include "cash/pedido.h"
#include "cash/relatoriosCaixa.h"
#include "cash/rptCaixa.h"
#include "declarations/frmDaeManual.h"
#include "fees_seals/manutencaoSelos.h"
#include "pdf.h"

TEST_F(Caixa, oEstornoDeixaODinheiroDosSelosCancelados)
{
    const Cobranca c = cobra(63, 0, 4, {3000, 3000, 2288});
    const auto noCaixa = [&] { return le("SELECT CAST(total(round(VALOR * 100)) AS INTEGER) FROM SE_CAIXA"); };
    ASSERT_TRUE(cancelaSelos({c.selos[0]}, "rasgado"));
    EXPECT_EQ(noCaixa(), "8288");
    ASSERT_TRUE(estornaSelos({c.selos[1]}));
    EXPECT_EQ(noCaixa(), "6216");
    ASSERT_TRUE(cancelaSelos({c.selos[2]}, "rasgado"));
    ASSERT_TRUE(estornaSelos({c.selos[3]})); // the last one with a launch
    EXPECT_EQ(noCaixa(), "4144");
}

TEST_F(Caixa, oPedidoDeUmaAverbacaoNomeiaORegistroAverbado)
{
    le("INSERT INTO AV_CADASTRO (ID, CD_DESTINO, id_destino) VALUES (40, 1, 10)");
    Cobranca c = cobra(63, 0, 1);
    c.averbacao = true;
    c.id = 40;
    EXPECT_EQ(Pedido::daCobranca(c, {TipoRegistro::Nascimento, "ANA LIMA"}).idRegistro, 10);
}

TEST_F(Caixa, estornoEFluxoDeCaixa)
{
    const Cobranca c = cobra(63, 0, 3, {2000, 2000, 2216});
    ASSERT_TRUE(estornaSelos({c.selos[0]}));
    EXPECT_EQ(le("SELECT VALOR FROM SE_CAIXA"), "13,33 13,33 14,78");

    const auto j = nova<frmCaixa>();
    mostra(j.get());
    for (const auto &[tipo, valor] : {std::pair{"E", "100"}, {"S", "30.00"}}) {
        j->cmdNovo->click();
        tecla(Qt::Key_Return);
        j->lstTipoMovimento->setIndice(*tipo == 'S');
        espera("Digite o valor.");
        j->cmdIncluir->click();
        digita(valor);
        tecla(Qt::Key_Return);
        digita("Avulso");
        tecla(Qt::Key_Return);
        espera("Confirma o lançamento?");
        tecla(Qt::Key_Return);
    }
    fotografa(j.get(), "frmCaixa-cheio");
    EXPECT_EQ(le("SELECT ID_TICKET, CD_TIPO, VALOR, PAGO IS NULL FROM SE_CAIXA WHERE ID > 3"), "101|0|100|1 0|1|30|1");
    EXPECT_EQ(j->lblSaldo->text(), "111,44");

    atende<frmRelCaixa>([this](frmRelCaixa &r) {
        r.cmdImprimir->click();
        const QString fluxo = impresso();
        EXPECT_CONTEM(fluxo, "13,33 3,32 0,00 15/05/2019 Certidão 13,33 0,00 0,00");
        EXPECT_CONTEM(fluxo, "Total 141,44 3,32 0,00");
        EXPECT_CONTEM(fluxo, "Total Caixa 111,44");
        r.optMovimentos->click();
        r.optSaidas->click();
        r.cmdImprimir->click();
        const QString movimentos = impresso();
        EXPECT_CONTEM(movimentos, "Saldo: R$ 111,44");
        EXPECT_FALSE(movimentos.contains("Certidão"));
        r.mskDtIni->clear();
        espera("A data inicial deve ser informada.");
        espera("A data inicial informada não é válida.");
        r.cmdImprimir->click();
        r.cmdFechar->click();
    });
    j->cmdImprimir->click();
    EXPECT_EQ(fluxoDeCaixa(hoje, hoje).first().size(), 102);
    EXPECT_EQ(movimentosComTicket(hoje, hoje).first().size(), 102);
    EXPECT_EQ(movimentosComTicket(hoje, hoje).last().simplified(), "Total: 141,44 3,32 0,00");

    for (const auto &[movimento, lancamentos] : {std::pair{1, "2"}, {2, "2"}, {3, "0"}}) {
        ASSERT_TRUE(excluiMovimento(movimento));
        EXPECT_EQ(le("SELECT count(*) FROM SE_LANCAMENTO"), lancamentos);
    }
}

TEST_F(Caixa, givingUpANewRowDeletesNoOther)
{
    const auto desiste = [](ctlGrade *grade, QPushButton *novo, QPushButton *exclui, QLineEdit *campo) {
        mostra(grade->window());
        QApplication::processEvents();
        const QString marcada = campo->text();
        novo->click();
        EXPECT_NE(campo->text(), marcada);
        EXPECT_FALSE(exclui->isEnabled());
        QTest::mouseClick(grade->viewport(), Qt::LeftButton, {}, grade->visualRect(grade->currentIndex()).center());
        EXPECT_EQ(campo->text(), marcada);
        EXPECT_TRUE(exclui->isEnabled());
    };
    ASSERT_TRUE(lancaMovimento(hoje, TipoMovimento::Entrada, 2072, "Certidão"));
    const auto caixa = nova<frmCaixa>();
    desiste(caixa->dataCaixa, caixa->cmdNovo, caixa->cmdExcluirLancto, caixa->txtHistorico);

    ASSERT_TRUE(livroDiario::incluiLivro({.numero = 3, .primeiraFolha = 5, .ultimaFolha = 90}));
    const auto livros = nova<frmCaixaCadLivroAuxiliar>();
    desiste(livros->grdLivroDiario, livros->cmdIncluir, livros->cmdExcluir, livros->txtNuLivro);

    le("INSERT INTO SE_DAE (PERIODO_REF) VALUES ('MAIO')");
    const auto guias = nova<frmDaeManual>();
    desiste(guias->DataGrid1, guias->cmdNovo, guias->cmdExcluir, guias->txtPeriodoRef);
}

TEST_F(Caixa, alteracaoGravaSoOQueMudou)
{
    const Cobranca c = cobra(63, 0, 2, {2000, 2144});
    le("UPDATE SE_CAIXA SET PAGO = NULL");
    atende<frmCaixaManutencao>([&](frmCaixaManutencao &j) {
        EXPECT_TRUE(j.txtObs2->texto().endsWith("Total: 41,44"));
        EXPECT_TRUE(estornaSelos({c.selos[0]})); // meanwhile, at another workstation
        j.txtDtVencto->setText("31/02/2019");
        espera("Data de vencimento inválida!");
        j.cmdAlterar->click();
        j.txtDtVencto->setText("20/05/2019");
        j.txtObs->setText("D'Ávila");
        espera("Confirma a alteração?");
        espera("Alteração realizada com sucesso!");
        j.cmdAlterar->click();
    });
    frmCaixaManutencao::abre(1, nullptr);
    EXPECT_EQ(le("SELECT VALOR, DT_VENCTO, HISTORICO, PAGO IS NULL FROM SE_CAIXA WHERE ID = 1"), "10|20/05/2019|D`Ávila|1");
}

TEST_F(Caixa, aCorrecaoDeixaOPagamentoQueOutroLancou)
{
    cobra(63, 0, 1, {2072});
    le("UPDATE SE_CAIXA SET PAGO = 0");
    atende<frmCaixaManutencao>([&](frmCaixaManutencao &j) {
        le("UPDATE SE_CAIXA SET PAGO = 1"); // meanwhile, at another workstation
        j.txtObs->setText("Cheque");
        espera("Confirma a alteração?");
        espera("Alteração realizada com sucesso!");
        j.cmdAlterar->click();
    });
    frmCaixaManutencao::abre(1, nullptr);
    EXPECT_EQ(le("SELECT HISTORICO, PAGO FROM SE_CAIXA"), "Cheque|1");
}

TEST_F(Caixa, livroDiario)
{
    const QDate dia(2019, 5, 2);
    const auto folhas = [this] {
        return le("SELECT NU_LIVRO, NU_FOLHA, count(*), max(VLR_SAL_ATU) FROM SE_CAIXA GROUP BY 1, 2");
    };
    le("WITH n(i) AS (SELECT 1 UNION ALL SELECT i + 1 FROM n WHERE i < 45) INSERT INTO SE_CAIXA (DAT_LANCTO, CD_TIPO, VALOR, "
       "HISTORICO, ID_TICKET) SELECT '2019-05-02', 0, 10, 'Certidão', i FROM n");
    const auto j = nova<frmCaixaLivroDiario>();
    j->mskDtIni->setText("01/05/2019");
    j->mskDtFim->setData(dia);
    espera("Favor realizar o Cadastro do Livro!");
    atende<frmCaixaCadLivroAuxiliar>([this](frmCaixaCadLivroAuxiliar &livro) {
        espera("Confirma a Inclusão do Livro?");
        for (const char *campo : {"7", "50", "51", "", ""}) {
            digita(campo);
            tecla(Qt::Key_Return);
        }
        espera("Livro informado cadastrado no Sistema!");
        livro.cmdSalvar->click();
        livro.cmdRetornar->click();
    });
    j->cmdGerar->click();
    {
        const Pane pane("UPDATE SE_LIVRO_DIARIO SET");
        espera(Pane::aviso(queda::nadaGravado));
        j->cmdGerar->click();
    }
    EXPECT_EQ(folhas(), "0|0|45|");
    j->cmdGerar->click();
    EXPECT_EQ(folhas(), "7|50|20|200 7|51|20|400 8|1|5|450");
    espera("Período informado já foi GERADO!");
    j->cmdGerar->click();

    ASSERT_TRUE(lancaMovimento(dia, TipoMovimento::Saida, 3000, "Papel"));
    ASSERT_TRUE(livroDiario::gera(dia.addDays(1), hoje));
    EXPECT_EQ(le("SELECT NU_LIVRO, NU_FOLHA, VLR_SAL_ATU FROM SE_CAIXA WHERE ID = 46"), "8|1|420");
    for (int i = 0; i < 2; ++i) espera("Lançamento já consta do Livro Diário! Exclua primeiro a geração: 2!");
    EXPECT_FALSE(excluiMovimento(46));
    EXPECT_FALSE(alteraMovimento(46, {.centavos = 1}));
    EXPECT_TRUE(alteraMovimento(46, {.historico = "Papel A4"}));
    espera("Livro com lançamentos não pode ser excluído!");
    EXPECT_FALSE(livroDiario::excluiLivro(1));

    j->txtNuLivroImpressao->setText("7");
    j->cmdImprimir->click();
    const QString livro7 = impresso();
    EXPECT_CONTEM(livro7, "Livro: 7 Folha: 51");
    EXPECT_CONTEM(livro7, "SALDO ANTERIOR : R$200,00 RECEITAS : R$200,00 DESPESAS : R$0,00 SALDO : R$400,00");
    rptCaixaLivroDiarioAuxiliar relatorio;
    relatorio.dados(livroDiario::linhasImpressas(7));
    const QStringList paginas = paginasDoPdf(relatorio.papel());
    EXPECT_EQ(paginas.size(), 2); // one a sheet
    EXPECT_CONTEM(paginas.value(0).simplified(), "SALDO : R$200,00");
    EXPECT_CONTEM(paginas.value(1).simplified(), "SALDO : R$400,00");
    EXPECT_EQ(livroDiario::linhasImpressas(8).valor(5, 0).toString().mid(64), "              R$30,00     R$420,00     R$450,00");

    espera("Exclua primeiro a geração: 2!");
    j->cmdExcluir->click();
    ASSERT_TRUE(livroDiario::desfaz(2));
    espera("Confirma a Exclusão?");
    j->cmdExcluir->click();
    EXPECT_EQ(le("SELECT NU_LIVRO, NU_FOLHA FROM SE_LIVRO_DIARIO"), "7|50");
    EXPECT_EQ(folhas(), "0|0|46|0");

    // The first of two fills the book, so that the second begins in the next one
    le("DELETE FROM SE_CAIXA WHERE ID > 40");
    ASSERT_TRUE(livroDiario::gera(dia, dia));
    ASSERT_TRUE(lancaMovimento(hoje, TipoMovimento::Saida, 3000, "Papel"));
    ASSERT_TRUE(livroDiario::gera(hoje, hoje));
    EXPECT_EQ(le("SELECT NU_LIVRO, NU_FOLHA FROM SE_LIVRO_DIARIO"), "8|1");
    for (int i = 0; i < 2; ++i)
        ASSERT_TRUE(livroDiario::desfaz(le("SELECT max(ID_GER) FROM SE_LIVRO_DIARIO_GERACAO").toLongLong()));
    EXPECT_EQ(le("SELECT NU_LIVRO, NU_FOLHA FROM SE_LIVRO_DIARIO"), "7|50");

    ASSERT_TRUE(livroDiario::incluiLivro({.numero = 8, .primeiraFolha = 3, .ultimaFolha = 9}));
    ASSERT_TRUE(livroDiario::gera(dia, dia));
    EXPECT_EQ(le("SELECT NU_LIVRO, NU_FOLHA FROM SE_LIVRO_DIARIO"), "7|51 8|3");
}

TEST_F(Caixa, atosPorCodigoSaoOsLancados)
{
    cobra(0, 57, 1);
    cobra(63, 0, 3);
    le("UPDATE SE_ATOS SET VALOR_EMOL = 99, valor_ato = 120 WHERE cd_ato = 63");
    const auto j = nova<frmRelCaixa>();
    j->mostraFiltro({hoje, hoje});
    j->optAtosAgrupados2->click();
    j->cmdImprimir->click();
    const QString resumo = impresso();
    EXPECT_CONTEM(resumo, "12 1 0,57 5,73 0,00 6,30 34 1 17,66 176,61 11,00 205,27 46 3 4,98 49,71 0,00 54,69 Taxas:");
    EXPECT_CONTEM(resumo, "Total: 266,26");

    cobra(0, 70, 2);
    j->optAtosAgrupados->click();
    espera("Imprimir?");
    j->cmdImprimir->click();
    const QStringList linhas = atosAgrupados(hoje, hoje);
    EXPECT_EQ(linhas.filter("      013 ").size(), 3); // once in group 57, twice in group 70
    EXPECT_EQ(linhas[2].size(), 140);
    EXPECT_EQ(linhas.filter("Sub-Total").first().simplified(), "Sub-Total: 182,34 18,23 11,00 238,93 0,00");
    EXPECT_TRUE(linhas.last().startsWith("12 - 5, 34 - 1, "));
}
