#pragma once
#include "platform/clsJanela.h"

/// Prints a year's births, deaths, marriages and stillbirths month by month, for publication.
class frmBoletim : public clsJanela {
public:
    frmBoletim();

    CONTROLES(ctlCombo, cmbAno)
    CONTROLES(QPushButton, cmdImprimir, cmdRetornar)

private:
    void imprime();
};
