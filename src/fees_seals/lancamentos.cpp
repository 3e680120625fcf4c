#include "fees_seals/lancamentos.h"
#include "fees_seals/emolumentos.h"
#include "platform/clsBaseRc.h"
#include <span>

namespace {
/// The query's columns. A month may hold 100,000 rows, so they are read by their place.
enum Coluna {
    id,
    dia,
    ticket,
    codigo,
    fiscalizacao,
    farpen,
    emol,
    corregedoria,
    membro,
    fiscalizacaoDoMembro,
    farpenDoMembro,
    emolDoMembro
};

/// Older details hold unit fees, without occurrences and with FARPEN that was not retained. The launch is what was charged.
void acerta(std::span<AtoLancado> detalhes, const AtoLancado &lancamento)
{
    AtoLancado &maisCaro = *std::ranges::max_element(detalhes, {}, &AtoLancado::emol);
    for (const auto valor : {&AtoLancado::fiscalizacao, &AtoLancado::farpen, &AtoLancado::emol}) {
        qint64 soma = 0;
        for (AtoLancado &detalhe : detalhes) {
            if (!(lancamento.*valor)) detalhe.*valor = 0;
            soma += detalhe.*valor;
        }
        maisCaro.*valor += lancamento.*valor - soma;
    }
}

AtoLancado lancamentoEm(const clsRegistros &linhas, int n)
{
    return {.lancamento = linhas.valor(n, id).toLongLong(),
            .dia = QDate::fromJulianDay(linhas.valor(n, dia).toLongLong()),
            .ticket = linhas.valor(n, ticket).toLongLong(),
            .ato = linhas.valor(n, codigo).toLongLong(),
            .corregedoria = linhas.texto(n, corregedoria),
            .fiscalizacao = emCentavos(linhas.valor(n, fiscalizacao)),
            .farpen = emCentavos(linhas.valor(n, farpen)),
            .emol = emCentavos(linhas.valor(n, emol))};
}

AtoLancado membroEm(const clsRegistros &linhas, int n, const AtoLancado &lancamento)
{
    AtoLancado ato = lancamento;
    ato.grupo = lancamento.ato;
    ato.ato = linhas.valor(n, membro).toLongLong();
    ato.corregedoria = linhas.texto(n, corregedoria);
    ato.fiscalizacao = emCentavos(linhas.valor(n, fiscalizacaoDoMembro));
    ato.farpen = emCentavos(linhas.valor(n, farpenDoMembro));
    ato.emol = emCentavos(linhas.valor(n, emolDoMembro));
    return ato;
}
} // namespace

QList<AtoLancado> atosLancados(QDate de, QDate ate)
{
    const char *lancados = R"(
        SELECT L.ID, CAST(julianday(L.DT_MOVTO) + 0.5 AS INTEGER), L.ID_TICKET, L.COD_ATO,
            L.VR_RECOLHER, L.VR_RECOMPE, L.VR_EMOLUMENTOS, A.CD_CORREGEDORIA,
            iif(D.ID_LANCTO IS NULL, NULL, coalesce(D.COD_ATO, L.COD_ATO)), D.VR_RECOLHER, D.VR_RECOMPE, D.VR_EMOLUMENTO
        FROM SE_LANCAMENTO L
        LEFT JOIN SE_LANCAMENTO_DETALHE D ON D.ID_LANCTO = L.ID
        LEFT JOIN SE_ATOS A ON A.cd_ato = coalesce(D.COD_ATO, L.COD_ATO)
        WHERE L.DT_MOVTO >= ? AND L.DT_MOVTO < ? AND (L.VR_RECOLHER <> 0 OR L.VR_RECOMPE <> 0 OR L.VR_EMOLUMENTOS <> 0)
        ORDER BY L.DT_MOVTO, L.ID, D.rowid)";
    const clsRegistros linhas = leituraExigida(Banco::FI, lancados, {de, ate.addDays(1)});
    QList<AtoLancado> atos; // one for each row
    atos.reserve(linhas.RecordCount());
    while (atos.size() < linhas.RecordCount()) {
        const int primeiro = int(atos.size());
        const AtoLancado lancamento = lancamentoEm(linhas, primeiro);
        if (linhas.valor(primeiro, membro).isNull()) {
            atos << lancamento;
            continue;
        }
        for (int n = primeiro; n < linhas.RecordCount() && linhas.valor(n, id).toLongLong() == lancamento.lancamento; ++n)
            atos << membroEm(linhas, n, lancamento);
        acerta({atos.data() + primeiro, size_t(atos.size() - primeiro)}, lancamento);
    }
    return atos;
}
