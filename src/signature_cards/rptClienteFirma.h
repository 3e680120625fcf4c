#pragma once
#include "platform/clsRelatorio.h"
#include <QVariantMap>

/// The card on which a holder signs three times.
class rptClienteFirma : public clsRelatorio {
public:
    static void sbMostracartaoFirma(qint64 cliente);

private:
    explicit rptClienteFirma(const clsRegistros &cliente);
};

/// The holder's data on pre-printed card stock, on the current printer. No command prints it.
void sbImprimeCartaoFirma(const QVariantMap &cliente, qint64 cartao);
