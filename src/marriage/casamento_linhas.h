#pragma once
#include "marriage/casamento.h"

// What the files of marriage/casamento share. Windows need none of it.

/// The columns to write, with the remark where this office stores it. In `c` their texts become what is stored.
TabelasRegistro mudancasDoCasamento(Casamento &c, const TabelasRegistro &antes);
/// After the row `gravado` was altered, inside the bracket: the banns' registration number and seals follow their entry.
bool acompanhaEdital(qint64 id, const QVariantMap &gravado);
/// An alteration that gives a process its first term marries the couple: only for a clerk with that right, else she is told.
bool podeDarTermo(const QVariantMap &gravado, const TabelasRegistro &muda);
inline constexpr const char *alteracaoDeProcesso = "ALTERAÇÃO DE PROCESSO";
