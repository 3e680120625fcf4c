#pragma once
#include "platform/clsJanela.h"
#include <QProgressBar>

/// Stands before the clerk while the national office list is fetched anew.
class frmStandBy : public clsJanela {
public:
    frmStandBy();
    void andamento(int feitos, int total);
    CONTROLES(QProgressBar, ProgressBar1)

private:
    void aoAtivar() override;
};
