#pragma once
#include "platform/clsJanela.h"
#include <QProgressBar>

/// Prints a year's births, deaths, marriages and stillbirths month by month, for publication. No command opens it.
class frmBoletim : public clsJanela {
public:
    frmBoletim();

    CONTROLES(ctlCombo, cmbAno)
    CONTROLES(QProgressBar, ProgressBar1) ///< stays at rest: the counts come at once
    CONTROLES(QPushButton, cmdImprimir, cmdRetornar)

private:
    void imprime();
};
