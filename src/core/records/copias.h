#pragma once
#include "platform/controles.h"
#include <QObject>
#include <functional>

// Boxes that the program has filled from others follow them when the clerk corrects a slip there.

struct Copia {
    ctlTexto *original, *copia;
};

/// The same person stands in both boxes while they read alike, also in a stored record; "(SEM ALTERAÇÃO)" may follow the copy. A
/// change counts when the clerk leaves the original. With several boxes of one person all go along, also those that a list on F2
/// fills. `enquanto` tells whether the copy is still that person's.
void acompanha(const QList<Copia> &caixas, const std::function<bool()> &enquanto = {});

/// Copies now, and goes on while all copies stand as the program left them: two parents may well be born in one town, and only
/// hers was wrong. `como` makes the copies' texts; `enquanto` tells whether the window still shows the same record.
void copiaEAcompanha(const QList<Copia> &caixas, const std::function<QString(QString)> &como = {},
                     const std::function<bool()> &enquanto = {});
