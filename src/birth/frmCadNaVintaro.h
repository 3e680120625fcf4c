#pragma once
#include "birth/clsJanelaReduzida.h"

/// Old births as one office enters them. No command opens it.
class frmCadNaVintaro : public clsJanelaReduzida {
public:
    frmCadNaVintaro();
    CONTROLES(ctlTexto, txtCdRegistro, txtNuLivro, txtNuFolha, txtNoPessoa, txtNoPai, txtNoMae)
    CONTROLES(ctlData, mskDtNascimento)
    CONTROLES(QPushButton, cmdConfirmar)

private:
    bool aoTeclar(QKeyEvent *tecla) override;
};
