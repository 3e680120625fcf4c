#include "reference/frmHospital.h"

frmHospital::frmHospital()
    : clsLista("frmHospital", "Hospitais",
               {Banco::RC,
                "SISTEMA_HOSPITAL",
                {"no_hospital"},
                "Digite o novo Hospital:",
                "Já existe este Hospital!",
                "Exclusão do Hospital"})
{
    monta();
}
