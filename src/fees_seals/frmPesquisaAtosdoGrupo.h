#pragma once
#include "platform/clsJanela.h"

/// Shows which acts a group charges together.
class frmPesquisaAtosdoGrupo : public clsJanela {
public:
    static void mostraAtos(int cdGrupo, QWidget *dono);

    frmPesquisaAtosdoGrupo();
    CONTROLES(ctlLista, lstAtos)
    CONTROLES(QPushButton, cmdRetorna)
};
