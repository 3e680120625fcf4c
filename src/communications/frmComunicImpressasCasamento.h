#pragma once
#include "communications/clsJanelaImpressas.h"

class frmComunicImpressasCasamento : public clsJanelaImpressas {
public:
    frmComunicImpressasCasamento()
        : clsJanelaImpressas("frmComunicImpressasCasamento", "Comunicações de Casamento Impressas", Comunicacao::Ato::Casamento,
                             "Relatório de Comunicações de Casamento Impressas")
    {
    }
};
