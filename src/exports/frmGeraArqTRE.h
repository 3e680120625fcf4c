#pragma once
#include "exports/periodo.h"

/// Writes the deaths of a period for the electoral court.
class frmGeraArqTRE : public clsJanela {
public:
    frmGeraArqTRE();
    CONTROLES(ctlData, mskDtInicial, mskDtFinal)
    CONTROLES(QPushButton, cmdDtInicial, cmdDtfinal, cmdGerar, cmdRetornar)

private:
    void sbGeraArquivoTRE();
    Periodo periodo{this, mskDtInicial, cmdDtInicial, mskDtFinal, cmdDtfinal};
};
