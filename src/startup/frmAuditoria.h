#pragma once
#include "platform/clsJanela.h"

/// Who did what and when: the log rows of a period, on the screen and on paper.
class frmAuditoria : public clsJanela {
public:
    frmAuditoria();
    CONTROLES(ctlMascara, mskDt1, mskDt2)
    CONTROLES(QRadioButton, optNa, optCa, optOb, optSI, optComputador, optUsuario)
    CONTROLES(ctlTexto, txtNome)
    CONTROLES(ctlGrade, GridLog)
    CONTROLES(QPushButton, cmdLocalizar, cmdImprimir, cmdRetornar)

private:
    void localiza();
    void imprime();

    QStringList m_cabecalho; ///< of the rows in the grid, whatever the fields say by now
};
