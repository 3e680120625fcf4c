#include "Caixa.h"
#include "Pane.h"
#include "bobina.h"
#include "book_e/frmPesquisaAusencia.h"
#include "cash/frmCaixaManutencao.h"
#include "cash/frmPedidoManutencao.h"
#include "cash/frmPedidos.h"
#include "cash/frmVisualizaRecibo.h"
#include "cash/recibo.h"
#include "fees_seals/atosPagos.h"
#include "fees_seals/frmParcelamento.h"
#include "fees_seals/frmSelos.h"
#include "fees_seals/manutencaoSelos.h"
#include "platform/Ajustes.h"
#include "platform/Caminhos.h"
#include "platform/clsArquivoTexto.h"
#include "search/frmPesquisa.h"
#include <QFile>

namespace {
struct Pedidos : Caixa {
    void adiciona(frmPedidos &j, const QString &codigo, const QString &unitario, const QString &quantidade)
    {
        j.txtPesqAtosAdd->setText(codigo);
        j.cmdPesquisar->click();
        espera("Deseja incluir este ATO no recibo ?");
        espera("Informe a quantidade de ocorrências - " + j.FxGridAtos->valor(1) + " por ato: \n\nValor (R$): " + unitario,
               quantidade);
        j.cmdAdicionar->click();
    }
    void pagaAVista(const QString &valor)
    {
        espera("Deseja Lançar no caixa?");
        atende<frmParcelamento>([valor](frmParcelamento &p) {
            EXPECT_EQ(p.txtValorTotal->texto(), valor);
            p.btnOkTotal->click();
        });
    }
    void confirmaRecibo()
    {
        espera("Confirma impressão do Recibo?");
        atende<frmVisualizaRecibo>([](frmVisualizaRecibo &previa) {
            fotografa(&previa, "frmVisualizaRecibo-cheio");
            previa.cmdImpressora->click();
            previa.cmdImprimir->click();
        });
    }
    static QString quantias(qint64 ticket)
    {
        return linhasDoRecibo(*Pedido::doTicket(ticket), FormaRecibo::Bobina).filter("R$:").join("").remove('.').simplified();
    }
};
} // namespace

