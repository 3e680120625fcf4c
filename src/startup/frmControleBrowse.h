#pragma once
#include "platform/clsJanela.h"

/// The rows of the table that frmControle shows. The current one stands in its fields; "Altera" in its Tag means that it was
/// chosen.
class frmControleBrowse : public clsJanela {
public:
    frmControleBrowse();
    CONTROLES(ctlGrade, Browse)
    CONTROLES(ctlTexto, txtRegistros)
    CONTROLES(QPushButton, cmdSeleciona, cmdFecha)

protected:
    void aoCarregar() override;
};
