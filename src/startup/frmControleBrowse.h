#pragma once
#include "platform/clsJanela.h"

/// The rows of the table that frmControle shows. The current one stands in its fields.
class frmControleBrowse : public clsJanela {
public:
    frmControleBrowse();
    CONTROLES(ctlGrade, Browse)
    CONTROLES(ctlTexto, txtRegistros)
    CONTROLES(QPushButton, cmdSeleciona, cmdFecha)
    bool escolheu = false; ///< the clerk left by "Seleciona"

protected:
    void aoCarregar() override;
};
