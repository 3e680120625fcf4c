#pragma once
#include "platform/clsJanela.h"

/// Shows a national registration number, to be copied. No command opens it.
class frmMostraNumeroMatricula : public clsJanela {
public:
    frmMostraNumeroMatricula() : clsJanela("frmMostraNumeroMatricula", "Informa Número Matrícula")
    {
        txtNumeroMatricula->setText("000000000000000000000000000000");
        txtNumeroMatricula->largura(44);
        txtNumeroMatricula->maiusculas();
        monta(coluna({quadro("Número de Matrícula", coluna({txtNumeroMatricula}))}));
    }
    CONTROLES(ctlTexto, txtNumeroMatricula)
};
