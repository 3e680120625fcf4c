#pragma once
#include "platform/clsJanela.h"
#include <QProgressBar>

/// The seal stock of a year, month by month: held, bought, used, cancelled and left of each kind.
class frmRelatAnualEstSelos : public clsJanela {
public:
    frmRelatAnualEstSelos();
    CONTROLES(ctlCombo, cmbAno)
    CONTROLES(QProgressBar, ProgressBar1)
    CONTROLES(QPushButton, cmdImprimir, cmdRetornar)

private:
    bool CalculaEstoqueMensal(); ///< into TMP_ESTSELOS
    void imprime();
};
