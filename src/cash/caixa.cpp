#include "cash/caixa.h"
#include "platform/clsBaseRc.h"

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
