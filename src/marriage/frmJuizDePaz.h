#pragma once
#include "core/windows/clsLista.h"

/// The justices of the peace, and their picker.
class frmJuizDePaz : public clsLista {
public:
    frmJuizDePaz()
        : clsLista("frmJuizDePaz", "Juiz de Paz",
                   {Banco::CA,
                    "CA_JUIZ",
                    {"no_juiz_paz"},
                    "Digite o novo Juiz de Paz:",
                    "Já existe este Juiz de Paz!",
                    "Exclusão do Juiz de Paz"})
    {
        monta();
    }
};
