#pragma once
#include "exports/clsJanelaListas.h"
#include "exports/periodo.h"

/// Writes the office's acts in the layout of the registrars' association. No command opens it.
class frmGeraArpenSP : public clsJanelaListas {
public:
    frmGeraArpenSP();
    CONTROLES(QCheckBox, chkPorData)
    CONTROLES(ctlData, mskDtInicial, mskDtFinal)
    CONTROLES(QPushButton, cmdDtInicial, cmdDtfinal)

private:
    void cmdGerar_Click();
    Periodo periodo{this, mskDtInicial, cmdDtInicial, mskDtFinal, cmdDtfinal};
};
