#pragma once
#include <QDate>
#include <QList>
#include <functional>

/// One cash entry, as the instalment window hands it back.
struct ParcelaCaixa {
    qint64 centavos = 0;
    QDate lancamento, vencimento;
    QString historico;
    QString cheque, banco, titular; ///< empty for a payment at once
    bool pago = true;
};

/// What cash entries were paid for.
struct OrigemCaixa {
    qint64 tipo = 0, codigo = 0; ///< the kind of record, and its key
    qint64 ticket = 0;
    QString ato, descricao; ///< the code of the act or group, and its name
};
bool entraNoCaixa(const QList<ParcelaCaixa> &parcelas, const OrigemCaixa &origem); ///< inside a transaction on FI

/// Why the ticket's money can no longer change: a movement of it stands on a sheet of the day book. Else "". Ask inside the
/// transaction that would change it.
QString ticketNoLivroDiario(qint64 ticket);
QString jaNoLivroDiario(qint64 geracao); ///< the same words for one movement
