#pragma once
#include "platform/clsJanela.h"

/// Shows a stored order with the seals of its charge, and prints its receipt. It writes nothing. No command opens it.
class frmPedidoManutencao : public clsJanela {
public:
    frmPedidoManutencao();
    void mostraPedido(qint64 id);

    CONTROLES(ctlTexto, txtTicket, txtTermo, txtLivro, txtFolha, txtSelos)
    CONTROLES(ctlTextoLongo, txtObs)
    CONTROLES(QPushButton, cmdImprimeTicket, cmdAlterar, cmdSair)

private:
    qint64 ticket = 0;
};
