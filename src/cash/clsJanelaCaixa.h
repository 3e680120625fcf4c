#pragma once
#include "cash/movimentos.h"
#include "platform/clsJanela.h"

/// The base of the cash desk and its report window: a period, its kind of date, and the kind of movements.
class clsJanelaCaixa : public clsJanela {
public:
    CONTROLES(ctlData, mskDtIni, mskDtFim)
    CONTROLES(QRadioButton, optEntradas, optSaidas, optAmbos)
    CONTROLES(ctlCombo, lstTipoLan)
    CONTROLES(QGroupBox, fmeTipoData, fmeTipoLan)

    void mostraFiltro(const FiltroCaixa &filtro); ///< sets the period and both choices

protected:
    clsJanelaCaixa(const char *nome, const QString &legenda);
    QWidget *quadroTipoData();
    QWidget *quadroTipoLan();
    FiltroCaixa filtro() const;
    bool ValidaDatas(); ///< tells the clerk of every fault
};
