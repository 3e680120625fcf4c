#pragma once
#include "marriage/clsComunicacao.h"

/// The bride's earlier records.
class frmComunicNoiva : public clsComunicacao {
public:
    frmComunicNoiva()
        : clsComunicacao({"frmComunicNoiva", "Noiva", "NuRegNoiva(0)", "NuFolhaNasciNoiva(0)", 1, Comunicacao::Pessoa::Noiva})
    {
    }
};
