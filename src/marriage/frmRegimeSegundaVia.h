#pragma once
#include "marriage/frmRegime.h"

/// The property regimes, as the second-copy window offers them.
class frmRegimeSegundaVia : public frmRegime {
public:
    frmRegimeSegundaVia() : frmRegime("frmRegimeSegundaVia", "Regime de Casamento (2a. Via)") {}
};
