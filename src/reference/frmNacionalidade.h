#pragma once
#include "core/windows/clsCadastro.h"

/// The nationalities of deeds and signature cards, worded for men and for women.
class frmNacionalidade : public clsCadastro {
public:
    frmNacionalidade();
    CONTROLES(ctlGrade, gridNacionalidade)
    CONTROLES(ctlNumero, txtNAC_CO_NACIONALIDADE)
    CONTROLES(ctlTexto, txtNAC_DE_NACIONALIDADE, txtNAC_DE_NACIONALIDADE_F)
};
