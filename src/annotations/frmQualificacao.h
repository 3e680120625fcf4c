#pragma once
#include "annotations/clsListaDeTextos.h"

/// Ready-made qualifications.
class frmQualificacao : public clsListaDeTextos {
public:
    frmQualificacao()
        : clsListaDeTextos("frmQualificacao", "Cadastro de Qualificação",
                           {Banco::RC,
                            "SISTEMA_QUALIFICACAO",
                            {"no_qualificacao"},
                            "Digite nova  Qualificação:",
                            "Já existe esta Qualificação!",
                            "Exclusão de Qualificação"})
    {
    }
};
