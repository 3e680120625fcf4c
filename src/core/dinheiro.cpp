#include "core/dinheiro.h"
#include "platform/controles.h"
#include <QRegularExpression>

QString dinheiro::texto(qint64 centavos) { return formataNumero(centavos / 100.0); }

QString dinheiro::semMilhar(qint64 centavos) { return formataNumero(centavos / 100.0, 2, false); }

QString dinheiro::simples(qint64 centavos)
{
    static const QRegularExpression zeros("(,00|0)$");
    return semMilhar(centavos).remove(zeros);
}

std::optional<qint64> dinheiro::digitadoOuZero(const QString &texto)
{
    // The reais are plain digits, or groups of three before a decimal comma, or groups of three with points. The cents follow.
    static const QRegularExpression quantia(
        R"(^(?=.*\d)(\d{0,12}|\d{1,3}(?:[.,]\d{3}){1,3}(?=,)|\d{1,3}(?:\.\d{3}){1,3})(?:[.,](\d{1,2}))?$)");
    const QRegularExpressionMatch partes = quantia.match(texto.trimmed());
    if (!partes.hasMatch()) return {};
    return partes.captured(1).remove('.').remove(',').toLongLong() * 100 + partes.captured(2).leftJustified(2, '0').toInt();
}

std::optional<qint64> dinheiro::digitado(const QString &texto)
{
    const std::optional<qint64> centavos = digitadoOuZero(texto);
    return centavos.value_or(0) > 0 ? centavos : std::nullopt;
}
