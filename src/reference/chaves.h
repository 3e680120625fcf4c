#pragma once
#include "platform/clsBaseRc.h"

/// The counter's next number that no row of the table has as its key: imported rows may stand beyond the counter. Inside a
/// transaction that names the database.
qint64 proximaChave(Banco banco, const char *contadores, const char *contador, const char *tabela, const char *chave);
