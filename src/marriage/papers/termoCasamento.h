#pragma once
#include "core/printing/TextoImpresso.h"

// The marriage's page of the book and its certificates, in this office's layout. All take what valoresCasamento() gives.

TextoImpresso termoCasamento(const Valores &valores);
TextoImpresso segundaViaCasamento(const Valores &valores, bool somenteTexto);
TextoImpresso certidaoDoProcesso(const Valores &valores, bool somenteTexto);
