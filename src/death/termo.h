#pragma once
#include "core/printing/TextoImpresso.h"

// A death on blank sheets, in this office's layout. `v` comes from valoresObito(). One office's certificates ask questions.

TextoImpresso certidaoObito(const Valores &v, bool somenteTexto);
TextoImpresso assentoObito(const Valores &v);                            ///< the book page
TextoImpresso certidaoSimplificada(const Valores &v, bool somenteTexto); ///< a line for each fact
