#pragma once
#include "platform/clsJanela.h"

/// Corrects one cash movement, lists the others of its ticket and prints the ticket's receipt.
class frmCaixaManutencao : public clsJanela {
public:
    static void abre(qint64 id, QWidget *dono); ///< nothing opens for a movement that is gone

    frmCaixaManutencao();
    CONTROLES(ctlData, txtDataEntraSaida, txtDtVencto)
    CONTROLES(ctlNumero, txtValorEntraSaida)
    CONTROLES(ctlTexto, txtTicket, txtObs)
    CONTROLES(ctlCombo, cmbPago)
    CONTROLES(ctlTextoLongo, txtObs2)
    CONTROLES(QPushButton, cmdAlterar, cmdImprimeTicket, cmdSair)

private:
    void mostraMovimento();
    void altera();
    qint64 ticket() const { return antes.valor("ID_TICKET").toLongLong(); }

    clsRegistros antes; ///< the movement as it was when the window opened
};
