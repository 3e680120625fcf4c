#pragma once
#include "platform/clsJanela.h"

/// The deed editor opens it for "Alterar Data". The clerk can only close it; nothing is read from it.
class PrcFrm1062400_11 : public clsJanela {
public:
    PrcFrm1062400_11();
    CONTROLES(ctlCombo, cmbTipoCausaMorte)
    CONTROLES(ctlTexto, txtCausaMorte3, txtCausaMorte4)
};
