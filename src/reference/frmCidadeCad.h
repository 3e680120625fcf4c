#pragma once
#include "platform/clsJanela.h"

/// A new city.
class frmCidadeCad : public clsJanela {
public:
    frmCidadeCad();
    CONTROLES(ctlTexto, txtCidade)
    CONTROLES(ctlCombo, cmbEstado)
    CONTROLES(QPushButton, cmdConfirma, cmdRetorna)

private:
    void Confirma();
};