TEST_F(Pedidos, daCobrancaAoRecibo)
{
    ligaImpressoraDeRecibos();
    Config.NoCartorio = "Cartório da Sede";
    atende<frmSelos>([this](frmSelos &selos) {
        selos.txtCodAto->setText("63");
        espera("Deseja informar a quantidade de ocorrências?", false);
        selos.cmdPesquisaAto->click();
        selos.txtQtde->setValue(3);
        const auto fecha = [](frmParcelamento &pagamento) { pagamento.close(); };
        espera("Confirma o Lançamento?");
        atende<frmParcelamento>(fecha);
        selos.cmdAtivaSelos->click(); // nothing is charged, and the charge stays as typed
        EXPECT_EQ(selos.txtCodAto->texto() + le("SELECT count(*) FROM SE_LANCAMENTO"), "630");
        espera("Confirma o Lançamento?");
        pagaAVista("62,16");
        espera("Ativação feita com sucesso !");
        espera("Deseja emitir o Recibo?");
        atende<frmPedidos>([this](frmPedidos &j) {
            EXPECT_FALSE(habilitado(j.lstTipoRegistro) || habilitado(j.cmdPesquisaReg) || habilitado(j.cmdNovoPedido));
            espera("Deseja incluir este ATO no recibo ?");
            espera("Informe a quantidade de ocorrências - " + j.FxGridAtos->valor(1) + " por ato: \n\nValor (R$): 20,72", "3");
            tecla(Qt::Key_Return);
            digita("joao");
            fotografa(&j, "frmPedidos-cobranca");
            espera("Confirma o Retorno? Todos os dados digitados serão ignorados.", false);
            EXPECT_FALSE(j.close()); // by mistake: the order is not stored yet
            tecla(Qt::Key_Return);
            tecla(Qt::Key_Return);
            EXPECT_EQ(j.txtTicket->texto(), "101");
            confirmaRecibo();
            tecla(Qt::Key_Return);
            j.cmdRetornar->click();
        });
        selos.cmdAtivaSelos->click();
        selos.cmdRetornar->click();
    });
    clsSelos::ChamaTeleDeAtivaSelo({"12", "012 A", "034", hoje, "Nascimento", 7, false, {TipoRegistro::Nascimento, "ANA LIMA"}});
    EXPECT_EQ(le("SELECT ID_TICKET, VALOR FROM SE_CAIXA"), "100|62,16");
    EXPECT_EQ(le("SELECT CD_TIPO, ID_TIPO, TERMO, NOME, RECEBIDE, CD_ATO, ID_LANCTO, Tip_ind_grup FROM SE_PEDIDOS"),
              "NAS|7|12|ANA LIMA|JOAO|63|1|1");
    const QString recibo = tiraSaida();
    EXPECT_TRUE(recibo.startsWith("\x12\r\n   CARTORIO DA SEDE\r\n"));
    for (const char *linha :
         {"TICKET: 0101     15/05/2019 10:30:00", "RECEBI DE: \r\n   JOAO\r\n", "0003 - Certidao - breve rel...... 62,16",
          "Termo: 12 Livro: 012 A Folha: 034", "TOTAL.....R$:                     62,16", "Aut.: VS10RCPNA1RC12012 A034"})
        EXPECT_CONTEM(recibo, QString("\r\n   %1\r\n").arg(linha));
    EXPECT_EQ(
        quantias(101),
        "EMOLR$: 49,71 FUNEPJR$: 4,98 FADESPR$: 2,49 FUNEMPR$: 2,49 FUNCADR$: 2,49 FARPENR$: 0,00 ISSR$: 0,00 TOTALR$: 62,16");

    ASSERT_TRUE(estornaSelos({{"ABC00001", "19", 7}})); // the order still leads to its charge without that launch
    atende<frmCaixaManutencao>([this](frmCaixaManutencao &j) {
        confirmaRecibo();
        j.cmdImprimeTicket->click();
        j.cmdSair->click();
    });
    frmCaixaManutencao::abre(1, nullptr);
    EXPECT_EQ(tiraSaida(), recibo);
    const auto manutencao = nova<frmPedidoManutencao>();
    manutencao->mostraPedido(1);
    EXPECT_EQ(manutencao->txtSelos->texto(), "ABC00002, ABC00003");

    const auto j = nova<frmPedidos>();
    espera("Você não tem permissão para esta opção!"); // who charges gives the receipt, and takes no cash out
    j->cmdExcluir->click();
    Acesso.SiModFinanceiro = "S";
    espera("Confirma Exclusão do Pedido?");
    j->cmdExcluir->click();
    EXPECT_EQ(le("SELECT (SELECT count(*) FROM SE_RECEBE_ATOS), (SELECT count(*) FROM SE_PEDIDOS), VALOR FROM SE_CAIXA"),
              "0|0|41,44");
    EXPECT_EQ(le("SELECT cd_registro FROM SISTEMA_LOG WHERE no_movim LIKE '%Recibo JOAO%'"), "101");
}

TEST_F(Pedidos, oQuePassaDaCobrancaVaiAoCaixa)
{
    const Cobranca paga = cobra(63, 0, 2, {4144});
    atende<frmPedidos>([this](frmPedidos &j) {
        EXPECT_EQ(j.lstTipoRegistro->texto() + j.txtNuTermo->texto(), "Outros");
        adiciona(j, "63", "20,72", "2");
        adiciona(j, "1", "13,84", "-4");
        j.txtRecebiDe->setText("JOAO");
        pagaAVista("13,84");
        j.cmdIncluir->click();

        j.cmdNovoPedido->click(); // no longer covered by the charge
        adiciona(j, "63", "20,72", "");
        j.txtRecebiDe->setText("RUI");
        pagaAVista("20,72");
        j.cmdIncluir->click();
        j.cmdRetornar->click();
    });
    frmPedidos::aposCobranca(paga, {}, nullptr);
    EXPECT_EQ(le("SELECT ID_TICKET, VALOR FROM SE_CAIXA"), "100|41,44 101|13,84 102|20,72");
    EXPECT_EQ(le("SELECT ID_LANCTO FROM SE_PEDIDOS ORDER BY ID"), "1 0");

    Cobranca gratuita = cobranca(63, 0, 1);
    gratuita.gratuito = true;
    EXPECT_EQ(Pedido::daCobranca(gratuita, {}).novaLinha(63, 2)->centavos, 0);
    le("UPDATE SE_ATOS SET qtde_selo = 2 WHERE cd_ato = 63");
    const LinhaPedido deDoisSelos = *Pedido::daCobranca(cobranca(63, 0, 2), {}).novaLinha(63);
    EXPECT_EQ(std::pair(deDoisSelos.quantidade, deDoisSelos.centavos), std::pair(1, 2072ll));
}

