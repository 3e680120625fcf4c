#include "core/PrcFrm1062400_11.h"

PrcFrm1062400_11::PrcFrm1062400_11() : clsJanela("PrcFrm1062400_11", "Form1")
{
    monta(coluna({quadro("Causa Morte", coluna({ficha({{"Tipo", cmbTipoCausaMorte}}), txtCausaMorte3, txtCausaMorte4})),
                  linha({"Médico", mola(), "CRM", mola()})}));
}
