#pragma once
#include "platform/clsJanela.h"

/// Certifies a month's free acts: from the books, corrected by the clerk, or as a blank sheet.
class frmRelatAtosGratuitos : public clsJanela {
public:
    frmRelatAtosGratuitos();

    CONTROLES(ctlCombo, cmbMes, cmbAno)
    CONTROLES(ctlData, txtDtInicial, txtDtFinal)
    CONTROLES(QCheckBox, Check1, chkCondensado)
    CONTROLES(QPushButton, cmdImprimir, Command1, cmdRetornar)

private:
    QDate mes() const; ///< its first day; invalid until month and year are chosen
    bool temPeriodo();
    void mostraPeriodo();
    void imprime();
    void sbAtosGratuitosManual();
};
