#pragma once
#include "platform/clsJanela.h"

/// Corrects an annotation's title, date and place in the archive. Who opened it stores them.
class frmAlteraTituloAvb : public clsJanela {
public:
    frmAlteraTituloAvb();
    CONTROLES(ctlTexto, txtTitulo, txtCaixa, txtPosicao)
    CONTROLES(ctlData, mskData)
    CONTROLES(QPushButton, cmdConfirma, cmdRetorna)
    int BOTAO = 0; ///< 1: confirmed
};
