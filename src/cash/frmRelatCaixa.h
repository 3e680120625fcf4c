#pragma once
#include "platform/clsJanela.h"

/// Prints a period's cash flow, or the plain list of its movements with a ticket. No command opens it.
class frmRelatCaixa : public clsJanela {
public:
    frmRelatCaixa();
    CONTROLES(ctlData, mskDatIni, mskDatFinal)
    CONTROLES(ctlCombo, cmbSimNao)
    CONTROLES(QPushButton, cmdImprimir, cmdRetornar)

private:
    void imprime();
};
