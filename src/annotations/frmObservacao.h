#pragma once
#include "annotations/clsListaDeTextos.h"

/// Ready-made remarks for a death.
class frmObservacao : public clsListaDeTextos {
public:
    frmObservacao()
        : clsListaDeTextos("frmObservacao", "Cadastro de Observação",
                           {Banco::RC,
                            "SISTEMA_OBSERVACAO",
                            {"no_observacao"},
                            "Digite nova Observação:",
                            "Já existe esta Observação!",
                            "Exclusão do Observação"})
    {
    }
};
