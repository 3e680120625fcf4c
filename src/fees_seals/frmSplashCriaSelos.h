#pragma once
#include "platform/clsJanela.h"
#include <QProgressBar>

/// Stands before the clerk while a lot and its seals are stored. The caller fills the lot, shows it modal and reads the rest.
class frmSplashCriaSelos : public clsJanela {
public:
    frmSplashCriaSelos();
    CONTROLES(QProgressBar, ProgressBar1)
    QVariantMap lote;
    bool criado = false;
    QString motivo; ///< why it was refused

private:
    void aoAtivar() override;
};
