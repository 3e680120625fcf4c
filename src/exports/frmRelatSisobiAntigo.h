#pragma once
#include "platform/clsJanela.h"
#include <QProgressBar>

/// Prints a month's deaths with all that social security asks for.
class frmRelatSisobiAntigo : public clsJanela {
public:
    frmRelatSisobiAntigo();
    CONTROLES(ctlTexto, txtCodCartorio)
    CONTROLES(ctlMascara, mskCompetencia)
    CONTROLES(QProgressBar, ProgressBar1)
    CONTROLES(QPushButton, cmdImprimir, cmdRetornar)
    CONTROLES(QLabel, Label1)

private:
    void imprime();
};
