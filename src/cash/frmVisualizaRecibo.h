#pragma once
#include "platform/clsJanela.h"

/// Shows a receipt before it goes to the receipt printer, and prints it on any other.
class frmVisualizaRecibo : public clsJanela {
public:
    static bool confirma(const QString &recibo, QWidget *dono); ///< true: the clerk wants it on the receipt printer

    frmVisualizaRecibo();
    CONTROLES(ctlTextoLongo, txtRecibo)
    CONTROLES(ctlLista, lstRecibo) ///< stays empty
    CONTROLES(QPushButton, cmdImprimir, cmdImpressora, cmdEscolheImpr, cmdCancelar, Label11)

private:
    bool boolImprimeRecibo = false;
};
