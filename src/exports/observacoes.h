#pragma once
#include <QString>
#include <functional>

/// A marriage's remarks. Offices keep them either in no_obs or cut into five columns, each with a blank behind its piece.
inline QString observacoesDoCasamento(const std::function<QString(const char *coluna)> &guardado)
{
    const QString inteiras = guardado("no_obs").trimmed();
    if (!inteiras.isEmpty()) return inteiras;
    QString juntas;
    for (const char *coluna : {"no_observacao", "no_observacao_2", "no_observacao_3", "no_observacao_4", "no_observacao_5"}) {
        const QString trecho = guardado(coluna);
        juntas += trecho.endsWith(' ') ? trecho.chopped(1) : trecho;
    }
    return juntas.trimmed();
}
