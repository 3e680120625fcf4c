#include "cash/frmPedidos.h"
#include "cash/recibo.h"
#include "platform/estilo.h"

static constexpr int maiorObservacao = 150;

frmPedidos::frmPedidos() : clsJanela("frmPedidos", "Pedidos")
{
    monta(coluna({linha({montaTipos(), estica(coluna({estica(montaLista()), montaRegistro()}))}), estica(montaAtos()),
                  montaPagador(), montaBotoes()}));
    lblContCarceres->hide();
    ligaEventos();
}

QWidget *frmPedidos::montaTipos()
{
    for (const DadosTipoRegistro &tipo : tiposRegistro) lstTipoRegistro->acrescenta(tipo.legenda);
    lstTipoRegistro->linhas(10);
    lstTipoRegistro->setMaximumWidth(190);
    cmdPesquisaReg->setText("Pe&squisar Registro");
    cmdNovoPedido->setText("&Novo Pedido");
    return quadro("Selecione o Registro", coluna({estica(lstTipoRegistro), cmdPesquisaReg, cmdNovoPedido}));
}

QWidget *frmPedidos::montaLista()
{
    opthoje->setText("Exibir Diário");
    optmes->setText("Exibir Mensal");
    opttodos->setText("Exibir todos");
    cboTipoRegistro->acrescenta(QString());
    for (const DadosTipoRegistro &tipo : tiposRegistro) cboTipoRegistro->acrescenta(tipo.legenda, tipo.codigo);
    dtPedido->altura(4);
    dtPedido->colunas({{"ID", 750},
                       {"Data", 1250, formatoDeData},
                       {"Tipo", 700},
                       {"Registro", 900},
                       {"Termo", 850},
                       {"Livro", 950},
                       {"Folha", 750},
                       {"Nome", 3200},
                       {"Ato", 600},
                       {"Lançamento", 1100},
                       {"Descrição", 3200},
                       {"Recebi de", 2400},
                       {"Cônjuge", 2400},
                       {"Ticket", 850},
                       {"Histórico", 3000},
                       {"Observação", 2400},
                       {"Individual/Grupo", 1400}});
    auto *dica = new QLabel("Clique 2 vezes no pedido para ver os detalhes !");
    pinta(dica, Tinta::discreto);
    return quadro(
        "Pesquisar Pedidos",
        coluna({linha({opthoje, optmes, opttodos, "Tipo de Registro:", cboTipoRegistro, mola(), dica}), estica(dtPedido)}));
}

QWidget *frmPedidos::montaRegistro()
{
    lblLivro->setText("Livro");
    lblFolha->setText("Folha");
    txtTicket->setReadOnly(true);
    txtTicket->setFocusPolicy(Qt::ClickFocus);
    txtNuTermo->soDigitos();
    for (ctlTexto *numero : {txtTicket, txtNuTermo, txtNuFolha}) numero->largura(9);
    return quadro("Dados do Registro", ficha({{"Ticket",
                                               linha({txtTicket, lblTermo, destaca(txtNuTermo), lblLivro, destaca(txtNuLivro),
                                                      lblFolha, destaca(txtNuFolha), mola()}),
                                               2},
                                              {"Pessoa", estica(txtNome)},
                                              {"Cônjuge", estica(txtConjuge)}},
                                             2));
}

QWidget *frmPedidos::montaAtos()
{
    optIndividual->setText("Indi&vidual"); // Alt+I stores the order; here it would drop the lines of a group order
    optGrupo->setText("&Grupo");
    lblpesqDescCod->setText("Cód ou Descrição do Ato:");
    txtPesqAtosAdd->largura(24);
    cmdPesquisar->setText("&Pesquisar");
    cmdAdicionar->setText("A&dicionar");
    cmdRemover->setText("Re&mover");
    cmdRemoveTodos->setText("Remover &Todos");
    FxGridAtos->colunas({{"Cód.", 600}, {"Descrição Atos Individuais", 5000}, {"Valor R$", 1100, "0,00"}});
    fxGridRecebeAtos->colunas({{"Cód.", 600},
                               {"Descrição do(s) Ato(s) Adicionado(s)", 3300},
                               {"Tipo(s) de Selo(s)", 1500},
                               {"Qtde", 500},
                               {"Valor R$", 1100, "0,00"}});
    for (ctlGrade *grade : {FxGridAtos, fxGridRecebeAtos}) grade->altura(5);
    FxGridAtos->setMinimumWidth(520);
    fxGridRecebeAtos->setMinimumWidth(580); // the amounts stay in sight
    return quadro("Atos", coluna({linha({optIndividual, optGrupo, lblpesqDescCod, txtPesqAtosAdd, cmdPesquisar, mola(),
                                         "Qtde de Ocorrências:", lblQtdeOcorrencias, "Valor Total:", destaca(lblValorAtos)}),
                                  estica(linha({estica(FxGridAtos), coluna({cmdAdicionar, cmdRemover, cmdRemoveTodos, mola()}),
                                                estica(fxGridRecebeAtos)}))}));
}

