#include "cash/frmPedidos.h"
#include "cash/recibo.h"
#include "cash/rptCaixa.h"
#include "core/dinheiro.h"
#include "core/printing/listagem.h"
#include "core/sessao.h"
#include "core/temDireito.h"
#include "core/windows/recusa.h"
#include "fees_seals/atosPagos.h"
#include "fees_seals/frmParcelamento.h"
#include "platform/Estacao.h"
#include <QApplication>
#include <QScopedValueRollback>

/// By the chosen option; with none of them by the type filter.
clsRegistros frmPedidos::pedidosListados(const QString &ordem, std::optional<listaLonga::Parte> parte) const
{
    const QDate hoje = Estacao::hoje(), primeiro(hoje.year(), hoje.month(), 1);
    const QString limite = " LIMIT " + QString::number(listaLonga::porParte);
    const auto onde = [&](const char *condicao, const QVariantList &valores) {
        QString sql = "SELECT ID, DT_PEDIDO, CD_TIPO, ID_TIPO, TERMO, LIVRO, FOLHA, NOME, CD_ATO, ID_LANCTO, NOME_ATO, RECEBIDE, "
                      "CONJUGE, ID_TICKET, HISTORICO, OBSERVACAO, Tip_ind_grup FROM SE_PEDIDOS WHERE %1 ORDER BY %2";
        if (parte == listaLonga::Parte::Inicio) sql += limite;
        if (parte == listaLonga::Parte::Fim) sql = "SELECT * FROM (" + sql + " DESC" + limite + ") ORDER BY %2";
        return clsBaseRc(Banco::FI).Executa(sql.arg(condicao, ordem), valores);
    };
    const char *periodo = "DT_PEDIDO >= ? AND DT_PEDIDO < ?";
    if (opthoje->isChecked()) return onde(periodo, {hoje, hoje.addDays(1)});
    if (optmes->isChecked()) return onde(periodo, {primeiro, primeiro.addMonths(1)});
    if (opttodos->isChecked()) return onde("TRUE", {});
    return onde("CD_TIPO = ?", {cboTipoRegistro->dado()});
}

void frmPedidos::lista(qint64 idAtual)
{
    using enum listaLonga::Parte;
    const bool porTipo = !opthoje->isChecked() && !optmes->isChecked() && !opttodos->isChecked();
    if (!porTipo) {
        const QSignalBlocker quieto(cboTipoRegistro);
        cboTipoRegistro->setIndice(0);
    }
    const QString ordem = porTipo ? "ID" : "DT_PEDIDO, ID_TICKET DESC";
    const listaLonga::Parte parte = porTipo && idAtual ? Fim : Inicio; // an order just stored is the last of its type
    const bool longa = porTipo || opttodos->isChecked();
    const clsRegistros pedidos = longa ? pedidosListados(ordem, parte) : pedidosListados(ordem);
    int atual = -1;
    for (const auto &p : pedidos)
        if (p.valor("ID").toLongLong() == idAtual) atual = p.n;
    if (porTipo && (!pedidos.RecordCount() || (idAtual && atual < 0))) return listaDeHoje(idAtual);
    {
        const QScopedValueRollback quieta(listando, true);
        if (longa)
            gradeDePedidos.mostra(pedidos, parte, [=, this] { return pedidosListados(ordem); });
        else
            gradeDePedidos.mostra(pedidos);
        if (atual >= 0) dtPedido->setLinha(atual);
    }
    mostraAtual();
}

void frmPedidos::listaDeHoje(qint64 idAtual)
{
    {
        const QSignalBlocker quieta(opthoje);
        opthoje->setChecked(true);
    }
    lista(idAtual);
}

void frmPedidos::filtraTipo()
{
    if (cboTipoRegistro->indice() <= 0) return listaDeHoje();
    for (QRadioButton *periodo : {opthoje, optmes, opttodos}) {
        periodo->setAutoExclusive(false); // else the checked one cannot be cleared
        const QSignalBlocker quieto(periodo);
        periodo->setChecked(false);
        periodo->setAutoExclusive(true);
    }
    lista();
}

/// A new order stays on the screen while the list is empty, when it follows a charge, or when the clerk keeps its lines.
void frmPedidos::mostraAtual()
{
    const auto atual = dtPedido->linha() < 0 ? std::nullopt : Pedido::le(dtPedido->registros().valor("ID").toLongLong());
    if (atual) {
        if (pedido.id || (!pedido.cobrado && removeTodos())) mostraPedido(*atual);
    } else if (pedido.id) {
        mostraPedido({});
        habilitaCampos(false);
    }
}

