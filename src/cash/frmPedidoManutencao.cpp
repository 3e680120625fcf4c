#include "cash/frmPedidoManutencao.h"
#include "cash/pedido.h"
#include "cash/recibo.h"

frmPedidoManutencao::frmPedidoManutencao() : clsJanela("frmPedidoManutencao", "Manutenção Pedido")
{
    for (ctlTexto *numero : {txtTicket, txtTermo, txtLivro, txtFolha}) numero->largura(10);
    cmdImprimeTicket->setText("&Imprime Recibo");
    cmdAlterar->setText("&Alterar");
    cmdAlterar->setEnabled(false);
    cmdSair->setText("&Sair");
    monta(coluna({ficha({{"Nº Recibo", txtTicket},
                         {"Termo", txtTermo},
                         {"Livro", txtLivro},
                         {"Folha", txtFolha},
                         {"Selos", estica(txtSelos), 4},
                         {"OBS.", estica(txtObs), 4}},
                        4),
                  botoes({cmdImprimeTicket, destaca(cmdAlterar), cmdSair})}));
    ao(cmdImprimeTicket, [this] { modCaixa::ImprimeReciboTicket(ticket, this); });
    ao(cmdSair, [this] { descarrega(); });
}

void frmPedidoManutencao::mostraPedido(qint64 id)
{
    const Pedido pedido = Pedido::le(id).value_or(Pedido());
    ticket = pedido.ticket;
    txtTicket->setText(ticket ? QString::number(ticket) : "");
    txtTermo->setText(pedido.termo);
    txtLivro->setText(pedido.livro);
    txtFolha->setText(pedido.folha);
    txtSelos->setText(pedido.selos().join(", "));
    txtObs->setText(pedido.historico.value_or(""));
}
