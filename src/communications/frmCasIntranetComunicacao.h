#pragma once
#include "communications/clsFaixaCasamentos.h"
#include "communications/clsJanelaAvisos.h"

class frmCasIntranetComunicacao : public clsJanelaAvisos {
public:
    frmCasIntranetComunicacao();
    CONTROLES(QRadioButton, optTermo, optRegistro, optData, optAmbos, optNoivo, optNoiva)
    CONTROLES_INDICE(ctlTexto, 4, txtTermo)
    CONTROLES_INDICE(ctlData, 3, mskDtRegistro)
    CONTROLES(QPushButton, cmdGeraXML)

private:
    void aoCarregar() override;
    QList<Condicao> condicoes() const override;

    clsFaixaCasamentos m_faixa{this,
                               {optTermo, optRegistro, optData, txtTermo, mskDtRegistro, optNoivo, optNoiva, optAmbos},
                               clsFaixa::Outras::DesligamEEsvaziam};
};
