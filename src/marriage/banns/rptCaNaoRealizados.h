#pragma once
#include "core/printing/clsListagem.h"

/// Marriage processes that have waited too long for their marriage.
struct rptCaNaoRealizados : clsListagem {
    rptCaNaoRealizados();
};

void CaNaoRealizados(); ///< shows those of more than 90 days