TEST_F(Pedidos, doisGruposEmTresCheques)
{
    AliquotaISS = 0.05;
    const auto j = nova<frmPedidos>();
    mostra(j.get());
    j->optGrupo->click();
    adiciona(*j, "40", "57,57", "2");
    adiciona(*j, "57", "248,05", "1");
    EXPECT_EQ(j->FxGridAtos->valor(2) + ' ' + j->lblValorAtos->text(), "248,05 363,19");
    j->txtNome->setText("JOÃO");
    j->txtRecebiDe->setText("RUI");
    atende<frmParcelamento>([](frmParcelamento &p) {
        p.cmbParcelamento->setTexto("Sim");
        for (const char *valor : {"121,00", "121,00", "121,19"}) {
            p.txtValorParcela->setTexto(valor);
            p.btnOkParcela->click();
        }
        p.btnConfirmar->click();
    });
    espera("O Parcelamento foi registrado no caixa com sucesso!");
    j->cmdIncluir->click();
    j->opttodos->click();
    j->cboTipoRegistro->setTexto("Nascimento");
    j->cmdRelatPedidos->click();
    EXPECT_CONTEM(papel.join(' '), "Impresso em: 15/05/2019");
    j->cboTipoRegistro->setTexto("Outros");
    EXPECT_TRUE(j->opthoje->isChecked());
    EXPECT_EQ(le("SELECT VALOR, TIPO_ORIGEM, COD_ATO FROM SE_CAIXA"), "121|99|57 121|99|57 121,19|99|57");
    EXPECT_EQ(quantias(100), "EMOLR$: 262,40 FUNEPJR$: 26,23 FADESPR$: 13,14 FUNEMPR$: 13,14 FUNCADR$: 13,14 FARPENR$: 22,00 "
                             "ISSR$: 13,14 TOTALR$: 363,19");

    confirmaRecibo();
    espera(
        "A impressora de recibos não está configurada.\nEscreva a porta, a impressora ou o arquivo de saída (por exemplo LPT1) "
        "na primeira linha de C:\\Vessora\\RegistroCivil\\ConfigRecibo.ini.");
    j->cmdImprimeTicket->click();

    espera("Erro de comunicação com a impressora.");
    modCaixa::ImprimeCupomFiscal(100);
    Ajustes::grava("Fiscal/Biblioteca", QCoreApplication::applicationDirPath() + "/libfiscalDeTeste");
    qputenv("BEMAFI32_LOG", Caminhos::nativo(saida).toUtf8());
    le("UPDATE SE_ATOS SET valor_ato = valor_ato + 7 WHERE cd_ato = 13"); // the items still add up to what was paid
    espera("Status da Impressora: 6,64,0\nPouco Papel\n");
    espera("O Cupom Fiscal foi impresso com sucesso !");
    modCaixa::ImprimeCupomFiscal(100);
    const QString cupom = tiraSaida();
    qint64 vendido = 0;
    for (const QString &item : cupom.split('\n').filter("Vende|")) vendido += emCentavos(*leNumero(item.section('|', 4, 4)));
    EXPECT_EQ(vendido, 36319);
    EXPECT_CONTEM(cupom, "Abre| |JOAO| |");
    EXPECT_CONTEM(cupom, "Paga|P3-15/05/2019|121,19|3||\nFecha|Parcelado|TICKET: 0100");

    qputenv("BEMAFI32_RECUSA", "Fecha");
    espera("Status da Impressora: 6,64,0\nPouco Papel\n");
    espera("Parâmetro inválido na função.");
    modCaixa::ImprimeCupomFiscal(100);
    qunsetenv("BEMAFI32_RECUSA");
}

