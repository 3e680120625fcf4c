#pragma once
#include "marriage/banns/clsLoteProcessos.h"

/// Dates the processes that go to the prosecutor today.
class frmRemessaPromotor : public clsLoteProcessos {
public:
    frmRemessaPromotor()
        : clsLoteProcessos("frmRemessaPromotor", "Envio para o Promotor",
                           {.etapa = Etapa::Envio,
                            .periodo = "Data do Processo",
                            .colunaDaData = "dt_processo",
                            .ordemNoPeriodo = "dt_processo",
                            .quadro = "Mensagens",
                            .botao = "&Enviar",
                            .confirma = "Confirma envio ao promotor?"})
    {
    }
};
