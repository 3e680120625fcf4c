#pragma once
#include "platform/clsJanela.h"

/// Tells where the traffic department lists its regional offices.
class frmRelacaoDetran : public clsJanela {
public:
    frmRelacaoDetran();
    CONTROLES(QPushButton, cmdEndereco)
};
