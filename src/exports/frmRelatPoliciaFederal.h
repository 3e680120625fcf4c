#pragma once
#include "platform/clsJanela.h"

/// Prints the letter that tells the Federal Police of a period's acts with foreigners.
class frmRelatPoliciaFederal : public clsJanela {
public:
    frmRelatPoliciaFederal();
    CONTROLES(ctlData, txtDtInicial, txtDtFinal)
    CONTROLES(QPushButton, cmdImprimir, cmdRetornar)

private:
    void cmdImprimir_Click();
};
