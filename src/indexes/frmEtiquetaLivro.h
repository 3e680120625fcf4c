#pragma once
#include "platform/clsJanela.h"

/// Hands one of the office's books to the model of its label.
class frmEtiquetaLivro : public clsJanela {
public:
    frmEtiquetaLivro();
    CONTROLES(ctlCombo, cmbTipo, cmbLivro)
    CONTROLES(QPushButton, cmdEmitir, cmdRetornar)

private:
    void listaLivros();
};
