#pragma once
#include "core/clsListagem.h"
#include <QDate>

/// Births with their parents' addresses.
struct rptCadastroNA : clsListagem {
    explicit rptCadastroNA(const QString &legenda = "Índice do Livro de Nascimento");
    static const QString consulta; ///< the columns that the lists of births show; conditions and order follow
};

struct rptRegistroTardio : rptCadastroNA {
    rptRegistroTardio();
};

/// Both are dates in their order, else the clerk is told.
bool periodoCerto(const QDate &inicio, const QDate &fim);
