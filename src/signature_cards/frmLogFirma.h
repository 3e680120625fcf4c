#pragma once
#include "platform/clsJanela.h"

/// Shows the notary's log that a converted office brings along. Nothing in this program adds to it.
class frmLogFirma : public clsJanela {
public:
    frmLogFirma();
    CONTROLES(ctlTexto, txtNome)
    CONTROLES(ctlCombo, cmbUser, cmbProgram)
    CONTROLES(ctlData, medDataDe, medDataAte)
    CONTROLES(ctlGrade, gridLog)
    CONTROLES(ctlTextoLongo, rtbSQL)
    CONTROLES(QPushButton, cmdPesquisar, cmdCancelar)

private:
    void aoCarregar() override;
    void aoAtivar() override { foca(medDataDe); }
    void pesquisa();
};