TEST_F(Pedidos, nadaFicaParaTras)
{
    adiciona(*nova<frmPedidos>(), "63", "20,72", "1");
    const auto j = nova<frmPedidos>();
    j->lstTipoRegistro->setIndice(int(TipoRegistro::Outros));
    espera("Campo (Recebi de:)  está em branco!");
    j->cmdIncluir->click();
    j->txtRecebiDe->setText("JOAO");
    espera("Adicione Ato(s) para Incluir o Pedido!");
    j->cmdIncluir->click();
    adiciona(*j, "1", "13,84", "10000");
    {
        const Pane pane("INSERT INTO SE_PEDIDOS");
        pagaAVista("13,84");
        espera(Pane::aviso(queda::nadaGravado));
        j->cmdIncluir->click();
    }
    EXPECT_EQ(le("SELECT ID_Ticket, (SELECT count(*) FROM SE_CAIXA), (SELECT count(*) FROM SE_RECEBE_ATOS) FROM SISTEMA_CONFIG"),
              "100|0|0");
    espera("Este Recibo não pode ser impresso, não possui Ticket associado!");
    j->cmdImprimeTicket->click();
    pagaAVista("13,84");
    j->cmdIncluir->click();
    EXPECT_EQ(le("SELECT ID_TICKET, CD_TIPO, VALOR_ATO FROM SE_RECEBE_ATOS"), "100|OTR|13,84");

    j->cmdNovoPedido->click();
    adiciona(*j, "63", "20,72", "1");
    espera("Deseja Remover Todos os atos adicionados?", false);
    j->optmes->click();
    EXPECT_EQ(j->lblValorAtos->text(), "20,72");
    EXPECT_FALSE(habilitado(j->cmdExcluir));
}

TEST_F(Pedidos, aListaLongaSoSeLeAoRolar)
{
    le("WITH r(i) AS (SELECT 1 UNION ALL SELECT i + 1 FROM r WHERE i < 450) INSERT INTO SE_PEDIDOS (DT_PEDIDO, CD_TIPO, NOME, "
       "ID_TICKET) SELECT date('2018-01-01', i || ' days'), iif(i % 9, 'NAS', 'CAS'), 'ANA ' || i, i FROM r");
    const auto j = nova<frmPedidos>();
    mostra(j.get());
    const auto rola = [&](Qt::Key ate) {
        j->dtPedido->setFocus();
        tecla(ate, Qt::ControlModifier);
        QApplication::processEvents();
        return QString("%1 %2").arg(j->dtPedido->linhas()).arg(j->txtNome->text());
    };
    j->opttodos->click();
    EXPECT_EQ(j->dtPedido->linhas(), 200);
    EXPECT_EQ(rola(Qt::Key_End), "450 ANA 200");

    j->cboTipoRegistro->setTexto("Nascimento");
    EXPECT_EQ(QString("%1 %2").arg(j->dtPedido->linhas()).arg(j->txtNome->text()), "200 ANA 1");
    papel.clear();
    j->cmdRelatPedidos->click();
    EXPECT_EQ(papel.filter("ANA ").size(), 400);

    j->cmdNovoPedido->click();
    adiciona(*j, "1", "13,84", "1");
    j->txtNome->setText("NOVA");
    j->dtPedido->scrollToBottom(); // only looking
    QApplication::processEvents();
    EXPECT_EQ(QString("%1 %2").arg(j->dtPedido->linhas()).arg(j->txtNome->text()), "400 NOVA");
    j->txtRecebiDe->setText("RUI");
    pagaAVista("13,84");
    j->cmdIncluir->click();
    QApplication::processEvents();
    EXPECT_EQ(QString("%1 %2").arg(j->dtPedido->linhas()).arg(j->txtNome->text()), "200 NOVA");
    EXPECT_EQ(j->dtPedido->linha(), 199);
    EXPECT_EQ(rola(Qt::Key_Home), "401 ANA 227");
}

TEST_F(Pedidos, registroDoLivroE)
{
    le("INSERT INTO E_TRANSCRICAO_OPCOESNACIONALIDADE (nu_sequencia, nu_registro, nu_livro, nu_folha, no_optante, no_conjuge) "
       "VALUES (5, '31', '002 E', '007', 'ANA', 'RUI')");
    const auto j = nova<frmPedidos>();
    j->lstTipoRegistro->setIndice(int(TipoRegistro::OpcaoNacionalidade));
    atende<frmPesquisaAusencia>([](frmPesquisaAusencia &p) {
        p.txtNome->setText("ANA");
        p.cmdPesquisar->click();
        p.cmdSelecionar->click();
    });
    j->cmdPesquisaReg->click();
    EXPECT_EQ(j->txtConjuge->texto(), "RUI");
    adiciona(*j, "1", "13,84", "1");
    j->txtRecebiDe->setText("ANA");
    pagaAVista("13,84");
    j->cmdIncluir->click();
    EXPECT_EQ(le("SELECT CD_TIPO, ID_TIPO, TERMO, LIVRO, NOME, CONJUGE FROM SE_PEDIDOS"), "TON|5|31|002 E|ANA|");
}

