#pragma once
#include "platform/clsJanela.h"

/// Lists the persons or the companies that were registered in a period.
class frmRelClientesFirma : public clsJanela {
public:
    frmRelClientesFirma();
    CONTROLES(ctlData, mskDataInicial, mskDataFinal)
    CONTROLES(QRadioButton, optPF, optPJ)
    CONTROLES(QPushButton, cmdImprimir, cmdRetornar)

private:
    bool fnValidaFormulario();
    void imprime();
};
