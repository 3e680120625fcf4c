#pragma once
#include "core/printing/TextoImpresso.h"

// The passage of a birth term that says whose child it is. Every birth gets exactly one, then its twins once. A parent is
// deceased only by the ticked box; of one without a name nothing is said. The values are those of valoresNascimento().

/// In the wording of the term on blank sheets, as lines or running text.
void filiacaoDoTermo(TextoImpresso &texto, const Valores &valores);
/// In the other wording: lines behind four blanks, names in bold. No command prints it.
void filiacaoRecuada(TextoImpresso &texto, const Valores &valores);

// The cases of the two wordings, by who declares.
extern const Casos IMPMAP, IMPAVT, IMPOUT; ///< a parent; a grandparent, uncle or aunt; anybody else
extern const Casos PrintQualifDeclarantePais, PrintQualifDeclaranteAvosTios, PrintQualifDeclaranteOutrasPessoas;
