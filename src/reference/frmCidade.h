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

/// For F2 in a town that has its state beside it. A town that the clerk has emptied takes its state along.
void escolheCidade(ctlTexto *cidade, ctlTexto *estado);
