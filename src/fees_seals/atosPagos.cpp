#include "fees_seals/atosPagos.h"
#include "core/records/registro.h"
#include "fees_seals/emolumentos.h"
#include "fees_seals/selo.h"
#include "platform/Estacao.h"
#include "platform/clsBaseRc.h"
#include "platform/controles.h"

namespace {
/// Who has ordered comes for the paper within days. What an older order paid for was charged under another code or place, or
/// needs no seal at all: the next customer must not get hers for it.
constexpr int diasDeEspera = 30;

struct Pagamento : AtosPagos {
    int semPar = 0;        ///< acts of a charge that no order names, or of an order that were not charged
    qint64 daCobranca = 0; ///< an order's: the ticket of the charge that it is tied to
    bool jaPagou = false;  ///< an order's: that charge came after it, and was of this act
    QDate ate;             ///< an order's: the last day on which it pays for a charge
};
using Pagamentos = QList<Pagamento>;

/// The book ?2, also where one of the two was typed without its letter. Never both: "12 A" is not "12 B".
QString mesmoLivro(const QString &coluna)
{
    const auto semLetra = [](const QString &livro) { return "rtrim(" + livro + ", ' ABCEabce')"; };
    const QStringList formas{comparaNumero(coluna, "?2"), comparaNumero(semLetra(coluna), "?2"),
                             comparaNumero(coluna, semLetra("?2"))};
    return '(' + formas.join(" OR ") + ')';
}

/// By the day on which they were paid. Charges without a launch have no ticket, and come last. An act with several seals counts
/// at its first one.
Pagamentos cobrancas(const AtoDoTermo &ato)
{
    const QString atos = "total(iif(NU_PARTE > 1, 0, iif(?3, 1, max(1, coalesce(qtde_ocorrencia, 1)))))";
    const QString noCaixa = "FROM SE_CAIXA WHERE ID_TICKET = nullif(L.ID_TICKET, 0)";
    const QString sql = R"(
        SELECT coalesce(L.ID_TICKET, 0) AS ticket, min(L.ID) AS lancamento, max(qtde_ocorrencia) AS buscas, %1 AS atos,
            (SELECT total(round((VALOR - coalesce(VLR_CANCELADO, 0)) * 100)) %2) AS pago,
            coalesce((SELECT max(DAT_LANCTO) %2), DT_LANCTO) AS dia
        FROM SE_SELOS S
        LEFT JOIN SE_LANCAMENTO L ON L.ID = S.id_lancto
        WHERE NU_TERMO = ?1 AND %3
            AND coalesce(cd_grupo, 0) = iif(?3, ?4, 0) AND (?3 OR CD_ATO = ?4)
            AND (CD_SITUACAO = ?5 OR L.ID IS NOT NULL) -- a spoilt seal was paid, too
            AND coalesce(ATO_GRATUITO, 0) = 0
        GROUP BY ticket, dia
        ORDER BY ticket = 0, ticket)";
    Pagamentos todas;
    for (const auto &c : leituraExigida(Banco::FI, sql.arg(atos, noCaixa, mesmoLivro("NU_LIVRO")),
                                        {termoDoSelo(ato.termo), ato.livro.trimmed(), ato.grupo, ato.codigo, seloUsado})) {
        Pagamento cobranca;
        cobranca.ticket = c.valor("ticket").toLongLong();
        cobranca.dia = c.valor("dia").toDate();
        cobranca.atos = c.valor("atos").toInt();
        cobranca.centavos = c.valor("pago").toLongLong();
        cobranca.buscas = ato.grupo ? std::max(1, c.valor("buscas").toInt()) : 1;
        cobranca.origem = c.valor("lancamento").toLongLong();
        cobranca.semPar = cobranca.atos;
        todas << cobranca;
    }
    return todas;
}

Pagamento lePedido(const clsRegistros::Linha &p)
{
    Pagamento pedido;
    pedido.ticket = p.valor("ID_TICKET").toLongLong();
    pedido.dia = p.valor("DT_PEDIDO").toDate();
    pedido.ate = pedido.dia.addDays(diasDeEspera);
    pedido.atos = std::max(1, p.valor("QTDE_ATOS").toInt());
    pedido.buscas = std::max(1, p.valor("QTDE_BUSCAS").toInt());
    pedido.origem = p.valor("ID").toLongLong();
    pedido.semPar = pedido.atos;
    pedido.daCobranca = p.valor("cobranca").toLongLong();
    pedido.jaPagou = p.valor("desteAto").toBool() && pedido.daCobranca > pedido.ticket;
    const qint64 valor = emCentavos(leNumero(p["VALOR_ATO"]).value_or(0)), pago = emCentavos(p.valor("pago"));
    const bool deCobrancaEstornada = !pedido.daCobranca && emCentavos(p.valor("linhas")) - pago >= valor;
    if (pago && !deCobrancaEstornada) pedido.centavos = valor;
    return pedido;
}

