#pragma once
#include "fees_seals/clsCancelamento.h"

/// Takes a stored death or stillbirth out of force, with its seals; none is ever deleted. Only groups with that right reach it.
class frmCancelaObi : public clsCancelamento {
public:
    frmCancelaObi();

private:
    clsRegistros procura() override;
    std::function<void()> tambemDesfaz() override;
};
