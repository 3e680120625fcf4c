#include "core/records/diasDoCasamento.h"

DiasDoCasamento diasDoCasamento(QDate dtCasamento, QDate dtInscrReligioso, TipoCasamento tipo)
{
    DiasDoCasamento dias{dtInscrReligioso, dtCasamento, !foraDaIgreja(tipo)};
    if (dias.dois() && dias.registro < dias.celebracao) std::swap(dias.registro, dias.celebracao);
    return dias;
}

DiasDoCasamento diasDoCasamento(const QVariantMap &ato)
{
    return diasDoCasamento(ato["dt_casamento"].toDate(), ato["dt_inscr_religioso"].toDate(),
                           TipoCasamento(ato["cd_tipo_cas"].toInt()));
}

QString sqlDoDia(DiaDoCasamento qual, const char *unica)
{
    return QString("strftime('%d/%m/%Y', coalesce(CASE WHEN cd_tipo_cas NOT IN (%1, %2) "
                   "THEN %3(dt_casamento, dt_inscr_religioso) END, %4))")
        .arg(int(TipoCasamento::Civil))
        .arg(int(TipoCasamento::Conversao))
        .arg(qual == DiaDoCasamento::Celebracao ? "min" : "max", unica); // of a missing day and another both are Null
}
