#pragma once
#include "platform/clsJanela.h"

/// The frame of an analysis of the statistics files. It analyses nothing: the findings of a run are in frmIBGE_Inconsistencias.
class frmIBGEanaliza : public clsJanela {
public:
    frmIBGEanaliza();
    CONTROLES(ctlLista, lstNA, lstCA, lstCAci, lstOB, lstNat)
    CONTROLES(QPushButton, cmdIniciar, cmdImprimir, cmdRetornar)
};
