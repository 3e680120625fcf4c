#include "fees_seals/entradaDoCasamento.h"
#include "core/dinheiro.h"
#include "core/records/livros.h"
#include "core/sessao.h"
#include "fees_seals/atos.h"
#include "fees_seals/atosPagos.h"
#include "fees_seals/clsSelos.h"
#include "fees_seals/cobranca.h"
#include "platform/mensagens.h"

/// The process behind the term, of which the office has charged the entry itself. `repetido`: another one has the same number.
static clsRegistros processoDoTermo(const Cobranca &cobranca)
{
    const QString sql = R"(
        SELECT nu_processo, dt_processo, nu_edital, nu_livro_edital, no_noivo, no_noiva,
            EXISTS (SELECT 1 FROM CASAMENTO O
                    WHERE O.nu_processo = C.nu_processo AND O.nu_sequencia <> C.nu_sequencia) AS repetido
        FROM CASAMENTO C
        WHERE nu_processo > 0 AND cd_tipo_cas NOT IN (?4, ?5) AND )" +
                        Onde::casamentoEmVigor + " AND";
    return procuraNoLugar(livroCasamentos(), sql,
                          {cobranca.termo.toLongLong(), cobranca.livro, cobranca.folha, int(TipoCasamento::EditalDeFora),
                           int(TipoCasamento::HabilitacaoDeFora)});
}

static bool temSeloDoGrupo(const Cobranca &cobranca)
{
    return leituraExigida(Banco::FI,
                          "SELECT 1 FROM SE_SELOS WHERE NU_TERMO = ?1 AND " + comparaNumero("NU_LIVRO", "?2") +
                              " AND cd_grupo = ?3 AND CD_SITUACAO = ?4 AND CD_LOTE <> 0 LIMIT 1",
                          {termoDoSelo(cobranca.termo), cobranca.livro.trimmed(), cobranca.grupo, seloUsado})
        .RecordCount();
}

/// The entry of a process is one of these acts, charged singly or in a group.
static const QString habilitacoes = QString("(%1, %2)").arg(atoHabilitacao).arg(atoHabilitacaoForaDoCartorio);
static const QString gruposComHabilitacao = "(SELECT cd_grupo FROM SE_ATOS_GRUPO WHERE CD_ATO IN " + habilitacoes + ')';

/// How the group was charged on the process: a paid charge before a free one. One that the cash desk has taken back is none.
/// Another counter may have taken the money by the place of the banns, whose numbers may also be those of an older term. With
/// `outroGrupo` the habilitation counts, too: the wedding's seal may be taken by another group.
static clsRegistros entradaCobrada(const clsRegistros &processo, qint64 grupo, bool outroGrupo)
{
    const QStringList casal = clsSelos::nomesDoCasal(processo["no_noivo"].trimmed(), processo["no_noiva"].trimmed());
    const QString daHabilitacao = "iif(cd_grupo > 0, cd_grupo IN " + gruposComHabilitacao + ", CD_ATO IN " + habilitacoes + ')';
    const QString nomeiaCasal = "(instr(no_observacao, ?6) OR instr(no_observacao, ?7))";
    const QString noProcesso = "NU_TERMO = ?1 AND NU_LIVRO = ?2 COLLATE PT AND (NOT ?5 OR " + nomeiaCasal + ')';
    const QString noEdital = "NU_TERMO = ?8 AND NU_TERMO > '000000' AND " + comparaNumero("NU_LIVRO", "?9") +
                             " AND DT_LANCTO >= coalesce(?10, '') AND (id_lancto > 0 OR ATO_GRATUITO = 1 AND " + nomeiaCasal +
                             ')';
    const QString sql = R"(
        SELECT coalesce(ATO_GRATUITO, 0) AS gratuita, OBS_ATO, cd_grupo IS NOT ?3 AS deOutroGrupo
        FROM SE_SELOS S
        WHERE (cd_grupo = ?3 OR ?11 AND %1) AND CD_SITUACAO = ?4
            AND (coalesce(id_lancto, 0) = 0 OR EXISTS (SELECT 1 FROM SE_LANCAMENTO WHERE ID = S.id_lancto))
            AND (%2 OR %3)
        ORDER BY deOutroGrupo, gratuita
        LIMIT 1)";
    return leituraExigida(Banco::FI, sql.arg(daHabilitacao, noProcesso, noEdital),
                          {termoDoSelo(processo["nu_processo"]), clsSelos::livroDoProcesso, grupo, seloUsado,
                           processo.valor("repetido"), casal[0], casal[1], termoDoSelo(processo["nu_edital"]),
                           processo["nu_livro_edital"], processo.valor("dt_processo"), outroGrupo});
}

