#pragma once
#include <QString>

/// The door to the windows of fees and seals.
namespace clsSelos {
/// An act as it is charged. Its seals carry term, book and page.
struct Ato {
    QString termo, livro, folha, data, descricao;
    qint64 id = 0; ///< of its record; 0: not stored yet
    QString quemChamou = {};
};
void ChamaTeleDeAtivaSelo(const Ato &ato); ///< returns when the clerk has closed the charging window
} // namespace clsSelos
