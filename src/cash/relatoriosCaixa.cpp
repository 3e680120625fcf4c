#include "cash/relatoriosCaixa.h"
#include "cash/rptCaixa.h"
#include "core/dinheiro.h"
#include "core/printing/listagem.h"
#include "core/textos.h"
#include "fees_seals/emolumentos.h"
#include "platform/clsBaseRc.h"
#include "platform/ctlData.h"
#include "platform/mensagens.h"

namespace {
QString emColuna(qint64 centavos, int largura) { return dinheiro::texto(centavos).rightJustified(largura); }

/// The three amounts of a line, or their sums.
struct Quantias {
    qint64 valor = 0, fiscalizacao = 0, farpen = 0;

    /// Counts the movement, and gives its columns.
    QString soma(const clsRegistros::Linha &m)
    {
        const Quantias suas{emCentavos(m.valor("VALOR")), m.valor("fiscalizacao").toLongLong(), m.valor("farpen").toLongLong()};
        valor += suas.valor;
        fiscalizacao += suas.fiscalizacao;
        farpen += suas.farpen;
        return emColuna(suas.valor, 10) + brancos(4) + emColuna(suas.fiscalizacao, 10) + brancos(3) + emColuna(suas.farpen, 10);
    }
    QString total(int largura) const
    {
        return emColuna(valor, largura) + brancos(3) + emColuna(fiscalizacao, 11) + brancos(2) + emColuna(farpen, 11);
    }
};

/// Launches are summed before they meet the cash: a ticket may have several of both.
clsRegistros movimentosComTaxas(QDate de, QDate ate, const QString &condicao, const char *ordem)
{
    const QString taxa = "iif(" + movimentoDoTipo(TipoMovimento::Entrada) +
                         " AND C.ID_TICKET > 0 AND C.ID = (SELECT min(ID) FROM SE_CAIXA WHERE ID_TICKET = C.ID_TICKET), "
                         "(SELECT total(round(%1 * 100)) FROM SE_LANCAMENTO WHERE ID_TICKET = C.ID_TICKET), 0)";
    return leituraExigida(
        Banco::FI,
        QString("SELECT DAT_LANCTO, CD_TIPO, VALOR, HISTORICO, %1 AS fiscalizacao, %2 AS farpen FROM SE_CAIXA C "
                "WHERE DAT_LANCTO >= ? AND DAT_LANCTO < ? AND %3 ORDER BY +ID %4")
            .arg(taxa.arg("VR_RECOLHER"), taxa.arg("VR_RECOMPE"), condicao, ordem),
        {de, ate.addDays(1)});
}

QString diaEHistorico(const clsRegistros::Linha &m, int largura)
{
    const QString historico = m["HISTORICO"].replace("\r\n", " ").replace('\n', ' ');
    return textoData(m.valor("DAT_LANCTO").toDate()) + "  " + historico.leftJustified(largura, ' ', true);
}

/// Writes the movements and their total, and gives that.
qint64 escreveSecao(QStringList &linhas, const clsRegistros &movimentos)
{
    Quantias somas;
    for (const auto &m : movimentos) linhas << diaEHistorico(m, 51) + "  " + somas.soma(m);
    if (movimentos.RecordCount()) linhas << " " << brancos(47) + "Total       " + somas.total(16);
    return somas.valor;
}
} // namespace

QStringList fluxoDeCaixa(QDate de, QDate ate, OrdemDoFluxo ordem)
{
    QStringList linhas;
    const qint64 entradas = escreveSecao(linhas, movimentosComTaxas(de, ate, movimentoDoTipo(TipoMovimento::Entrada),
                                                                    ordem == OrdemDoFluxo::UltimosAntes ? "DESC" : ""));
    if (linhas.isEmpty()) return {};
    linhas << " "
           << "SAÍDA"
           << "------------------";
    const qint64 saidas = escreveSecao(linhas, movimentosComTaxas(de, ate, movimentoDoTipo(TipoMovimento::Saida), "DESC"));
    linhas << " "
           << "" << brancos(47) + "----------------------------" << brancos(47) + "Total Caixa" + emColuna(entradas - saidas, 16);
    return linhas;
}

QStringList movimentosComTicket(QDate de, QDate ate)
{
    QStringList linhas;
    Quantias somas;
    for (const auto &m : movimentosComTaxas(de, ate, "+ID_TICKET > 0", "DESC")) {
        const bool entrada = TipoMovimento(m.valor("CD_TIPO").toInt()) == TipoMovimento::Entrada;
        linhas << diaEHistorico(m, 41) + (entrada ? 'E' : 'S') + brancos(11) + somas.soma(m);
    }
    linhas << " " << brancos(57) + "Total: " + somas.total(11);
    return linhas;
}

void mostraResumoDoCaixa(const QStringList &linhas, QDate de, QDate ate)
{
    if (linhas.isEmpty()) return mensagem("Não existe nenhum registro entre as datas: " + textoData(de) + " a " + textoData(ate));
    rptCaixaResumo relatorio;
    relatorio["lblCartorio"].texto = cartorioECidade();
    relatorio["lblDatPes"].texto = "Movimento entre as datas " + textoData(de) + " e " + textoData(ate);
    relatorio.dados(linhasDaListagem(linhas));
    relatorio.mostraModal();
}

void mostraMovimentos(const FiltroCaixa &filtro)
{
    clsRegistros linhas = clsRegistros::novo({"dt_vencto", "dat_lancto", "tipo", "valor", "historico"});
    for (const auto &m : movimentosDoCaixa(filtro))
        linhas.acrescenta({textoData(m.valor("DT_VENCTO").toDate()), textoData(m.valor("DAT_LANCTO").toDate()), m["tipo"],
                           dinheiro::texto(emCentavos(m.valor("VALOR"))), m["HISTORICO"]});
    if (!linhas.RecordCount()) return;
    QString quais = "Entradas e Saídas";
    if (filtro.tipo) quais = filtro.tipo == TipoMovimento::Entrada ? "Entradas" : "Saídas";
    const QString data = filtro.data == DataCaixa::Lancamento ? "Lançamento" : "Vencimento";
    const TotaisCaixa totais = totaisDoCaixa(filtro);

    rptCaixa relatorio;
    relatorio["lblCartorio"].texto = registroCivilDe();
    relatorio["lblClassificacao"].texto =
        "Classificação: " + quais + " por Data de " + data + " entre " + textoData(filtro.de) + " e " + textoData(filtro.ate);
    relatorio["lblEntrada"].texto = "Entrada:  R$ " + dinheiro::texto(totais.entradas);
    relatorio["lblSaida"].texto = "Saída:  R$ " + dinheiro::texto(totais.saidas);
    relatorio["lblSaldo"].texto = "Saldo:  R$ " + dinheiro::texto(totais.saldo());
    relatorio.dados(linhas);
    relatorio.mostraModal();
}
