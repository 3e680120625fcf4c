#pragma once
#include "clsJanela.h"
#include <QProgressBar>

/// A database does not open: tries again while the clerk may give up.
class frmTentaConectarNoBanco : public clsJanela {
public:
    frmTentaConectarNoBanco();
    std::function<bool()> clBase; ///< opens the database

    CONTROLES(QLabel, lblTentando)
    CONTROLES(QProgressBar, ProgressBar1)
    CONTROLES(QPushButton, cmdCancelar)

protected:
    bool event(QEvent *evento) override;

private:
    CONTROLES(QTimer, Timer1)
};
