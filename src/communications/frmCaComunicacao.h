#pragma once
#include "communications/clsFaixaCasamentos.h"

/// With the Tag "EHFORA" it prints the letters of marriages to other offices; with any other it lists those for our own books.
class frmCaComunicacao : public clsJanela {
public:
    frmCaComunicacao();
    CONTROLES(QRadioButton, optTermo, optRegistro, optData, optcivil, optreg, optNoivo, optNoiva, optAmbos)
    CONTROLES_INDICE(ctlTexto, 4, txtTermo)
    CONTROLES_INDICE(ctlData, 3, mskDtRegistro)
    CONTROLES(QPushButton, cmdConfirmar, cmdRetornar)

private:
    void aoCarregar() override { foca(txtTermo[1]); }
    void confirma();

    clsFaixaCasamentos m_faixa{this,
                               {optTermo, optRegistro, optData, txtTermo, mskDtRegistro, optNoivo, optNoiva, optAmbos},
                               clsFaixa::Outras::Desligam};
};
