#pragma once
#include "communications/clsJanelaImpressas.h"

class frmComunicImpressasObito : public clsJanelaImpressas {
public:
    frmComunicImpressasObito()
        : clsJanelaImpressas("frmComunicImpressasObito", "Comunicações de Óbito", Comunicacao::Ato::Obito,
                             "Relatório de Comunicações de Óbito Impressas")
    {
    }
};
