#pragma once
#include "platform/clsRelatorio.h"

/// The frame of the office's printed lists: the given labels one below the other, page number and rule; date and product below.
class clsListagem : public clsRelatorio {
protected:
    clsListagem(const QString &legenda, const QStringList &rotulos, bool paisagem = false);
    void dataNoRodape(const QString &legenda); ///< in place of "Emitido em:"
};
