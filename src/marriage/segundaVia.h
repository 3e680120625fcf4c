#pragma once
#include "marriage/casamento.h"

// A marriage that is copied from an old book for the second copy of its certificate, or a process seen in that short form. All
// of these tell the clerk what went wrong, and store everything or nothing.

/// The witnesses are one text, which the database keeps in two columns.
QString testemunhasDoAto(const Casamento &c);
QVariantMap linhaDasTestemunhas(QString texto);

bool incluiSegundaVia(Casamento &c);
/// Only what differs from `antes` is written. `junto` runs in the same transaction on the databases CA and FI.
bool alteraSegundaVia(const Casamento &c, TabelasRegistro antes, const std::function<void()> &junto);
bool excluiSegundaVia(const Casamento &c); ///< the annotations in its own margin and its seals stay

/// "Casamento já cadastrado!" with the names of a couple who have that term, on that day if one is given; or "".
QString casamentoJaCadastrado(qint64 termo, QDate dia);