/// Who wants the receipt later has paid at the charge. Such a line costs what was charged, and only the rest is asked for.
static void procuraPagos(Pedido &pedido)
{
    QMap<qint64, QList<AtosPagos>> pagos; // by act: two lines may name the same one
    int cobrados = pedido.cobrado ? pedido.cobrado->linha.quantidade : 0;
    for (LinhaPedido &linha : pedido.linhas) {
        if (!pagos.contains(linha.codigo))
            pagos[linha.codigo] = cobradosSemPedido({pedido.termo, pedido.livro, pedido.deGrupos, linha.codigo});
        const qint64 umHoje = linha.centavos / linha.quantidade;
        int faltam = linha.quantidade;
        if (pedido.foiCobrado(linha.codigo)) {
            faltam -= std::min(linha.quantidade, cobrados);
            cobrados -= linha.quantidade - faltam;
        }
        for (AtosPagos &pago : pagos[linha.codigo]) {
            const int atos = std::min(pago.atos, faltam);
            const bool daCobranca = pedido.cobrado && pago.origem == pedido.lancamento; // it is no question whose receipt this is
            if (atos <= 0 || daCobranca) continue;
            const qint64 valor = pago.tira(atos);
            if (!pergunta(QString("Já foram pagos R$ %1 (%2, ticket %3). O recibo é desse pagamento?")
                              .arg(dinheiro::texto(valor), textoData(pago.dia))
                              .arg(pago.ticket)))
                continue;
            faltam -= atos;
            linha.centavos += valor - umHoje * atos;
            if (!faltam) linha.buscas = pago.buscas;
            pedido.jaPago += valor;
            if (!pedido.lancamento) pedido.lancamento = pago.origem;
        }
    }
}

void frmPedidos::inclui()
{
    leCampos();
    if (pedido.recebiDe.trimmed().isEmpty()) return avisaNoCampo("Campo (Recebi de:)  está em branco!", txtRecebiDe);
    if (pedido.linhas.isEmpty()) return avisaNoCampo("Adicione Ato(s) para Incluir o Pedido!", FxGridAtos);
    Pedido novo = pedido; // she may still give up
    procuraPagos(novo);
    std::optional recebido = frmParcelamento::Recebido();
    if (novo.aReceber() > 0)
        recebido = frmParcelamento::recebe({novo.aReceber(), Estacao::hoje(), novo.historicoDoCaixa()}, this);
    if (!recebido || !novo.grava(recebido->parcelas)) return;
    pedido = novo;
    foca(cmdImprimeTicket);
    habilitaCampos(false); // at once: if the list cannot be read, the order must not be stored a second time
    if (recebido->parcelado) mensagem("O Parcelamento foi registrado no caixa com sucesso!");
    if (cboTipoRegistro->indice() > 0) return lista(pedido.id);
    listaDeHoje(pedido.id);
}

void frmPedidos::exclui()
{
    // A charge opens this window for any clerk, to give the receipt.
    if (!temDireito(Acesso.SiModFinanceiro, "si_modfinanceiro")) return clsPermissao::MsgDeNaoPermitido();
    const QString caixa = pedido.temCaixa() ? "\nSerão excluídos os lançamentos no Caixa!" : "";
    if (!pergunta("Confirma Exclusão do Pedido?" + caixa, Padrao::Nao) || !pedido.exclui()) return;
    foca(cmdNovoPedido);
    if (cboTipoRegistro->indice() > 0) return lista();
    listaDeHoje();
}

void frmPedidos::imprimeRecibo()
{
    if (pedido.linhas.isEmpty() && dtPedido->linha() < 0) return avisaNoCampo("Não exite Pedido para ser impresso!", cmdIncluir);
    if (pedido.linhas.isEmpty()) return avisaNoCampo("Não existe ato(s) para ser impresso!", FxGridAtos);
    if (!pedido.ticket) return avisaNoCampo("Este Recibo não pode ser impresso, não possui Ticket associado!", cmdIncluir);
    modCaixa::ImprimeReciboTicket(pedido.ticket, this);
    QApplication::beep();
    QApplication::beep();
}

void frmPedidos::imprimeRelatorio()
{
    const clsRegistros pedidos = pedidosListados(optmes->isChecked() ? "+ID" : "DT_PEDIDO DESC, ID DESC");
    if (!pedidos.RecordCount()) return;
    rptPedidos relatorio;
    relatorio["lblCartorio"].texto = registroCivilDe();
    relatorio.dados(pedidos);
    relatorio.mostraModal();
}
