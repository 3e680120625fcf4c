#include "marriage/banns/habilitacao.h"
#include "core/records/codigos.h"
#include "core/records/ligacao.h"
#include "marriage/casamento.h"
#include "platform/Estacao.h"
#include "platform/clsBaseRc.h"

namespace {
struct Datas {
    QString casamento, envio, retorno, habilitacao; ///< empty: not yet
};

// Why a process is passed over; "" when it is fit.
QString impedeEnvio(const Datas &d, bool)
{
    if (!d.envio.isEmpty()) return " enviado " + d.envio;
    return d.casamento.isEmpty() ? " data do casamento em branco." : "";
}

QString impedeRetorno(const Datas &d, bool)
{
    if (d.envio.isEmpty()) return " processo ainda não enviado !!";
    if (!d.retorno.isEmpty()) return " processo já retornado do promotor !!";
    return d.habilitacao.isEmpty() ? "" : " processo já habilitado !!";
}

QString impedeHabilitacao(const Datas &d, bool forca)
{
    if (!forca && d.envio.isEmpty()) return " não foi enviado ao promotor.";
    if (!forca && d.retorno.isEmpty()) return " não houve retorno do promotor.";
    return d.habilitacao.isEmpty() ? "" : " habilitado em " + d.habilitacao;
}

/// One for each Etapa, in its order.
const struct Regra {
    const char *tabela, *coluna;
    QString (*impede)(const Datas &, bool forca);
    const char *linhaApta; ///< with number and groom
} regras[] = {
    {"CA_COMPLEMENTO", "dt_envio_promotor", impedeEnvio, "%1 %2 ok. "},
    {"CA_COMPLEMENTO", "dt_retorno_promotor", impedeRetorno, "%1 -> %2 ok "},
    {"CASAMENTO", "dt_habilitacao", impedeHabilitacao, "%1 -> %2 ok."},
};

bool dataHoje(const Regra &regra, qint64 id)
{
    return gravaLinha(regra.tabela, id, {{regra.coluna, Estacao::hoje()}}, "nu_sequencia");
}
} // namespace

std::optional<QList<Veredito>> examinaProcessos(Etapa etapa, const LoteDeProcessos &lote)
{
    QString quais = lote.quais.sql + " AND " + Onde::casamentoEmVigor;
    // Such a couple only has its banns here, and no file that the prosecutor could see.
    if (etapa == Etapa::Envio) quais += QString(" AND cd_tipo_cas IS NOT %1").arg(int(TipoCasamento::EditalDeFora));
    const clsRegistros processos = clsBaseRc(Banco::CA).Executa(
        QString("SELECT nu_sequencia, nu_processo, no_noivo, dt_casamento, dt_envio_promotor, dt_retorno_promotor, "
                "dt_habilitacao FROM CASAMENTO LEFT JOIN CA_COMPLEMENTO USING (nu_sequencia) "
                "WHERE %1 ORDER BY %2, nu_sequencia")
            .arg(quais, lote.ordem),
        lote.quais.valores);
    if (!processos) return {};
    const Regra &regra = regras[int(etapa)];
    QList<Veredito> vereditos;
    for (const auto &p : processos) {
        const auto dia = [&](const char *coluna) { return textoData(p.valor(coluna).toDate()); };
        const QString impedimento = regra.impede(
            {dia("dt_casamento"), dia("dt_envio_promotor"), dia("dt_retorno_promotor"), dia("dt_habilitacao")}, lote.forca);
        const bool apto = impedimento.isEmpty();
        const QString linha = apto ? regra.linhaApta : "%1 -> %2" + impedimento;
        vereditos << Veredito{p.valor("nu_sequencia").toLongLong(), apto, linha.arg(p["nu_processo"], p["no_noivo"])};
    }
    return vereditos;
}

std::optional<QList<Veredito>> cumpreEtapa(Etapa etapa, const LoteDeProcessos &lote)
{
    const Regra &regra = regras[int(etapa)];
    clsTransacao t({Banco::CA});
    const auto vereditos = examinaProcessos(etapa, lote);
    if (!vereditos) return {};
    for (const Veredito &v : *vereditos)
        if (v.apto && !dataHoje(regra, v.id)) return {};
    return t.grava() ? vereditos : std::nullopt;
}

bool habilitaAgora(Casamento &c)
{
    clsTransacao t({Banco::CA});
    for (const Regra &regra : regras)
        if (!dataHoje(regra, c.id)) return false;
    if (!t.grava()) return false;
    for (const Regra &regra : regras) c.tabelas[regra.tabela][regra.coluna] = Estacao::hoje();
    return true;
}
