#pragma once
#include "platform/clsJanela.h"
#include <QProgressBar>

/// Prints a month's declaration of the inspection fee, and offers to carry its seal stock into the next month.
class frmDap : public clsJanela {
public:
    frmDap();

    CONTROLES(QRadioButton, optSim, optNao)
    CONTROLES(ctlMascara, txtMesAno)
    CONTROLES(QPushButton, cmdImprimirRascunho, cmdExibir, cmdRetornar)
    CONTROLES(QProgressBar, prDap)
    CONTROLES(QLabel, Label1)

private:
    void aoCarregar() override { foca(txtMesAno); }
    void GeraDap(Padrao acumula); ///< what Enter answers: a draft must not fix the next month's stock in passing
    void mostraTrabalho(bool sim);
};