TEST_F(Pedidos, registroDaPesquisaDeNascimentos)
{
    le("INSERT INTO NASCIMENTO (ID, cd_registro, nu_livro, nu_folha, no_pessoa) VALUES (7, 12, '012 A ', '034', 'ANA LIMA ')");
    const auto j = nova<frmPedidos>();
    atende<frmPesquisa>([](frmPesquisa &p) {
        p.txtPesquisa->setText("ANA");
        p.cmdLocalizar->click();
        tecla(Qt::Key_F2);
    });
    j->cmdPesquisaReg->click();
    adiciona(*j, "63", "20,72", "1");
    j->txtRecebiDe->setText("RUI");
    pagaAVista("20,72");
    j->cmdIncluir->click();
    EXPECT_EQ(le("SELECT CD_TIPO, ID_TIPO, TERMO, LIVRO, FOLHA, NOME FROM SE_PEDIDOS"), "NAS|7|12|012 A|034|ANA LIMA");
}

namespace {
/// Acts on term 12 that are paid at the charge or at the order, by a clerk who answers by Enter.
struct UmaVezPago : Pedidos {
    struct Linha {
        const char *ato, *preco;
        const char *quantos = "1";
    };
    void pede(const QList<Linha> &linhas, const QString &aReceber)
    {
        const auto j = nova<frmPedidos>();
        j->cmdNovoPedido->click();
        j->txtNuTermo->setText("12");
        j->txtNuLivro->setText("12a"); // by hand
        j->txtRecebiDe->setText("RUI");
        for (const Linha &l : linhas) adiciona(*j, l.ato, l.preco, l.quantos);
        for (const QString &pergunta : std::exchange(perguntas, {})) espera(pergunta);
        if (!aReceber.isEmpty()) pagaAVista(aReceber);
        j->cmdIncluir->click();
        EXPECT_GT(j->txtTicket->texto().toInt(), 99);
    }
    void cobraNoTermo(qint64 ato, int quantos, qint64 aReceber)
    {
        Cobranca c = cobranca(ato, 0, quantos);
        for (const QString &pergunta : std::exchange(perguntas, {})) espera(pergunta, false);
        EXPECT_TRUE(c.confere());
        EXPECT_EQ(c.aReceber(), aReceber);
        if (aReceber) c.parcelas = parcelas({aReceber});
        EXPECT_TRUE(c.grava());
    }
    void reciboDe(const char *valor, int ticket)
    {
        perguntas << QString("Já foram pagos R$ %1 (15/05/2019, ticket %2). O recibo é desse pagamento?").arg(valor).arg(ticket);
    }
    void pagoEm(const char *valor, int ticket, const char *dia = "15/05/2019")
    {
        perguntas << QString("Este ato já foi pago em %1 (R$ %2, ticket %3). Cobra de novo?").arg(dia, valor).arg(ticket);
    }
    QStringList perguntas; ///< of the next order or charge
};
} // namespace

TEST_F(UmaVezPago, oReciboPedidoDepoisNaoSePagaDeNovo)
{
    cobraNoTermo(63, 2, 4144); // ticket 100, for two customers
    cobraNoTermo(1, 1, 1384);
    le("UPDATE SE_ATOS SET valor_ato = valor_ato + 1 WHERE cd_ato = 63"); // a new fee table, at noon
    reciboDe("20,72", 100);
    pede({{"63", "21,72"}}, "");
    EXPECT_EQ(le("SELECT VALOR_ATO, ID_LANCTO FROM SE_RECEBE_ATOS JOIN SE_PEDIDOS USING (ID_TICKET)"), "20,72|1");
    reciboDe("20,72", 100);
    reciboDe("13,84", 101);
    pede({{"63", "21,72", "2"}, {"1", "13,84"}}, "21,72"); // only the rest
    pede({{"63", "21,72"}}, "21,72");

    cobraNoTermo(1, 1, 1384); // each of two charges
    cobraNoTermo(1, 1, 1384);
    const int ultimo = le("SELECT max(ID_TICKET) FROM SE_CAIXA").toInt();
    reciboDe("13,84", ultimo - 1);
    reciboDe("13,84", ultimo);
    pede({{"1", "13,84", "2"}}, "");
    pede({{"1", "13,84"}}, "13,84");
}

