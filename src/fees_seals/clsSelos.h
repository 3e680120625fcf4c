#pragma once
#include "core/records/tipoRegistro.h"
#include <QDate>
#include <optional>

enum class Banco;

/// The door to the windows of fees and seals.
namespace clsSelos {
/// Whose record it is, for the receipt that is offered after the charge.
struct Registrado {
    TipoRegistro tipo = TipoRegistro::Outros;
    QString nome = {}, conjuge = {};
    QString cpfCnpj = {}; ///< of a client of the notary
};

/// When a marriage is charged: by the clerk's button, right after its process was entered, or right after its realization.
enum class Momento { Avulso, Entrada, Realizacao };

inline constexpr const char *livroDoProcesso = "HAB"; ///< the book of what is charged on a process number

/// What the charging window must know of a marriage process.
struct Processo {
    Momento momento = Momento::Avulso;
    qint64 numero = 0;
    bool temTermo = false, editalDeFora = false, habilitacaoDeFora = false;
    QString termoDaReserva{}, livroDaReserva{}; ///< where seals stand that were reserved before the term; else empty
};

/// How the observation of such a charge may name the couple: "Cas.de: JOSE e  EVA", "Entrada de Processo: JOSE e EVA". It tells
/// whose seals they are where the number comes from another office and may return.
inline QStringList nomesDoCasal(const QString &noivo, const QString &noiva)
{
    return {": " + noivo + " e  " + noiva, ": " + noivo + " e " + noiva};
}

/// An act as it is charged. Its seals carry term, book and page.
struct Ato {
    QString termo, livro, folha;
    QDate data; ///< of the registration; it may be unknown
    QString descricao;
    qint64 id = 0;          ///< of its record; 0: not stored yet
    bool averbacao = false; ///< the record is an annotation
    Registrado registrado = {};
    std::optional<Processo> processo{};
};
/// A stored birth, marriage or death to be charged; `descricao` stands before its names. Nothing: it is not in force, and the
/// clerk has been told.
std::optional<Ato> atoDoRegistro(Banco livro, qint64 id, const QString &descricao);
void ChamaTeleDeAtivaSelo(const Ato &ato); ///< returns when the clerk has closed the charging window
} // namespace clsSelos
