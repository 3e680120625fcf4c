#pragma once
#include "core/tipoRegistro.h"
#include <QDate>

/// The door to the windows of fees and seals.
namespace clsSelos {
/// Whose record it is, for the receipt that is offered after the charge.
struct Registrado {
    TipoRegistro tipo = TipoRegistro::Outros;
    QString nome = {}, conjuge = {};
    QString cpfCnpj = {}; ///< of a client of the notary
};

/// An act as it is charged. Its seals carry term, book and page.
struct Ato {
    QString termo, livro, folha;
    QDate data; ///< of the registration; it may be unknown
    QString descricao;
    qint64 id = 0;          ///< of its record; 0: not stored yet
    bool averbacao = false; ///< the record is an annotation
    Registrado registrado = {};
};
void ChamaTeleDeAtivaSelo(const Ato &ato); ///< returns when the clerk has closed the charging window
} // namespace clsSelos
