#pragma once
#include "platform/clsJanela.h"
#include <QProgressBar>

/// What the clerk sees while the program starts.
class frmSplash : public clsJanela {
public:
    frmSplash();
    void comeca(const QString &unidade);                                ///< shows it, with the letter of the network drive
    void recado(const QString &texto) { lblCopyright->setText(texto); } ///< below the step
    void etapa(const QString &texto, int progresso);
    void pedeEspera(const QString &passo); ///< for a long step of the upgrade; "" takes the plea away
    CONTROLES(QLabel, lblWarning, lblLetra, lblCopyright, lblPlatform)
    CONTROLES(QProgressBar, ProgressBar1)
};
