#pragma once
#include "core/records/registro.h"

/// A series of books whose next place stands in a table of one row. The series of one table share its next key, CD_ID.
struct SerieLivros {
    const char *contadores;
    const char *letras;      ///< behind the book's number: "A", "C AUX"
    const char *sufixo = ""; ///< of its columns' names
};

/// Gives a new act its registration number and, unless it was typed, the series' next free place, and moves the counters past
/// it. Inside the transaction that stores the act. Returns its key; 0: the clerk has been told, and the transaction is undone.
qint64 numeraRegistro(const LivroRegistro &livro, const SerieLivros &serie, QVariantMap &ato, Lugar lugar);
