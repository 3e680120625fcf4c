#pragma once
#include "platform/clsJanela.h"
#include <QStackedWidget>

/// How the fiscal printer is installed, step by step.
class frmVisualizarAjuda : public clsJanela {
public:
    frmVisualizarAjuda();
    CONTROLES(QTabWidget, paginas)
    CONTROLES(QStackedWidget, instalacao)
    CONTROLES(QLabel, lblPassos)
    CONTROLES(QPushButton, cmdPrimeiro, cmdAnterior, cmdProximo, cmdUltimo)

private:
    void vai(int passo);
};
