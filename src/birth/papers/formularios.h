#pragma once
#include "core/printing/redacao.h"

// Births on the printed forms of single offices, from the values of valoresNascimento(), on the current printer. No command
// starts them. False: a date is wrong, or a text does not fit and the clerk wants no print. A printer that takes nothing is an
// error.

bool CertidaoNaTor1(const Valores &valores);
bool ImprimeLivroTorlenda(const Valores &valores); ///< the book page, by its place on the sheet
bool CertidaoNaTor2Via(const Valores &valores);    ///< the second copy; long observations go to its back
bool livroZelbra(const Valores &valores);          ///< another office's book page

QString QualificaPaisTorlenda(const Valores &valores); ///< goes on from the form's own "filh"
