#include "fees_seals/atosPagos.h"
#include "core/records/registro.h"
#include "fees_seals/emolumentos.h"
#include "fees_seals/selo.h"
#include "platform/Estacao.h"
#include "platform/clsBaseRc.h"
#include "platform/controles.h"

namespace {
struct Pagamento : AtosPagos {
    int semPar = 0;        ///< acts of a charge that no order names, or of an order that were not charged
    int porPagar = 0;      ///< a charge's: acts that neither it nor an earlier order has paid
    qint64 daCobranca = 0; ///< an order's: the ticket of the charge that it is tied to
};
using Pagamentos = QList<Pagamento>;

/// By the day on which they were paid. Charges without a launch have no ticket, and come last. An act with several seals counts
/// at its first one.
Pagamentos cobrancas(const AtoDoTermo &ato)
{
    const QString atos = "total(iif(NU_PARTE > 1, 0, iif(?3, 1, max(1, coalesce(qtde_ocorrencia, 1)))))";
    const QString noCaixa = " FROM SE_CAIXA WHERE ID_TICKET = nullif(L.ID_TICKET, 0))";
    Pagamentos todas;
    for (const auto &c :
         leituraExigida(Banco::FI,
                        "SELECT coalesce(L.ID_TICKET, 0) AS ticket, min(L.ID) AS lancamento, max(qtde_ocorrencia) AS buscas, " +
                            atos + " AS atos, (SELECT total(round((VALOR - coalesce(VLR_CANCELADO, 0)) * 100))" + noCaixa +
                            " AS pago, coalesce((SELECT max(DAT_LANCTO)" + noCaixa +
                            ", DT_LANCTO) AS dia FROM SE_SELOS S LEFT JOIN SE_LANCAMENTO L ON L.ID = S.id_lancto "
                            "WHERE NU_TERMO = ?1 AND " +
                            comparaNumero("NU_LIVRO", "?2") +
                            " AND coalesce(cd_grupo, 0) = iif(?3, ?4, 0) "
                            "AND (?3 OR CD_ATO = ?4) AND (CD_SITUACAO = ?5 OR L.ID IS NOT NULL) " // a spoilt seal was paid, too
                            "AND coalesce(ATO_GRATUITO, 0) = 0 GROUP BY ticket, dia ORDER BY ticket = 0, ticket",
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

Pagamentos pedidos(const AtoDoTermo &ato)
{
    constexpr int deGrupo = 2;
    Pagamentos todos;
    for (const auto &p :
         leituraExigida(Banco::FI,
                        "SELECT P.ID, P.ID_TICKET, DT_PEDIDO, QTDE_ATOS, QTDE_BUSCAS, VALOR_ATO, "
                        "(SELECT ID_TICKET FROM SE_LANCAMENTO WHERE ID = P.ID_LANCTO) AS cobranca, "
                        "EXISTS (SELECT 1 FROM SE_CAIXA WHERE ID_TICKET = P.ID_TICKET) AS pago "
                        "FROM SE_PEDIDOS P JOIN SE_RECEBE_ATOS A ON A.ID_TICKET = P.ID_TICKET WHERE TERMO = ?1 AND " +
                            comparaNumero("LIVRO", "?2") +
                            " AND P.ID_TICKET > 0 AND A.CD_ATO = ?3 AND (Tip_ind_grup IS ?4) = ?5 ORDER BY P.ID_TICKET",
                        {ato.termo.toLongLong(), ato.livro.trimmed(), ato.codigo, deGrupo, ato.grupo})) {
        Pagamento pedido;
        pedido.ticket = p.valor("ID_TICKET").toLongLong();
        pedido.dia = p.valor("DT_PEDIDO").toDate();
        pedido.atos = std::max(1, p.valor("QTDE_ATOS").toInt());
        if (p.valor("pago").toBool()) pedido.centavos = emCentavos(leNumero(p["VALOR_ATO"]).value_or(0));
        pedido.buscas = std::max(1, p.valor("QTDE_BUSCAS").toInt());
        pedido.origem = p.valor("ID").toLongLong();
        pedido.semPar = pedido.atos;
        pedido.daCobranca = p.valor("cobranca").toLongLong();
        todos << pedido;
    }
    return todos;
}

/// The counter charges, and the cash desk takes the money by an order of its own.
void paga(Pagamento &pedido, Pagamentos &cobrancas)
{
    if (!pedido.centavos) return;
    for (Pagamento &cobranca : cobrancas) {
        if (cobranca.dia != pedido.dia) continue;
        const int atos = std::min(pedido.semPar, cobranca.porPagar);
        pedido.semPar -= atos;
        cobranca.porPagar -= atos;
    }
}

/// A receipt may stand for several charges of that day.
void daRecibo(Pagamento &pedido, Pagamentos &cobrancas)
{
    const auto nomeia = [&](Pagamento &cobranca) {
        const int atos = std::min(pedido.semPar, cobranca.semPar);
        pedido.semPar -= atos;
        cobranca.semPar -= atos;
    };
    for (Pagamento &cobranca : cobrancas)
        if (cobranca.ticket == pedido.daCobranca) nomeia(cobranca);
    for (Pagamento &cobranca : cobrancas)
        if (cobranca.ticket < pedido.ticket && cobranca.dia == pedido.dia) nomeia(cobranca);
}

/// A charge serves the earlier orders that were paid, also when its acts were paid once more.
void atende(Pagamento &cobranca, Pagamentos &pedidos)
{
    int cobrados = cobranca.atos;
    qint64 umAto = 0;
    for (Pagamento &pedido : pedidos) {
        const bool depois = cobranca.ticket ? cobranca.ticket > pedido.ticket : cobranca.dia >= pedido.dia;
        const int atos = std::min(pedido.semPar, cobrados);
        if (!depois || !atos || !pedido.centavos) continue;
        pedido.semPar -= atos;
        cobrados -= atos;
        umAto = pedido.centavos / pedido.atos;
    }
    if (!cobranca.centavos) cobranca.porPagar = cobrados;
    if (!umAto) return;
    cobranca.atos = std::min(cobranca.atos, int((cobranca.centavos + umAto / 2) / umAto)); // the orders paid for the others
    cobranca.semPar = cobranca.atos;
}

void emparelha(Pagamentos &pedidos, Pagamentos &cobrancas)
{
    constexpr qint64 todos = std::numeric_limits<qint64>::max();
    auto pedido = pedidos.begin();
    const auto pedidosAte = [&](qint64 ticket) {
        for (; pedido != pedidos.end() && pedido->ticket < ticket; ++pedido) {
            const bool recibo = pedido->daCobranca && pedido->daCobranca < pedido->ticket; // tied to a charge before it
            if (recibo)
                daRecibo(*pedido, cobrancas);
            else
                paga(*pedido, cobrancas);
        }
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
    std::pair<Pagamentos, Pagamentos> todos{pedidos(ato), cobrancas(ato)};
    emparelha(todos.first, todos.second);
    return todos;
}

QList<AtosPagos> cobradosSemPedido(const AtoDoTermo &ato)
{
    QList<AtosPagos> cobrados = semPar(historia(ato).second);
    cobrados.removeIf([](const AtosPagos &pago) { return pago.dia != Estacao::hoje(); });
    return cobrados;
}

QList<AtosPagos> pedidosPorCobrar(const AtoDoTermo &ato) { return semPar(historia(ato).first); }
