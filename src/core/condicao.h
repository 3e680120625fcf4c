#pragma once
#include <QDate>
#include <QVariant>

/// A part of a WHERE clause with its values.
struct Condicao {
    QString sql;
    QVariantList valores;
};
Condicao noPeriodo(const QString &coluna, const QDate &inicio, const QDate &fim); ///< the last day counts whole
Condicao entreAsChaves(const QString &coluna, const QList<qint64> &chaves);
