#pragma once
#include "exports/clsJanelaMensal.h"

/// Reports a month's deaths of adults to the state's traffic department, which closes their driving licences.
class frmDetran : public clsJanelaMensal {
public:
    frmDetran();
    CONTROLES(QPushButton, cmdImprimir)

private:
    void mostraEnderecos() override;
    clsRegistros seleciona(); ///< as TMP_SISOBI has them. Without any, the clerk has seen the letter
    void mostraLista();
    void fnExportaDetran();
    QString linhaDoObito(const clsRegistros::Linha &obito) const;
};
