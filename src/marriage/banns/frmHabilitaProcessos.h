#pragma once
#include "marriage/banns/clsLoteProcessos.h"

/// Habilitates the processes that have come back from the prosecutor.
class frmHabilitaProcessos : public clsLoteProcessos {
public:
    frmHabilitaProcessos()
        : clsLoteProcessos("frmHabilitaProcessos", "Habilitação de Processos",
                           {.etapa = Etapa::Habilitacao,
                            .periodo = "Data do Retorno",
                            .colunaDaData = "dt_retorno_promotor",
                            .ordemNoPeriodo = "nu_sequencia",
                            .quadro = "Detalhes",
                            .botao = "&Habilitar",
                            .confirma = "Confirma habilitação?"})
    {
    }
};
