#pragma once
#include <QString>
#include <optional>

/// Amounts are whole cents; these turn them into texts and back.
namespace dinheiro {
QString texto(qint64 centavos);     ///< "1.234,50"
QString semMilhar(qint64 centavos); ///< "1234,50"
QString simples(qint64 centavos);   ///< "1234,5": no decimals that are 0
/// A typed amount above 0. A numeric box turns a typed point into a comma, so "1,234,56" is read like "1.234,56".
std::optional<qint64> digitado(const QString &texto);
std::optional<qint64> digitadoOuZero(const QString &texto); ///< for what may cost nothing; an empty text is no amount
} // namespace dinheiro
