#pragma once
#include <QStringList>

// Small pieces of the lines that lists, letters and files are made of.

inline QString brancos(int quantos) { return QString(quantos, ' '); }
inline QString sublinha(int quantos) { return QString(quantos, '_'); }

/// 7 as "007". A longer number stays whole.
inline QString comZeros(qint64 numero, int digitos) { return QString::number(numero).rightJustified(digitos, '0'); }

/// The value between its words; nothing for an empty one.
inline QString seHa(const QString &antes, const QString &valor, const QString &depois = {})
{
    return valor.isEmpty() ? QString() : antes + valor + depois;
}

inline QString juntaPreenchidas(QStringList partes, const QString &entre)
{
    partes.removeAll(QString());
    return partes.join(entre);
}

/// The entry at a stored place of a list; `senao` without a choice.
inline QString entradaDaLista(const QStringList &lista, const QString &lugar, const QString &senao = {})
{
    return lugar.isEmpty() ? senao : lista.value(lugar.toInt(), senao).trimmed();
}
