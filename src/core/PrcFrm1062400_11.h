#pragma once
#include "platform/clsJanela.h"

/// Made for a deed editor, which this program lacks: no command opens it. It can only be closed; nothing is read from it.
class PrcFrm1062400_11 : public clsJanela {
public:
    PrcFrm1062400_11();
    CONTROLES(ctlCombo, cmbTipoCausaMorte)
    CONTROLES(ctlTexto, txtCausaMorte3, txtCausaMorte4)
};
