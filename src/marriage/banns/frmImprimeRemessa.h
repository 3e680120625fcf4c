#pragma once
#include "core/windows/clsFaixa.h"

/// Prints the processes that were sent to the prosecutor in a period.
class frmImprimeRemessa : public clsJanela {
public:
    frmImprimeRemessa();
    CONTROLES(QRadioButton, optData)
    CONTROLES_INDICE(ctlData, 3, mskDtRegistro) // from 1 to 2
    CONTROLES(QPushButton, cmdConfirmar, cmdRetornar)

protected:
    void aoCarregar() override { foca(mskDtRegistro[1]); }

private:
    void imprime();

    clsFaixa m_faixa;
};
