#pragma once
#include "exports/clsJanelaListas.h"

/// Writes a month's births and deaths for the state's public-security secretariat.
class FrmGeraArpnSP2 : public clsJanelaListas {
public:
    FrmGeraArpnSP2();
    CONTROLES(ctlMascara, mskDtComp)
    CONTROLES(QPushButton, cmdComp)
    CONTROLES(QCheckBox, chkPorData) ///< always off: these lists go by the month

private:
    QDate competencia() const { return QDate::fromString(mskDtComp->texto(), "MM/yyyy"); }
    void cmdGerar_Click();
    void sbGeraLista(const Listas::Lista &lista);
};
