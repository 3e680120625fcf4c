#pragma once
#include "platform/clsBaseRc.h"
#include "platform/clsJanela.h"

/// Numbers of lost declaration forms. The registration windows warn the clerk who types one.
class frmTabelaDNV_DO_Extraviado : public clsJanela {
public:
    frmTabelaDNV_DO_Extraviado();
    CONTROLES(ctlCombo, cmbDNV_DO) ///< its place in the list is the stored kind
    CONTROLES(ctlLista, lstDNV_DO)
    CONTROLES(QPushButton, cmdInclui, cmdExclui, cmdRetorna)

private:
    void aoCarregar() override;
    QString declaracao() const;
    void AlimentaCombo();
    void Inclui();
    void Exclui();

    clsBaseRc base{Banco::RC};
};
