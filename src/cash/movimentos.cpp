#include "cash/movimentos.h"
#include "core/Functions.h"
#include "core/records/codigos.h"
#include "core/windows/recusa.h"
#include "fees_seals/caixa.h"
#include "platform/clsBaseRc.h"

QString movimentoDoTipo(TipoMovimento tipo) { return Onde::igual("CD_TIPO", tipo); }

static QString colunaDaData(const FiltroCaixa &filtro)
{
    return filtro.data == DataCaixa::Lancamento ? "C.DAT_LANCTO" : "C.DT_VENCTO";
}

static QString noPeriodo(const FiltroCaixa &filtro)
{
    return QString(" FROM SE_CAIXA C WHERE %1 >= ? AND %1 < ?").arg(colunaDaData(filtro));
}

clsRegistros movimentosDoCaixa(const FiltroCaixa &filtro)
{
    // The order of a charge has a ticket of its own, and is found through the charge's launch.
    static const QString nomeNoPedido =
        "iif(C.ID_TICKET > 0, coalesce((SELECT NOME FROM SE_PEDIDOS WHERE ID_TICKET = C.ID_TICKET), (SELECT P.NOME FROM "
        "SE_LANCAMENTO L JOIN SE_PEDIDOS P ON P.ID_LANCTO = L.ID WHERE L.ID_TICKET = C.ID_TICKET ORDER BY P.ID)), NULL)";
    const bool semPedido = !filtro.tipo && filtro.data == DataCaixa::Lancamento;
    const QString doTipo = filtro.tipo ? " AND " + movimentoDoTipo(*filtro.tipo) : "";
    const QString tipo = QString("CASE WHEN %1 THEN 'Entrada' WHEN %2 THEN 'Saída' END")
                             .arg(movimentoDoTipo(TipoMovimento::Entrada), movimentoDoTipo(TipoMovimento::Saida));
    return clsBaseRc(Banco::FI).Executa("SELECT ID, DT_VENCTO, DAT_LANCTO, " + tipo + " AS tipo, VALOR, ID_TICKET, " +
                                            (semPedido ? "C.NOME" : nomeNoPedido) +
                                            " AS NOME, HISTORICO, TIPO_ORIGEM, CD_ORIGEM, COD_ATO, DESCRI_ATO, CD_TIPO" +
                                            noPeriodo(filtro) + doTipo + " ORDER BY " + colunaDaData(filtro) + " DESC, ID DESC",
                                        {filtro.de, filtro.ate.addDays(1)});
}

TotaisCaixa totaisDoCaixa(const FiltroCaixa &filtro)
{
    const clsRegistros somas =
        leituraExigida(Banco::FI,
                       QString("SELECT total(round(VALOR * 100) * (%1)) AS entradas, total(round(VALOR * 100) * (%2)) AS saidas")
                               .arg(movimentoDoTipo(TipoMovimento::Entrada), movimentoDoTipo(TipoMovimento::Saida)) +
                           noPeriodo(filtro),
                       {filtro.de, filtro.ate.addDays(1)});
    return {somas.valor("entradas").toLongLong(), somas.valor("saidas").toLongLong()};
}

bool lancaMovimento(QDate dia, TipoMovimento tipo, qint64 centavos, const QString &historico)
{
    clsTransacao t({Banco::RC, Banco::FI});
    const qint64 ticket = Functions::ProximoTicket(); // an outflow uses a number up, too
    if (!ticket) return false;
    clsBaseRc(Banco::FI).ExeCommand(
        "INSERT INTO SE_CAIXA (DAT_LANCTO, DT_VENCTO, CD_TIPO, VALOR, HISTORICO, TIPO_ORIGEM, CD_ORIGEM, ID_TICKET) "
        "VALUES (?1, ?1, ?2, ?3, ?4, 0, 0, ?5)",
        {dia, int(tipo), centavos / 100.0, historico, tipo == TipoMovimento::Entrada ? ticket : 0});
    return t.grava();
}

static clsRegistros leMovimento(qint64 id) { return clsBaseRc(Banco::FI).Executa("SELECT * FROM SE_CAIXA WHERE ID = ?", {id}); }

template <class T>
static QVariant ouNulo(const std::optional<T> &valor)
{
    return valor ? QVariant(*valor) : QVariant();
}

bool alteraMovimento(qint64 id, const MudancaMovimento &mudanca)
{
    return gravaOuRecusa({Banco::RC, Banco::FI}, [&]() -> QString {
        const clsRegistros atual = leMovimento(id);
        if (!atual.RecordCount()) return "Este lançamento foi excluído por outro usuário!";
        if ((mudanca.lancamento || mudanca.centavos) && atual.valor("NU_FOLHA").toInt() > 0)
            return jaNoLivroDiario(atual.valor("ID_GER").toLongLong());
        clsBaseRc base(Banco::FI);
        base.ExeCommand(
            "UPDATE SE_CAIXA SET DAT_LANCTO = coalesce(?, DAT_LANCTO), DT_VENCTO = coalesce(?, DT_VENCTO), "
            "VALOR = coalesce(? / 100.0, VALOR), HISTORICO = coalesce(replace(?, '''', '`'), HISTORICO), PAGO = coalesce(?, "
            "PAGO) WHERE ID = ?",
            {ouNulo(mudanca.lancamento), ouNulo(mudanca.vencimento), ouNulo(mudanca.centavos), ouNulo(mudanca.historico),
             ouNulo<int>(mudanca.pago), id});
        return "";
    });
}

bool excluiMovimento(qint64 id)
{
    return gravaOuRecusa({Banco::RC, Banco::FI}, [&]() -> QString {
        const clsRegistros atual = leMovimento(id);
        if (!atual.RecordCount()) return ""; // somebody else was faster
        if (atual.valor("NU_FOLHA").toInt() > 0) return jaNoLivroDiario(atual.valor("ID_GER").toLongLong());
        clsBaseRc base(Banco::FI);
        base.ExeCommand("DELETE FROM SE_CAIXA WHERE ID = ?", {id});
        const qint64 ticket = atual.valor("ID_TICKET").toLongLong();
        if (ticket <= 0 || base.Executa("SELECT 1 FROM SE_CAIXA WHERE ID_TICKET = ?", {ticket}).RecordCount()) return "";
        base.ExeCommand("DELETE FROM SE_LANCAMENTO_DETALHE WHERE ID_LANCTO IN (SELECT ID FROM SE_LANCAMENTO WHERE ID_TICKET = ?)",
                        {ticket});
        base.ExeCommand("DELETE FROM SE_LANCAMENTO WHERE ID_TICKET = ?", {ticket});
        return "";
    });
}
