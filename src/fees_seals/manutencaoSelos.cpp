#include "fees_seals/manutencaoSelos.h"
#include "core/records/auditoria.h"
#include "core/sessao.h"
#include "core/windows/recusa.h"
#include "fees_seals/caixa.h"
#include "fees_seals/emolumentos.h"
#include "platform/Estacao.h"
#include "platform/mensagens.h"
#include <cmath>

namespace {
const char *const esteSelo = " WHERE NU_SELO = ? AND ANO_CAD = ? AND CD_LOTE = ?";
QVariantList chave(const Selo &selo) { return {selo.numero, selo.ano, selo.lote}; }

/// Runs `escreve` in one transaction. It says false when another workstation was faster, or after it has put a reason of its own
/// into the text that `recusa` refers to.
bool guarda(const std::function<bool()> &escreve, const QString &recusa = {})
{
    return gravaOuRecusa({Banco::RC, Banco::FI}, [&]() -> QString {
        if (escreve()) return {};
        return recusa.isEmpty() ? "Outro usuário alterou este selo. Nada foi gravado." : recusa;
    });
}

void audita(const char *movimento, const clsRegistros &selo)
{
    auditaMovimento(Banco::RC, 0,
                    QString("%1 SELO T.%2,L.%3,F.%4").arg(movimento, selo["NU_TERMO"], selo["NU_LIVRO"], selo["NU_FOLHA"]));
}

/// The weights of what stays and what goes when one seal leaves a launch or a ticket.
struct Resto {
    qint64 fica, sai;
};

/// Scales the amounts down to what is left. When nothing is, the rows go.
void reduz(const char *tabela, const QStringList &valores, const char *coluna, qint64 qual, Resto resto)
{
    if (!resto.fica) {
        clsBaseRc(Banco::FI).ExeCommand(QString("DELETE FROM %1 WHERE %2 = ?").arg(tabela, coluna), {qual});
        return;
    }
    QStringList menores;
    for (const QString &valor : valores) menores << QString("%1 = round(%1 * ?1 / ?2, 2)").arg(valor);
    clsBaseRc(Banco::FI).ExeCommand(QString("UPDATE %1 SET %2 WHERE %3 = ?3").arg(tabela, menores.join(", "), coluna),
                                    {double(resto.fica), double(resto.fica + resto.sai), qual});
}

/// The seals of a ticket weigh alike, except the shares of one act: these differ by the odd cent.
Resto restoDoTicket(qint64 ticket, const clsRegistros::Linha &saiu)
{
    const clsRegistros ficam = clsBaseRc(Banco::FI).Executa(
        "SELECT S.* FROM SE_LANCAMENTO L JOIN SE_SELOS S ON S.id_lancto = L.ID WHERE L.ID_TICKET = ?", {ticket});
    const Resto iguais{ficam.RecordCount(), 1};
    if (parteDoSelo(saiu).partes == 1) return iguais;
    Resto porValor{0, emolumentosDoSelo(saiu).total};
    for (const auto &selo : ficam) porValor.fica += emolumentosDoSelo(selo).total;
    return porValor.fica ? porValor : iguais;
}

/// After a seal has left its launch.
void reduzLancamento(qint64 lancto)
{
    const Resto resto{clsBaseRc(Banco::FI).Executa("SELECT 1 FROM SE_SELOS WHERE id_lancto = ?", {lancto}).RecordCount(), 1};
    if (!resto.fica) // an order finds its charge through one launch, which must be one that stays
        clsBaseRc(Banco::FI).ExeCommand(
            "UPDATE SE_PEDIDOS SET ID_LANCTO = (SELECT coalesce(min(ID), 0) FROM SE_LANCAMENTO WHERE ID <> ?1 "
            "AND ID_TICKET = (SELECT nullif(ID_TICKET, 0) FROM SE_LANCAMENTO WHERE ID = ?1)) WHERE ID_LANCTO = ?1",
            {lancto});
    reduz("SE_LANCAMENTO", {"VR_RECOLHER", "VR_RECOMPE", "VR_EMOLUMENTOS"}, "ID", lancto, resto);
    reduz("SE_LANCAMENTO_DETALHE", {"VR_RECOLHER", "VR_RECOMPE", "VR_EMOLUMENTO"}, "ID_LANCTO", lancto, resto);
}

qint64 ticketDoLancamento(qint64 lancto)
{
    return clsBaseRc(Banco::FI)
        .Executa("SELECT ID_TICKET FROM SE_LANCAMENTO WHERE ID = ?", {lancto})
        .valor("ID_TICKET")
        .toLongLong();
}

/// What a cash row holds for the seals that still have their launch. The rest paid for cancelled ones, and stays.
const QString emVigor = "max(0, VALOR - coalesce(VLR_CANCELADO, 0))";

double parteQueSai(Resto resto) { return resto.fica ? double(resto.sai) / (resto.fica + resto.sai) : 1; }

/// A cancelled seal loses its launch but not its money, which later reversals must not share out among the other seals.
void retemNoCaixa(qint64 ticket, Resto resto)
{
    clsBaseRc(Banco::FI).ExeCommand("UPDATE SE_CAIXA SET VLR_CANCELADO = coalesce(VLR_CANCELADO, 0) + " + emVigor +
                                        " * ? WHERE ID_TICKET = ?",
                                    {parteQueSai(resto), ticket});
}

/// After a reversal, while the launch still stands. The ticket's total is rounded once: its last row takes the odd cents.
void reduzCaixa(qint64 ticket, Resto resto)
{
    clsBaseRc base(Banco::FI);
    const auto soma = [&](const QString &valor) {
        return base.Executa("SELECT total(" + valor + ") AS soma FROM SE_CAIXA WHERE ID_TICKET = ?", {ticket})
            .valor("soma")
            .toDouble();
    };
    const QString centavos = "round(VALOR * 100)";
    const double sai = parteQueSai(resto);
    const double emAberto = std::max(0.0, soma(centavos) - std::round(soma("VLR_CANCELADO") * 100));
    const qint64 novoTotal = qRound64(soma(centavos) - emAberto * sai);
    if (!resto.fica && !novoTotal) {
        base.ExeCommand("DELETE FROM SE_CAIXA WHERE ID_TICKET = ?", {ticket});
        return;
    }
    base.ExeCommand("UPDATE SE_CAIXA SET VALOR = round(VALOR - " + emVigor + " * ?, 2) WHERE ID_TICKET = ?", {sai, ticket});
    base.ExeCommand("UPDATE SE_CAIXA SET VALOR = (round(VALOR * 100) + ?) / 100 WHERE ID = (SELECT max(ID) FROM SE_CAIXA WHERE "
                    "ID_TICKET = ?)",
                    {novoTotal - qRound64(soma(centavos)), ticket});
}

clsRegistros le(const Selo &selo)
{
    return clsBaseRc(Banco::FI).Executa(QString("SELECT * FROM SE_SELOS") + esteSelo, chave(selo));
}

QString comAutor(const QString &motivo)
{
    return "Usuario:" + Config.Usuario.trimmed() + " Micro:" + Config.Micro + " em " +
           Estacao::agora().toString("dd/MM/yyyy hh:mm") + ", escreveu: " + QString(motivo).replace('\'', '`');
}
} // namespace

