#pragma once
#include "book_e/clsJanelaCuratela.h"

/// A court's declaration that a person is absent.
class frmLivroE_Ausencia : public clsJanelaCuratela {
public:
    frmLivroE_Ausencia();

    CONTROLES(QGroupBox, FradadosAusente)
    CONTROLES(ctlTexto, txtNacAusente, txtTempoAusencia)
    CONTROLES(QPushButton, cmdAlterarImagem)
};
