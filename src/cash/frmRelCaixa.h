#pragma once
#include "cash/clsJanelaCaixa.h"

/// Prints the four reports of the cash desk.
class frmRelCaixa : public clsJanelaCaixa {
public:
    frmRelCaixa();
    CONTROLES(QGroupBox, fmePariodo)
    CONTROLES(QRadioButton, optAtosAgrupados, optAtosAgrupados2, optMovimentos, optFluxo)
    CONTROLES(QPushButton, cmdImprimir, cmdFechar)

private:
    void mudaRelatorio();
    void imprime();
    void imprimeAtosAgrupados(QDate de, QDate ate);
};
