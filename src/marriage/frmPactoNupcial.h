#pragma once
#include "marriage/clsJanelaAnexa.h"

/// Where the deed of the prenuptial pact was drawn up. Its columns are those of CA_COMPLEMENTO.
class frmPactoNupcial : public clsJanelaAnexa {
public:
    frmPactoNupcial();
    void abre(QWidget *dono); ///< modal

    CONTROLES(ctlTexto, txtCartBens, txtEndCartBens, txtCidadeCartBens, txtCepCartBens, txtLivroCartBens, txtFolhaCartBens)
    CONTROLES(ctlCombo, cmbUFCartBens)
    CONTROLES(ctlData, mskDataCartBens)
    CONTROLES(QPushButton, cmdRetornat)
};