bool cancelaSelo(const Selo &selo, const QString &motivo)
{
    return guarda([&] {
        audita("CANCELA", le(selo));
        return clsBaseRc(Banco::FI).ExeCommand(QString("UPDATE SE_SELOS SET CD_SITUACAO = ?, DT_CANCEL = ?, no_motivo = ?") +
                                                   esteSelo + " AND CD_SITUACAO IN (?, ?)",
                                               QVariantList{seloCancelado, Estacao::hoje(), comAutor(motivo)} + chave(selo) +
                                                   QVariantList{seloUsado, seloEstornado}) == 1;
    });
}

bool cancelaSelos(const QList<Selo> &selos, const QString &motivo)
{
    return guarda([&] {
        for (const Selo &selo : selos) {
            const clsRegistros antes = le(selo);
            const qint64 lancto = antes.valor("id_lancto").toLongLong();
            const int feito = clsBaseRc(Banco::FI).ExeCommand(
                QString("UPDATE SE_SELOS SET CD_SITUACAO = ?, DT_CANCEL = ?, no_motivo = ?, id_lancto = NULL") + esteSelo +
                    " AND CD_SITUACAO <> ?",
                QVariantList{seloCancelado, Estacao::hoje(), comAutor(motivo)} + chave(selo) + QVariantList{seloCancelado});
            if (!feito || lancto <= 0) continue;
            if (const qint64 ticket = ticketDoLancamento(lancto); ticket > 0)
                retemNoCaixa(ticket, restoDoTicket(ticket, *antes.begin()));
            reduzLancamento(lancto);
        }
        return true;
    });
}

bool estornaSelos(const QList<Selo> &selos, SituacaoSelo para)
{
    QString recusa;
    QList<SituacaoSelo> de{seloUsado, seloCancelado};
    if (para == seloLivre) de << seloEstornado;
    const auto estorna = [&] {
        for (const Selo &selo : selos) {
            const clsRegistros antes = le(selo);
            if (!estampaSelo(selo, {}, de, para)) return false;
            const qint64 lancto = antes.valor("id_lancto").toLongLong();
            if (lancto <= 0) continue;
            if (const qint64 ticket = ticketDoLancamento(lancto); ticket > 0) { // all entries without a ticket share the 0
                recusa = ticketNoLivroDiario(ticket);
                if (!recusa.isEmpty()) return false;
                reduzCaixa(ticket, restoDoTicket(ticket, *antes.begin()));
            }
            reduzLancamento(lancto);
            audita("ESTORNO", antes);
        }
        return true;
    };
    return guarda(estorna, recusa);
}

bool trocaSelos(const Selo &um, const Selo &outro, qint64 atoDeUm)
{
    return guarda([&] {
        QVariantMap deUm, deOutro;
        const clsRegistros a = le(um), b = le(outro);
        for (const ColunaSelo &coluna : colunasDoSelo()) {
            deUm[coluna.nome] = (coluna.troca ? b : a).valor(coluna.nome);
            deOutro[coluna.nome] = (coluna.troca ? a : b).valor(coluna.nome);
        }
        deOutro["CD_ATO"] = atoDeUm;
        if (atoDeUm != a.valor("CD_ATO").toLongLong()) deOutro["cd_grupo"] = 0; // else the group would hide the correction
        return estampaSelo(um, deUm, {seloUsado}) && estampaSelo(outro, deOutro, {seloUsado});
    });
}

bool excluiSelos(const QList<Selo> &selos)
{
    return guarda([&] {
        for (const Selo &selo : selos) clsBaseRc(Banco::FI).ExeCommand(QString("DELETE FROM SE_SELOS") + esteSelo, chave(selo));
        return true;
    });
}
