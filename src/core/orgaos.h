#pragma once
#include <QList>
#include <QString>

/// A body that issues identity documents.
struct Orgao {
    int codigo;
    const char *sigla; ///< on paper and in files
    const char *nome;  ///< in lists
};
const QList<Orgao> &orgaosEmissores();
