#pragma once
#include "platform/controles.h"
#include <functional>

// Boxes that the program has filled from others follow them when the clerk corrects a slip there.

struct Copia {
    ctlTexto *original, *copia;
    std::function<bool()> enquanto = {}; ///< tells whether the copy still belongs to the original; none: it does
};

/// The same person stands in both boxes while they read alike, also in a stored record; "(SEM ALTERAÇÃO)" may follow the copy. A
/// change counts when the clerk leaves an original, for all boxes of the list: F2 there may have filled others, too.
void acompanha(const QList<Copia> &caixas);

/// Copies now, and goes on while all copies stand as the program left them: two parents may well be born in one town, and only
/// hers was wrong. `como` makes the copies' texts.
void copiaEAcompanha(const QList<Copia> &caixas, const std::function<QString(QString)> &como = {});
