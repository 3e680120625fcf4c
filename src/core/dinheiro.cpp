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

std::optional<qint64> dinheiro::digitado(const QString &texto)
{
    // The reais are plain digits, or groups of three before a decimal comma, or groups of three with points. The cents follow.
    static const QRegularExpression quantia(
        R"(^(\d{0,12}|\d{1,3}(?:[.,]\d{3}){1,3}(?=,)|\d{1,3}(?:\.\d{3}){1,3})(?:[.,](\d{1,2}))?$)");
    const QRegularExpressionMatch partes = quantia.match(texto.trimmed());
    const qint64 centavos =
        partes.captured(1).remove('.').remove(',').toLongLong() * 100 + partes.captured(2).leftJustified(2, '0').toInt();
    if (centavos <= 0) return {};
    return centavos;
}
