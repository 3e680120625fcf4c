#pragma once
#include "exports/statistics/clsJanelaIBGE.h"

/// Writes the quarter's statistics in the layout of 2006.
class frmIBGE : public clsJanelaIBGE {
public:
    frmIBGE();
    CONTROLES(QPushButton, cmdGerar)

private:
    void cmdGerar_Click();
    void cmdCopiaDisquete_Click();
};
