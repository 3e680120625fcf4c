#pragma once
#include <QStringList>
#include <QVariant>

// Twins have a term each, and every term lists the other children of that birth in NA_GEMEOS, with name and registration number.
// Whatever writes runs inside the caller's transaction on the database NA. `nascimento` is a child's row of NASCIMENTO.

QStringList nomesNaLista(qint64 id); ///< of the co-twins, in their order
/// As papers name them: "BIA LIMA - 0123450155 2019 …", or the name alone while she has no number. None: the reading failed.
std::optional<QStringList> irmaosGemeos(qint64 id);

/// Stores the co-twins' names with the numbers of their births in force, and tells their terms this child's number. False after
/// the clerk was told that it failed.
bool gravaGemeos(qint64 id, const QVariantMap &nascimento, const QVariant &mae, const QStringList &nomes);

/// A twin is renamed or gets another registration number: the terms that list her under the former ones follow.
void corrigeNosGemeos(const QVariantMap &antes, const QVariantMap &agora);
/// A birth is cancelled, omitted or deleted: where the same child has another one in force, the terms that list her get its
/// number. Else they keep this one, for a reversal.
void saiDosGemeos(qint64 id);
/// A cancelled birth is in force again: the same terms get its number, unless the child has another one.
void voltaAosGemeos(qint64 id);
