#include "core/condicao.h"

Condicao noPeriodo(const QString &coluna, const QDate &inicio, const QDate &fim)
{
    return {QString("%1 >= ? AND %1 < ?").arg(coluna), {inicio, fim.addDays(1)}};
}

Condicao entreAsChaves(const QString &coluna, const QList<qint64> &chaves)
{
    QStringList numeros;
    for (const qint64 chave : chaves) numeros << QString::number(chave);
    return {coluna + " IN (SELECT value FROM json_each(?))", {QString('[' + numeros.join(',') + ']')}};
}
