#pragma once
#include "core/records/livros.h"

/// A birth as the database keeps it, without its window.
struct Nascimento {
    qint64 id = 0; ///< 0: not stored yet
    TabelasRegistro tabelas;
    QStringList gemeos; ///< names of the co-twins; they count while cd_gemeo is above 0
    /// The same as the window read them. While the clerk leaves them alone, a store keeps what the database holds by then.
    QStringList gemeosLidos = {};
};

/// What the simplified windows store where they have no field: their values go over these.
Nascimento nascimentoEmBranco();
Nascimento leNascimento(qint64 id); ///< id 0: there is none
/// Gives a birth that was read its rows of witnesses and observations where it has none, in the database too.
void completaNascimento(Nascimento &n, const QString &semObservacoes);

// All of these tell the clerk what went wrong and store everything or nothing. The audit row carries the movement's text. Codes
// of cities and professions and the registration number follow from the texts: nobody hands them in. Afterwards the birth holds
// its texts as they were stored.

/// A second birth in a typed place only if the clerk says so.
bool incluiNascimento(Nascimento &n, Lugar lugar, const QString &movimento);
/// Writes what differs from `antes`, the tables as the window gave them right after loading. `junto` runs in the same transaction
/// on NA and FI, for the texts of annotations. Asks for a reason when the national centre already holds the birth.
bool alteraNascimento(Nascimento &n, const TabelasRegistro &antes, const QString &movimento,
                      const std::function<void()> &junto = {});
/// After a court has denied the paternity, and the clerk has emptied "Pai": what changes in NA_DECLARANTE, so that who declared
/// the birth as the father, or as one of his family, stays named. Nothing if she has chosen another declarant.
QVariantMap declaranteSemPai(qint64 id, const TabelasRegistro &agora, const TabelasRegistro &antes);
bool excluiNascimento(qint64 id, const QString &movimento); ///< with its rows in all tables; joins an open transaction

/// "2 já cadastrado(s)!!", a line for each birth of that name, "Continua?"; or "". The birth date may be empty.
QString mesmoNome(const QString &nome, const QString &nascimento);

/// Writes into the tables what is stored for a missing witness. `qual` is 1 or 2.
void semTestemunha(TabelasRegistro &tabelas, int qual);
/// "District / City": the district goes in front, in place of the one stored before.
QString comDistrito(const QString &cidade, const QString &distrito, const QString &antes = {});
