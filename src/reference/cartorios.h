#pragma once
#include "platform/clsRegistros.h"

/// The address book of registry offices, whose codes stand in the acts: name, address, city, state and mailbox are its columns. A
/// code that it lacks gives no row.
clsRegistros cartorio(qint64 codigo);
qint64 cartorioProprio(); ///< the code of the office with our own mailbox; 0: none

/// Writes an office into the fields that a window has for it; the targets ("AUSENCIA", "OBITO1") stand in the .cpp file.
void entregaCartorio(const QString &alvo, const clsRegistros &cartorio);
void escolheCartorio(const QString &alvo); ///< the clerk looks for it; without a choice the fields stay
