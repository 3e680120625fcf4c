#pragma once
#include "core/records/codigos.h"
#include <QDate>
#include <QVariant>

/// When a marriage was celebrated in church, and when it was entered in the book. The ceremony came first, though rows of earlier
/// installations keep the two days the other way round. A single day is what its column says.
struct DiasDoCasamento {
    QDate celebracao, registro;
    bool naIgreja;
    bool dois() const { return naIgreja && celebracao.isValid() && registro.isValid(); }
    QDate dia() const { return naIgreja && celebracao.isValid() ? celebracao : registro; } ///< for a paper that tells one
};
DiasDoCasamento diasDoCasamento(QDate dtCasamento, QDate dtInscrReligioso, TipoCasamento tipo);
DiasDoCasamento diasDoCasamento(const QVariantMap &ato); ///< of a row of CASAMENTO
template <class Registro>
DiasDoCasamento diasDoCasamento(const Registro &casamento) ///< the same, as it was read
{
    return diasDoCasamento(casamento.valor("dt_casamento").toDate(), casamento.valor("dt_inscr_religioso").toDate(),
                           TipoCasamento(casamento.valor("cd_tipo_cas").toInt()));
}

enum class DiaDoCasamento { Celebracao, Registro };

/// The column that holds that day in the row of a marriage. One that has no two days is told by `unica`, the asking field's own.
template <class Registro>
const char *colunaDoDia(DiaDoCasamento qual, const Registro &casamento, const char *unica)
{
    const DiasDoCasamento dias = diasDoCasamento(casamento);
    if (!dias.dois()) return unica;
    const QDate dia = qual == DiaDoCasamento::Celebracao ? dias.celebracao : dias.registro;
    return dia == casamento.valor("dt_casamento").toDate() ? "dt_casamento" : "dt_inscr_religioso";
}
QString sqlDoDia(DiaDoCasamento qual, const char *unica); ///< what that column holds, as dd/mm/yyyy
