#pragma once
#include "platform/clsJanela.h"

/// Adds an installed printer to the office's list.
class frmImpressoraManutencao : public clsJanela {
public:
    frmImpressoraManutencao();
    CONTROLES(ctlLista, List1)
    CONTROLES(QPushButton, cmdIncluir, cmdRetornar)

protected:
    void aoCarregar() override;

private:
    void inclui();
};
