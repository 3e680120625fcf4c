#pragma once
#include "platform/clsJanela.h"

/// Which of several municipalities of one name: the death window hands over their codes, names and states.
class frmMostraMunicipio : public clsJanela {
public:
    frmMostraMunicipio();
    CONTROLES(ctlGrade, DataGrid1)
};
