#include "declarations/dap.h"
#include "medidas.h"
#include "platform/clsBaseRc.h"

MEDIDA("the DAP of 100,000 launches, against one grouped query", 3)
{
    const QDate mes(1991, 5, 1);
    clsBaseRc base(Banco::FI);
    base.ExeCommand("WITH r(i) AS (SELECT 1 UNION ALL SELECT i + 1 FROM r WHERE i < 100000) INSERT INTO SE_LANCAMENTO (DT_MOVTO, "
                    "COD_ATO, VR_RECOLHER) SELECT date(?, printf('+%d days', i / 3400)), i % 60 + 1, 1.66 FROM r",
                    {mes});
    const auto simples = [&] {
        base.Executa("SELECT CD_CORREGEDORIA, count(*), sum(coalesce(D.VR_RECOLHER, L.VR_RECOLHER)) FROM SE_LANCAMENTO L "
                     "LEFT JOIN SE_LANCAMENTO_DETALHE D ON D.ID_LANCTO = L.ID LEFT JOIN SE_ATOS ON cd_ato = coalesce(D.COD_ATO, "
                     "L.COD_ATO) WHERE DT_MOVTO >= ? AND DT_MOVTO < ? GROUP BY 1",
                     {mes, mes.addMonths(1)});
    };
    const auto nosso = [&] {
        if (!dap::periodos(mes)[0].total) qFatal("nothing declared");
    };
    return razao(nosso, simples);
}
