#include "fees_seals/caixa.h"
#include "platform/clsBaseRc.h"
#include "platform/mensagens.h"

bool entraNoCaixa(const QList<ParcelaCaixa> &parcelas, const OrigemCaixa &origem)
{
    for (const ParcelaCaixa &p : parcelas)
        if (clsBaseRc(Banco::FI).ExeCommand(
                "INSERT INTO SE_CAIXA (DAT_LANCTO, CD_TIPO, VALOR, DT_VENCTO, NU_CHEQUE, BANCO, TITULAR_CHQ, HISTORICO, "
                "TIPO_ORIGEM, CD_ORIGEM, ID_TICKET, COD_ATO, DESCRI_ATO, PAGO) VALUES (?, 0, ?, ?, ?, ?, ?, ?, ?, ?, ?, ?, ?, ?)",
                {p.lancamento, p.centavos / 100.0, p.vencimento, p.cheque, p.banco, p.titular,
                 QString(p.historico).replace('\'', '`'), origem.tipo, origem.codigo, origem.ticket, origem.ato,
                 origem.descricao.trimmed(), int(p.pago)}) != 1)
            return false;
    return true;
}

QString ticketNoLivroDiario(qint64 ticket)
{
    const clsRegistros naFolha = clsBaseRc(Banco::FI).Executa(
        "SELECT ID_GER FROM SE_CAIXA WHERE ID_TICKET = ? AND +NU_FOLHA > 0 ORDER BY ID_GER LIMIT 1", {ticket});
    if (!naFolha.RecordCount()) return "";
    return jaNoLivroDiario(naFolha.valor("ID_GER").toLongLong());
}

QString jaNoLivroDiario(qint64 geracao)
{
    return QString("Lançamento já consta do Livro Diário! Exclua primeiro a geração: %1!").arg(geracao);
}