TEST_F(UmaVezPago, oQueFoiPedidoEPagoNaoSeCobraDeNovo)
{
    pede({{"63", "20,72", "3"}, {"1", "13,84"}}, "76,00"); // ticket 100
    pede({{"63", "20,72"}}, "20,72");                      // another customer's, ticket 101
    pagoEm("20,72", 100);
    cobraNoTermo(63, 1, 0);
    EXPECT_EQ(le("SELECT ID_LANCTO FROM SE_PEDIDOS ORDER BY ID"), "1 0");
    pagoEm("13,84", 100);
    cobraNoTermo(1, 1, 0);
    cobraNoTermo(1, 1, 1384);
    pagoEm("41,44", 100);
    pagoEm("20,72", 101);
    cobraNoTermo(63, 4, 2072); // only the rest
    cobraNoTermo(63, 1, 2072);
    EXPECT_EQ(le("SELECT ID_LANCTO FROM SE_PEDIDOS ORDER BY ID"), "1 4");
    reciboDe("20,72", 105); // of that rest
    pede({{"63", "20,72"}}, "");
}

TEST_F(UmaVezPago, quemPagouDuasVezesNaoGanhaATerceira)
{
    pede({{"63", "20,72"}}, "20,72");
    const Cobranca deNovo = cobra(63, 0, 1, {2072});
    Pedido recibo = Pedido::daCobranca(deNovo, {TipoRegistro::Nascimento, "ANA LIMA"});
    recibo.linhas << *recibo.novaLinha(63);
    ASSERT_TRUE(recibo.grava({}));
    cobraNoTermo(63, 1, 2072);
}

TEST_F(UmaVezPago, noDiaSeguinteContaSoOQueFicouPorCobrar)
{
    pede({{"1", "13,84"}}, "13,84");
    pagoEm("13,84", 100);
    cobraNoTermo(1, 2, 1384);
    reciboDe("13,84", 101);
    pede({{"1", "13,84"}}, "");
    pede({{"1", "13,84"}}, "13,84"); // ticket 103
    Estacao::relogioNoTeste = Estacao::agora().addDays(1);
    pagoEm("13,84", 103);
    cobraNoTermo(1, 2, 1384);
    cobraNoTermo(1, 1, 1384);
}

TEST_F(UmaVezPago, quemVemDepoisPagaOSeu)
{
    cobra(1, 0, 1); // she pays at the order
    pede({{"1", "13,84"}}, "13,84");
    cobraNoTermo(1, 1, 1384);

    pede({{"63", "20,72"}}, "20,72"); // is charged under another code
    Estacao::relogioNoTeste = Estacao::agora().addDays(31);
    cobraNoTermo(63, 1, 2072);
    Estacao::relogioNoTeste = Estacao::agora().addDays(1);
    pede({{"63", "20,72"}}, "20,72");
    pagoEm("20,72", 105, "16/06/2019");
    cobraNoTermo(63, 1, 0);
    cobraNoTermo(63, 1, 2072);
}

TEST_F(UmaVezPago, oEstornoTiraOQueOReciboMostra)
{
    const Cobranca estornada = cobra(63, 0, 1, {2072});
    reciboDe("20,72", 100);
    pede({{"63", "20,72"}, {"1", "13,84"}}, "13,84");
    ASSERT_TRUE(estornaSelos(estornada.selos));
    cobraNoTermo(63, 1, 2072);
}

TEST_F(UmaVezPago, oQueOCaixaRecebeDepoisPagaOQueOBalcaoCobrou)
{
    cobra(63, 0, 2); // "Não" to "Deseja Lançar no caixa?": both pay at the cash desk
    pede({{"63", "20,72"}}, "20,72");
    pede({{"63", "20,72"}}, "20,72");
    cobraNoTermo(63, 1, 2072); // the next customer
    cobra(1, 0, 1);
    pede({{"1", "13,84", "2"}}, "27,68"); // ticket 105, for that one and one more
    pagoEm("13,84", 105);
    cobraNoTermo(1, 1, 0);
    cobraNoTermo(1, 1, 1384);

    cobra(63, 0, 1);
    Estacao::relogioNoTeste = Estacao::agora().addDays(1);
    pede({{"63", "20,72"}, {"1", "13,84"}}, "34,56"); // when she fetches the paper
    pagoEm("13,84", 109, "16/05/2019");
    cobraNoTermo(1, 1, 0);
    Estacao::relogioNoTeste = Estacao::agora().addDays(1);
    cobraNoTermo(63, 1, 2072); // her son
}

