#pragma once
#include <QString>

namespace Seguranca {
/// Right-aligned in a field of fixed width; a longer value keeps its end.
inline QString CompletaEsquerda(const QString &valor, int largura, QChar preenche)
{
    qsizetype inicio = 0;
    while (inicio < valor.size() && valor[inicio] == ' ') ++inicio;
    return valor.mid(inicio).rightJustified(largura, preenche).right(largura);
}
inline QString CompletaEsquerda(qint64 valor, int largura, QChar preenche)
{
    return CompletaEsquerda(QString::number(valor), largura, preenche);
}
} // namespace Seguranca
