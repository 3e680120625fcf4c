#pragma once
#include "platform/clsJanela.h"

/// The deaths of a period for the newspaper, or the control list of its marriage processes.
class frmRelatGazeta : public clsJanela {
public:
    frmRelatGazeta();
    static void abreControle(QWidget *dono);

    CONTROLES(QGroupBox, fraDatas)
    CONTROLES(QLabel, lblDtRegistro, lblClassific)
    CONTROLES(ctlData, txtDtInicial, txtDtFinal)
    CONTROLES(ctlCombo, cmbClassific)
    CONTROLES(QCheckBox, chkDisquete)
    CONTROLES(QPushButton, cmdConfirmar, cmdRetornar)

private:
    void confirma();
    void ControleProcesso(const QDate &inicio, const QDate &fim);
    void imprimeGazeta(const QDate &inicio, const QDate &fim);
    void gravaGazeta(const QDate &inicio, const QDate &fim);

    bool m_controle = false;
};
