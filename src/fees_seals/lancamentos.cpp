#include "fees_seals/lancamentos.h"
#include "fees_seals/emolumentos.h"
#include "platform/acao.h"
#include "platform/clsBaseRc.h"
#include <span>

/// Older details hold unit fees, without occurrences and with FARPEN that was not retained. The launch is what was charged.
static void acerta(std::span<AtoLancado> detalhes, const clsRegistros::Linha &lancamento)
{
    AtoLancado &maisCaro = *std::ranges::max_element(detalhes, {}, &AtoLancado::emol);
    for (const auto &[valor, coluna] : {std::pair{&AtoLancado::fiscalizacao, "VR_RECOLHER"},
                                        {&AtoLancado::farpen, "VR_RECOMPE"},
                                        {&AtoLancado::emol, "VR_EMOLUMENTOS"}}) {
        const qint64 lancado = emCentavos(lancamento.valor(coluna));
        qint64 soma = 0;
        for (AtoLancado &detalhe : detalhes) {
            if (!lancado) detalhe.*valor = 0;
            soma += detalhe.*valor;
        }
        maisCaro.*valor += lancado - soma;
    }
}

QList<AtoLancado> atosLancados(QDate de, QDate ate)
{
    const clsRegistros linhas = clsBaseRc(Banco::FI).Executa(
        "SELECT L.ID, L.DT_MOVTO, L.ID_TICKET, L.VR_RECOLHER, L.VR_RECOMPE, L.VR_EMOLUMENTOS, A.CD_CORREGEDORIA, "
        "iif(D.ID_LANCTO IS NULL, 0, L.COD_ATO) AS grupo, coalesce(D.COD_ATO, L.COD_ATO) AS ato, "
        "D.VR_RECOLHER AS fiscalizacao, D.VR_RECOMPE AS farpen, D.VR_EMOLUMENTO AS emol "
        "FROM SE_LANCAMENTO L LEFT JOIN SE_LANCAMENTO_DETALHE D ON D.ID_LANCTO = L.ID "
        "LEFT JOIN SE_ATOS A ON A.cd_ato = coalesce(D.COD_ATO, L.COD_ATO) "
        "WHERE L.DT_MOVTO >= ? AND L.DT_MOVTO < ? AND (L.VR_RECOLHER <> 0 OR L.VR_RECOMPE <> 0 OR L.VR_EMOLUMENTOS <> 0) "
        "ORDER BY L.DT_MOVTO, L.ID, D.rowid",
        {de, ate.addDays(1)});
    acao::exige(bool(linhas));
    QList<AtoLancado> atos;
    qsizetype primeiro = 0; // of the launch that is being read
    for (const auto &l : linhas) {
        atos << AtoLancado{.lancamento = l.valor("ID").toLongLong(),
                           .dia = l.valor("DT_MOVTO").toDate(),
                           .ticket = l.valor("ID_TICKET").toLongLong(),
                           .grupo = l.valor("grupo").toLongLong(),
                           .ato = l.valor("ato").toLongLong(),
                           .corregedoria = l["CD_CORREGEDORIA"],
                           .fiscalizacao = emCentavos(l.valor("fiscalizacao")),
                           .farpen = emCentavos(l.valor("farpen")),
                           .emol = emCentavos(l.valor("emol"))};
        const clsRegistros::Linha seguinte{&linhas, l.n + 1};
        if (seguinte.n < linhas.RecordCount() && seguinte.valor("ID") == l.valor("ID")) continue;
        acerta({atos.data() + primeiro, size_t(atos.size() - primeiro)}, l);
        primeiro = atos.size();
    }
    return atos;
}