/// A couple's orders that are older than its term name its record ?6. Those from before the process, or from before it was
/// deleted and entered anew, lead to no record: they name the groom ?7 and the bride ?8, as somebody typed them. Each way has an
/// index, which SQLite takes in the outermost OR alone; the plus keeps it off that of the kinds.
QString antesDoTermo()
{
    const QString semTermo = "coalesce(TERMO, 0) = 0 AND +P.CD_TIPO = 'CAS'";
    const QString semRegistro = "NOT EXISTS (SELECT 1 FROM CASAMENTO WHERE nu_sequencia = ID_TIPO)";
    const QString sql = R"(
        OR ID_TIPO = ?6 AND %1
        OR P.ID IN nome_igual('SE_PEDIDOS', 'NOME', ?7) AND CONJUGE = ?8 COLLATE PT AND %1 AND %2
        OR P.ID IN nome_igual('SE_PEDIDOS', 'NOME', ?8) AND CONJUGE = ?7 COLLATE PT AND %1 AND %2)";
    return sql.arg(semTermo, semRegistro);
}

Pagamentos pedidos(const AtoDoTermo &ato)
{
    constexpr int deGrupo = 2;
    QString quais = "TERMO = ?1 AND " + mesmoLivro("LIVRO");
    QVariantList valores{ato.termo.toLongLong(), ato.livro.trimmed(), ato.codigo, deGrupo, ato.grupo};
    QDate casamento;
    if (ato.casamento) {
        const clsRegistros casal =
            leituraExigida(Banco::CA,
                           "SELECT nullif(trim(no_noivo), '') AS noivo, nullif(trim(no_noiva), '') AS noiva, "
                           "date(iif(nu_registro > 0, dt_casamento, ?2)) AS dia FROM CASAMENTO WHERE nu_sequencia = ?1",
                           {ato.casamento, Estacao::hoje()});
        quais += antesDoTermo();
        valores << ato.casamento << casal.valor("noivo") << casal.valor("noiva");
        casamento = casal.valor("dia").toDate();
    }
    const QString sql = R"(
        SELECT P.ID, P.ID_TICKET, TERMO, DT_PEDIDO, QTDE_ATOS, QTDE_BUSCAS, VALOR_ATO,
            L.ID_TICKET AS cobranca, L.COD_ATO = ?3 AS desteAto,
            (SELECT total(VALOR) FROM SE_CAIXA WHERE ID_TICKET = P.ID_TICKET) AS pago,
            (SELECT total(replace(replace(VALOR_ATO, '.', ''), ',', '.')) FROM SE_RECEBE_ATOS
             WHERE ID_TICKET = P.ID_TICKET) AS linhas
        FROM SE_PEDIDOS P
        JOIN SE_RECEBE_ATOS A ON A.ID_TICKET = P.ID_TICKET
        LEFT JOIN SE_LANCAMENTO L ON L.ID = P.ID_LANCTO
        WHERE (%1) AND P.ID_TICKET > 0 AND A.CD_ATO = ?3 AND (Tip_ind_grup IS ?4) = ?5
        ORDER BY P.ID_TICKET)";
    Pagamentos todos;
    for (const auto &p : leituraExigida(Banco::FI, sql.arg(quais), valores)) {
        Pagamento pedido = lePedido(p);
        const bool esperaCasamento = !p.valor("TERMO").toLongLong();
        if (esperaCasamento) pedido.ate = std::max(pedido.ate, casamento.addDays(diasDeEspera));
        todos << pedido;
    }
    return todos;
}

