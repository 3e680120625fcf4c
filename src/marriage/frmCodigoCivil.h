#pragma once
#include "core/windows/clsLista.h"

/// The references to the civil code, and their picker.
class frmCodigoCivil : public clsLista {
public:
    frmCodigoCivil()
        : clsLista("frmCodigoCivil", "Código Civil",
                   {Banco::CA,
                    "CA_CODCIVIL",
                    {"no_cod_civil"},
                    "Digite o novo Código Civil:",
                    "Já existe este Código Civil!",
                    "Exclusão de Código Civil"})
    {
        monta();
    }
};
