#pragma once
#include "core/printing/redacao.h"

// What is known of a spouse's parents, as one paragraph. Book and process word it differently, and each again differently for
// groom and bride. Both take the values of doNubente().

QString filiacaoNoTermo(const Valores &nubente);
QString filiacaoNoProcesso(const Valores &nubente);
