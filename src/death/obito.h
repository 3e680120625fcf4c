#pragma once
#include "core/records/livros.h"
#include <QDate>

QString letrasDoLivro(Ob::Tipo tipo); ///< "C"; stillbirths have books of their own, "C AUX"

/// A death or stillbirth as the database keeps it, without its window.
struct Obito {
    qint64 id = 0; ///< 0: not stored yet
    TabelasRegistro tabelas;

    Ob::Tipo tipo() const;
    Ob::Sexo sexo() const;
    QString resumo() const; ///< old records spread it over five columns
};

Obito leObito(qint64 id); ///< id 0: there is none

// Both tell the clerk what went wrong and store everything or nothing, with the audit row. Whatever window the values come from,
// the record leaves with all its rows and with the columns that the exports count on: nobody hands those in. `junto` runs in
// the same transaction, on OB and FI. It gets the record as it is stored, and the caller has the same afterwards.
using JuntoAoObito = std::function<bool(const Obito &)>;

/// A second record in a typed place only if the clerk says so.
bool incluiObito(Obito &obito, Lugar lugar, const JuntoAoObito &junto = {});
/// Writes what differs from `antes`, the tables as the window gave them right after loading. The transaction is on RC, too.
/// Asks for a reason when the national centre already holds the record.
bool alteraObito(Obito &obito, const TabelasRegistro &antes, const JuntoAoObito &junto = {});

bool desconhecida(const QString &dataOuHora); ///< it is "IG", ignored, or "NI", not informed, as a whole or in part

/// What the clerk reads about a date that is none, or out of order; "" for a good one and for an empty one.
struct ErrosDasDatas {
    QString nascimento, falecimento;
};
ErrosDasDatas errosDasDatas(const QDate &cadastro, const QString &nascimento, const QString &falecimento);