/// A receipt is tied to a charge before it, and may stand for several of that day. Any other order first pays for what was
/// charged without money that day. If nobody has come with it by the next day, she paid on fetching a paper that had been charged
/// in the days before.
void daRecibo(Pagamento &pedido, Pagamentos &cobrancas)
{
    const bool recibo = pedido.daCobranca && pedido.daCobranca <= pedido.ticket;
    if (!recibo && !pedido.centavos) return;
    const bool ninguemVeio = pedido.dia < Estacao::hoje() && !pedido.jaPagou; // who has paid today may still be on his way
    const auto nomeia = [&](Pagamento &cobranca) {
        const int atos = std::min(pedido.semPar, cobranca.semPar);
        pedido.semPar -= atos;
        cobranca.semPar -= atos;
    };
    for (Pagamento &cobranca : cobrancas)
        if (recibo && cobranca.ticket == pedido.daCobranca) nomeia(cobranca);
    for (Pagamento &cobranca : cobrancas) {
        const bool doDia = cobranca.dia == pedido.dia;
        const bool antes = cobranca.ticket && cobranca.dia.addDays(diasDeEspera) >= pedido.dia; // without one it cost nothing
        const bool paga = recibo ? doDia : !cobranca.centavos && (doDia || (antes && ninguemVeio));
        if (paga && cobranca.ticket < pedido.ticket) nomeia(cobranca);
    }
}

/// A charge serves the earlier orders that were paid, also when its acts were paid once more.
void atende(Pagamento &cobranca, Pagamentos &pedidos)
{
    int cobrados = cobranca.semPar;
    qint64 umAto = 0;
    for (Pagamento &pedido : pedidos) {
        const bool depois = cobranca.ticket ? cobranca.ticket > pedido.ticket : cobranca.dia >= pedido.dia;
        const int atos = std::min(pedido.semPar, cobrados);
        if (!depois || !atos || !pedido.centavos || pedido.ate < cobranca.dia) continue;
        pedido.semPar -= atos;
        cobrados -= atos;
        umAto = pedido.centavos / pedido.atos;
    }
    if (!umAto) return;
    cobranca.atos = std::min(cobranca.atos, int((cobranca.centavos + umAto / 2) / umAto)); // the orders paid for the others
    cobranca.semPar = cobranca.atos;
}

void emparelha(Pagamentos &pedidos, Pagamentos &cobrancas)
{
    constexpr qint64 todos = std::numeric_limits<qint64>::max();
    auto pedido = pedidos.begin();
    const auto pedidosAte = [&](qint64 ticket) {
        for (; pedido != pedidos.end() && pedido->ticket < ticket; ++pedido) daRecibo(*pedido, cobrancas);
    };
    for (Pagamento &cobranca : cobrancas) {
        pedidosAte(cobranca.ticket ? cobranca.ticket : todos);
        atende(cobranca, pedidos);
    }
    pedidosAte(todos);
}

QList<AtosPagos> semPar(const Pagamentos &pagamentos)
{
    QList<AtosPagos> sobram;
    for (Pagamento p : pagamentos) {
        if (p.semPar <= 0 || p.centavos <= 0) continue;
        p.centavos = p.tira(p.semPar);
        p.atos = p.semPar;
        sobram << p;
    }
    return sobram;
}
} // namespace

qint64 AtosPagos::tira(int quantos)
{
    const qint64 valor = atos ? centavos * quantos / atos : 0;
    atos -= quantos;
    centavos -= valor;
    return valor;
}

static std::pair<Pagamentos, Pagamentos> historia(const AtoDoTermo &ato)
{
    if (ato.termo.toLongLong() <= 0) return {};
    Pagamentos cobrados = cobrancas(ato), pedidosDele = pedidos(ato);
    pedidosDele.removeIf([&](const Pagamento &pedido) { // it has paid elsewhere, as for an entry on the number of its process
        const bool aqui = std::ranges::count(cobrados, pedido.daCobranca, &Pagamento::ticket);
        return pedido.jaPagou && !aqui;
    });
    emparelha(pedidosDele, cobrados);
    return {pedidosDele, cobrados};
}

QList<AtosPagos> cobradosSemPedido(const AtoDoTermo &ato)
{
    QList<AtosPagos> cobrados = semPar(historia(ato).second);
    cobrados.removeIf([](const AtosPagos &pago) { return pago.dia != Estacao::hoje(); });
    return cobrados;
}

QList<AtosPagos> pedidosPorCobrar(const AtoDoTermo &ato)
{
    Pagamentos pedidos = historia(ato).first;
    pedidos.removeIf([](const Pagamento &pedido) { return pedido.ate < Estacao::hoje(); });
    return semPar(pedidos);
}
