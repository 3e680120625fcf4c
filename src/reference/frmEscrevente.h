#pragma once
#include "core/windows/clsCadastro.h"

/// The clerks who sign on the notarial side.
class frmEscrevente : public clsCadastro {
public:
    frmEscrevente();
    CONTROLES(ctlGrade, gridEscrevente)
    CONTROLES(ctlNumero, txtESC_CO_ESCREVENTE)
    CONTROLES(ctlTexto, txtESC_NO_ESCREVENTE, txtESC_CARGO)
    CONTROLES(ctlCombo, cmbESC_SEXO)
};
