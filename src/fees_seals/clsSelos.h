#pragma once
#include <QDate>

/// The door to the windows of fees and seals.
namespace clsSelos {
/// An act as it is charged. Its seals carry term, book and page.
struct Ato {
    QString termo, livro, folha;
    QDate data; ///< of the registration; it may be unknown
    QString descricao;
    qint64 id = 0;          ///< of its record; 0: not stored yet
    bool averbacao = false; ///< the record is an annotation
};
void ChamaTeleDeAtivaSelo(const Ato &ato); ///< returns when the clerk has closed the charging window
} // namespace clsSelos
