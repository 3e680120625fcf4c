#pragma once
#include "core/windows/clsLista.h"

/// The cities, and their picker. It gives the city, the state and the state's name.
class frmCidade : public clsLista {
public:
    frmCidade();
    CONTROLES(QPushButton, CmdImportar)

private:
    void Inclui() override;
    QStringList valores(const clsRegistros::Linha &linha) const override;
};
