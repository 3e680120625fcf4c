#include "cash/frmCaixaManutencao.h"
#include "cash/movimentos.h"
#include "cash/recibo.h"
#include "core/dinheiro.h"
#include "core/windows/recusa.h"
#include "fees_seals/emolumentos.h"
#include "platform/clsBaseRc.h"

void frmCaixaManutencao::abre(qint64 id, QWidget *dono)
{
    const clsRegistros movimento = clsBaseRc(Banco::FI).Executa("SELECT * FROM SE_CAIXA WHERE ID = ?", {id});
    if (!movimento.RecordCount()) return;
    const auto j = nova<frmCaixaManutencao>();
    j->antes = movimento;
    j->mostraMovimento();
    j->mostraModal(dono);
}

frmCaixaManutencao::frmCaixaManutencao() : clsJanela("frmCaixaManutencao", "Manutenção Caixa")
{
    apostrofoViraAcento = false;
    for (ctlData *data : {txtDataEntraSaida, txtDtVencto}) data->semRegraDeSaida();
    txtTicket->largura(9);
    txtTicket->setReadOnly(true);
    txtObs2->setReadOnly(true);
    for (QWidget *mostrado : QList<QWidget *>{txtTicket, txtObs2}) mostrado->setFocusPolicy(Qt::ClickFocus);
    txtObs2->linhas(7);
    cmbPago->acrescenta({"Não", "Sim"});
    cmdAlterar->setText("&Alterar");
    cmdImprimeTicket->setText("&Imprime Ticket");
    cmdSair->setText("&Sair");
    monta(coluna({ficha({{"Data Lançamento", txtDataEntraSaida},
                         {"Data Vencimento", txtDtVencto},
                         {"Valor entrada", txtValorEntraSaida},
                         {"Ticket", txtTicket},
                         {"Pago", cmbPago, 2},
                         {"OBS.", estica(txtObs), 3}},
                        3),
                  estica(txtObs2), botoes({destaca(cmdAlterar), cmdImprimeTicket, cmdSair})}));
    ao(cmdAlterar, [this] { altera(); });
    ao(cmdImprimeTicket, [this] { modCaixa::ImprimeReciboTicket(ticket(), this); });
    ao(cmdSair, [this] { descarrega(); });
}

static QString movimentosDoTicket(qint64 ticket)
{
    if (ticket <= 0) return ""; // all outflows share the 0
    const clsRegistros movimentos =
        clsBaseRc(Banco::FI).Executa("SELECT * FROM SE_CAIXA WHERE ID_TICKET = ? ORDER BY ID", {ticket});
    if (movimentos.RecordCount() < 2) return "";
    QString texto;
    qint64 total = 0;
    for (const auto &m : movimentos) {
        const qint64 centavos = emCentavos(m.valor("VALOR"));
        const bool devido = !m.valor("PAGO").isNull() && !m.valor("PAGO").toInt();
        texto += m["HISTORICO"] + " - Valor: " + dinheiro::texto(centavos) +
                 " - Dt. Vencto: " + textoData(m.valor("DT_VENCTO").toDate()) + " - Pago: " + (devido ? "Não" : "Sim") + '\n';
        total += centavos;
    }
    return texto + "Total: " + dinheiro::simples(total);
}

/// Its place in cmbPago; none for a manual movement, which does not say.
static int indiceDoPago(const clsRegistros &movimento)
{
    const QVariant pago = movimento.valor("PAGO");
    return pago.isNull() ? -1 : int(pago.toBool());
}

void frmCaixaManutencao::mostraMovimento()
{
    txtDataEntraSaida->setData(antes.valor("DAT_LANCTO").toDate());
    txtDtVencto->setData(antes.valor("DT_VENCTO").toDate());
    txtValorEntraSaida->setTexto(dinheiro::semMilhar(emCentavos(antes.valor("VALOR"))));
    txtTicket->setText(antes["ID_TICKET"]);
    cmbPago->setIndice(indiceDoPago(antes));
    txtObs->setText(antes["HISTORICO"]);
    txtObs->setCursorPosition(0);
    txtObs2->setText(movimentosDoTicket(ticket()));
}

void frmCaixaManutencao::altera()
{
    const QDate lancamento = txtDataEntraSaida->data(), vencimento = txtDtVencto->data();
    const auto centavos = dinheiro::digitado(txtValorEntraSaida->texto());
    if (!lancamento.isValid()) return avisaNoCampo("A data do lançamento é obrigatória ! ", txtDataEntraSaida);
    if (!vencimento.isValid()) return avisaNoCampo("Data de vencimento inválida!", txtDtVencto);
    if (!centavos) return avisaNoCampo("Digite o valor.", txtValorEntraSaida, Icone::Informacao);
    if (!pergunta("Confirma a alteração?")) return;

    MudancaMovimento mudanca;
    if (lancamento != antes.valor("DAT_LANCTO").toDate()) mudanca.lancamento = lancamento;
    if (vencimento != antes.valor("DT_VENCTO").toDate()) mudanca.vencimento = vencimento;
    if (centavos != emCentavos(antes.valor("VALOR"))) mudanca.centavos = centavos;
    if (txtObs->texto().trimmed() != antes["HISTORICO"]) mudanca.historico = txtObs->texto().trimmed();
    if (cmbPago->indice() != indiceDoPago(antes)) mudanca.pago = cmbPago->texto() == "Sim";
    if (!alteraMovimento(antes.valor("ID").toLongLong(), mudanca)) return;
    mensagem("Alteração realizada com sucesso!");
    descarrega();
}
