#pragma once
#include "platform/clsJanela.h"
#include <QProgressBar>

/// What the clerk sees while the program starts.
class frmSplash : public clsJanela {
public:
    frmSplash();
    void etapa(const QString &texto, int progresso);
    CONTROLES(QLabel, lblWarning, lblLetra, lblCopyright, lblPlatform)
    CONTROLES(QProgressBar, ProgressBar1)
};
