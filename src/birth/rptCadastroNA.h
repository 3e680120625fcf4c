#pragma once
#include "core/printing/clsListagem.h"

/// Births with their parents' addresses.
struct rptCadastroNA : clsListagem {
    explicit rptCadastroNA(const QString &legenda = "Índice do Livro de Nascimento");
    static const QString consulta; ///< the columns that the lists of births show; conditions and order follow
};

struct rptRegistroTardio : rptCadastroNA {
    rptRegistroTardio();
};