QLayout *frmPedidos::montaPagador()
{
    txtObservacao->setMaxLength(maiorObservacao);
    txtObservacao->largura(40);
    txtRecebiDe->largura(40);
    txtRecebiDe->maiusculas();
    return linha({"Observações:", estica(txtObservacao), lblContCarceres, lblinformCont, "Recebi de:", txtRecebiDe});
}

QLayout *frmPedidos::montaBotoes()
{
    cmdIncluir->setText("&Incluir");
    cmdExcluir->setText("&Excluir");
    cmdImprimeTicket->setText("Imprimir &Recibo");
    cmdTicketBematech->setText("Bematech");
    cmdRelatPedidos->setText("Imprimir Relatório");
    cmdRetornar->setText("&Retornar");
    return botoes({destaca(cmdIncluir), cmdExcluir, cmdImprimeTicket, cmdTicketBematech, cmdRelatPedidos, cmdRetornar});
}

void frmPedidos::ligaEventos()
{
    ao(lstTipoRegistro, [this] { mudaTipo(); });
    ao(cmdPesquisaReg, [this] { pesquisaRegistro(); });
    ao(cmdNovoPedido, [this] { sbNovoPedido(); });
    ao(txtObservacao, [this] { contaObservacao(); });
    aoSair(txtObservacao, [this] { contaObservacao(); });

    for (QRadioButton *especie : {optIndividual, optGrupo}) ao(especie, [this] { mudaEspecie(); });
    ao(cmdPesquisar, [this] { pesquisaAtos(); });
    aoEntrar(FxGridAtos, [this] { sbModoSelecao(Selecao::Adicionar); });
    aoEntrar(fxGridRecebeAtos, [this] { sbModoSelecao(Selecao::Remover); });
    aoEscolher(FxGridAtos, [this] { adiciona(); });
    aoDuplo(fxGridRecebeAtos, [this] { remove(); });
    ao(cmdAdicionar, [this] { adiciona(); });
    ao(cmdRemover, [this] { remove(); });
    ao(cmdRemoveTodos, [this] { removeTodos(); });

    for (QRadioButton *periodo : {opthoje, optmes, opttodos}) ao(periodo, [this] { lista(); });
    ao(cboTipoRegistro, [this] { filtraTipo(); });
    ao(dtPedido, [this] {
        if (!listando && !gradeDePedidos.completando()) mostraAtual();
    });
    aoDuplo(dtPedido, [this] { mostraAtual(); });
    ao(cmdIncluir, [this] { inclui(); });
    ao(cmdExcluir, [this] { exclui(); });
    ao(cmdImprimeTicket, [this] { imprimeRecibo(); });
    ao(cmdTicketBematech, [this] { modCaixa::ImprimeCupomFiscal(pedido.ticket); });
    ao(cmdRelatPedidos, [this] { imprimeRelatorio(); });
    ao(cmdRetornar, [this] { descarrega(); });
}

void frmPedidos::contaObservacao()
{
    const qsizetype letras = txtObservacao->hasFocus() ? txtObservacao->texto().size() : 0;
    const bool cheia = letras == maiorObservacao;
    lblContCarceres->setVisible(letras > 0);
    lblContCarceres->setNum(int(letras));
    pinta(lblContCarceres, cheia ? Tinta::alerta : QColor(Qt::darkGreen));
    lblinformCont->setText(cheia ? "Digite até 150 caracteres!" : "");
}