/// Charges don't come along with the processes of an earlier system. The log has those that were imported under term 0, and the
/// civil ones that were typed here under their number.
static bool talvezPagoAntes(const clsRegistros &processo)
{
    return leituraExigida(Banco::CA,
                          "SELECT 1 FROM CA_LOG WHERE cd_registro = 0 AND no_movim = 'IMPORTAÇÃO' "
                          "AND date(dh_movim) >= coalesce(date(?1), '') AND (?3 OR NOT EXISTS "
                          "(SELECT 1 FROM CA_LOG WHERE cd_registro = ?2 AND no_movim = 'Cad.Processo')) LIMIT 1",
                          {processo.valor("dt_processo"), processo.valor("nu_processo"), processo.valor("repetido")})
        .RecordCount();
}

/// Of a process without any charge. An Enter must not take a couple's money twice.
static bool cobraEntradaAgora(qint64 total, bool talvezPago)
{
    const QString agora = " Cobra R$ " + dinheiro::texto(total) + " agora?";
    if (talvezPago) return pergunta("Este processo não foi cobrado neste sistema, talvez no anterior." + agora, Padrao::Nao);
    return pergunta("Este processo ainda não foi cobrado." + agora);
}

static bool temHabilitacao(qint64 grupo)
{
    return leituraExigida(Banco::FI, "SELECT 1 WHERE ? IN " + gruposComHabilitacao, {grupo}).RecordCount();
}

/// A process without any charge. Right after the wedding its entry is charged with the seal; a seal that replaces a spoilt one
/// costs nothing.
static void cobraEntradaQueFalta(Cobranca &cobranca, const clsRegistros &processo, bool noCasamento)
{
    const bool depois = cobranca.modo == Cobranca::DaeESelo && temHabilitacao(cobranca.grupo);
    if (!noCasamento && !depois) return;
    Cobranca inteira = cobranca;
    inteira.modo = Cobranca::DaeESelo;
    const qint64 total = inteira.valor().total;
    if (total <= 0) return;
    if (!inteira.pedidosPagos().isEmpty()) { // of which the clerk is told next
        cobranca.modo = Cobranca::DaeESelo;
        return;
    }
    const bool talvezPago = talvezPagoAntes(processo);
    if (!noCasamento && !talvezPago) return;
    cobranca.modo = cobraEntradaAgora(total, talvezPago) ? Cobranca::DaeESelo : Cobranca::SomenteSelo;
}

void segueEntradaDoCasamento(Cobranca &cobranca)
{
    const bool podeSerCasamento = cobranca.grupo && !cobranca.notas && !cobranca.averbacao && !cobranca.gratuito;
    if (!podeSerCasamento || ReservaSelo == 1 || cobranca.termo.toLongLong() <= 0) return;
    const clsRegistros processo = processoDoTermo(cobranca);
    if (processo.RecordCount() != 1 || temSeloDoGrupo(cobranca)) return;

    const bool somenteSelo = cobranca.modo == Cobranca::SomenteSelo, noCasamento = somenteSelo && cobranca.realizacao;
    const clsRegistros entrada = entradaCobrada(processo, cobranca.grupo, noCasamento);
    if (!entrada.RecordCount()) return cobraEntradaQueFalta(cobranca, processo, noCasamento);
    const bool gratuita = entrada.valor("gratuita").toInt();
    const bool jaLancado = !entrada.valor("deOutroGrupo").toInt() || (!gratuita && temHabilitacao(cobranca.grupo));
    if (!jaLancado && !cobranca.pedidosPagos().isEmpty()) { // of which the clerk is told next
        cobranca.modo = Cobranca::DaeESelo;
        return;
    }
    if (!gratuita) {
        cobranca.modo = Cobranca::SomenteSelo;
        return;
    }
    if (cobranca.modo == Cobranca::SomenteDae) return; // the fee that was free by mistake; its seal comes later
    cobranca.gratuito = somenteSelo || pergunta("A entrada deste processo foi gratuita. O selo também é?");
    if (cobranca.gratuito) cobranca.motivoGratuito = entrada["OBS_ATO"];
}
