#pragma once
#include "core/windows/clsLista.h"

/// The places of ceremonies, and their picker.
class frmLocalCerimonia : public clsLista {
public:
    frmLocalCerimonia()
        : clsLista("frmLocalCerimonia", "Local de Cerimônia",
                   {Banco::CA,
                    "CA_LOCAL",
                    {"no_local"},
                    "Digite o novo local:",
                    "Já existe este Local de Cerimônia!",
                    "Exclusão de Local de Cerimônia"})
    {
        monta();
    }
};
