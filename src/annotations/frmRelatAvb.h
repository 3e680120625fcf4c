#pragma once
#include "platform/clsJanela.h"
#include <QProgressBar>

/// Prints the annotations of a period or of some boxes of the archive.
class frmRelatAvb : public clsJanela {
public:
    frmRelatAvb();
    CONTROLES(QRadioButton, optDtAvb, optCaixa)
    CONTROLES(ctlData, mskDtAvbInicial, mskDtAvbFinal)
    CONTROLES(ctlTexto, txtNuCaixaIni, txtNuCaixaFinal)
    CONTROLES(QProgressBar, ProgressBar1)
    CONTROLES(QPushButton, cmdImprimir, cmdRetornar)

private:
    void escolheModo();
    bool datasCertas();
    bool caixasCertas();
    void imprime();
};