/// An old charge that nobody has paid is not what he has just paid for at the cash desk.
TEST_F(UmaVezPago, whoHasPaidTodayIsNotAskedAgainAtTheCounter)
{
    cobra(63, 0, 1);
    Estacao::relogioNoTeste = Estacao::agora().addDays(1);
    pede({{"63", "20,72", "2"}}, "41,44"); // ticket 101
    pagoEm("20,72", 101, "16/05/2019");
    cobraNoTermo(63, 1, 0);
    Estacao::relogioNoTeste = Estacao::agora().addDays(1);
    pagoEm("20,72", 101, "16/05/2019"); // he comes for the other one
    cobraNoTermo(63, 1, 0);
    cobraNoTermo(63, 1, 2072);
}

/// In the order or in the record, but not in both: "12" is "012 A", "12 A" is never "012 B".
TEST_F(UmaVezPago, aBookMayHaveBeenTypedWithoutItsLetter)
{
    const struct {
        const char *livroDoPedido, *livroDoRegistro;
        int achados;
    } casos[] = {{"12", "012 A", 1}, {"5", "005 E", 1}, {"12 a", "12", 1}, {"12 A", "012 B", 0}};
    int termo = 500;
    for (const auto &[livroDoPedido, livroDoRegistro, achados] : casos) {
        SCOPED_TRACE(livroDoPedido);
        Cobranca cobrada = cobranca(1, 0, 1);
        cobrada.termo = QString::number(++termo);
        cobrada.livro = livroDoRegistro;
        cobrada.parcelas = parcelas({1384});
        ASSERT_TRUE(cobrada.grava());
        EXPECT_EQ(cobradosSemPedido({cobrada.termo, livroDoPedido, false, 1}).size(), achados);

        Pedido pedido;
        pedido.termo = cobrada.termo;
        pedido.livro = livroDoPedido;
        pedido.linhas << *pedido.novaLinha(63);
        ASSERT_TRUE(pedido.grava(parcelas({2072})));
        EXPECT_EQ(pedidosPorCobrar({cobrada.termo, livroDoRegistro, false, 63}).size(), achados);
    }
}

TEST_F(UmaVezPago, umReciboParaDuasCobrancas)
{
    cobraNoTermo(1, 1, 1384);
    cobraNoTermo(63, 1, 2072);
    const Cobranca ultima = cobra(63, 0, 1, {2072});
    atende<frmPedidos>([this](frmPedidos &j) {
        adiciona(j, "63", "20,72", "2");
        adiciona(j, "1", "13,84", "2");
        j.txtRecebiDe->setText("RUI");
        espera("Já foram pagos R$ 20,72 (15/05/2019, ticket 101). O recibo é desse pagamento?");
        espera("Já foram pagos R$ 13,84 (15/05/2019, ticket 100). O recibo é desse pagamento?");
        pagaAVista("13,84");
        j.cmdIncluir->click();
        j.cmdRetornar->click();
    });
    frmPedidos::aposCobranca(ultima, {TipoRegistro::Nascimento, "ANA LIMA"}, nullptr);
    pede({{"63", "20,72"}}, "20,72");
}

TEST_F(UmaVezPago, quemPediuSoConfirmaACobranca)
{
    pede({{"63", "20,72"}}, "20,72");
    pagoEm("20,72", 100);
    atende<frmSelos>([this](frmSelos &selos) {
        selos.txtCodAto->setText("63");
        espera("Deseja informar a quantidade de ocorrências?", false);
        selos.cmdPesquisaAto->click();
        espera(perguntas.first(), false);
        espera("Confirma o Lançamento?");
        espera("Ativação feita com sucesso !"); // neither money nor a second receipt
        selos.cmdAtivaSelos->click();
        selos.cmdRetornar->click();
    });
    clsSelos::ChamaTeleDeAtivaSelo({"12", "012 A", "034", hoje, "Nascimento", 7, false, {TipoRegistro::Nascimento, "ANA LIMA"}});
    EXPECT_EQ(le("SELECT VALOR, (SELECT VR_EMOLUMENTOS FROM SE_LANCAMENTO) FROM SE_CAIXA"), "20,72|16,57");
}
