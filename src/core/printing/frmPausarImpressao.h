#pragma once
#include "platform/clsJanela.h"

/// Stands between two batches of labels, so that the clerk can change the paper or stop.
class frmPausarImpressao : public clsJanela {
public:
    frmPausarImpressao();
    bool PararImpressao(int segundos, QWidget *dono); ///< true: stop; without an answer it goes on by itself
    CONTROLES(QLabel, lblRemain)
    CONTROLES(QPushButton, cmdContinuar, cmdPararImpressao)
    CONTROLES(QTimer, tmrFechar)

private:
    void aoAtivar() override;
    bool aoTeclar(QKeyEvent *tecla) override;
    void fecha(bool para);
    bool m_para = true;
    int m_segundos = 0, m_passados = 0;
};
