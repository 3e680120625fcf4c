#pragma once
#include "platform/clsBaseRc.h"
#include "platform/clsJanela.h"
#include <QProgressBar>

/// What is left of each lot of seals, and the acts that were sealed in a period.
class frmConsultaEstoque : public clsJanela {
public:
    frmConsultaEstoque();
    CONTROLES(QCheckBox, optData)
    CONTROLES(ctlData, mskDtInicial, mskDtFinal)
    CONTROLES(ctlLista, lstEstoque, lstResumo, lstImprimeDAE)
    CONTROLES(ctlCombo, cmbTipoLote, cmbSituacao)
    CONTROLES(QProgressBar, bar1, bar2)
    CONTROLES(QPushButton, Command3, cmdImprimir, Command1)

private:
    void processa();
    void resumeLotes(const clsRegistros &lotes);
    bool resumeAtos(); ///< false: the clerk has been told why not
    void resumeDAE();
    void imprime();

    clsBaseRc base{Banco::FI};
};
