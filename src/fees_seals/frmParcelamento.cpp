#include "fees_seals/frmParcelamento.h"
#include "core/dinheiro.h"
#include "core/windows/recusa.h"
#include "fees_seals/emolumentos.h"
#include "platform/Estacao.h"

namespace {
enum FormaDePagamento { AVista, Parcelado }; // the places in cmbParcelamento
}

std::optional<frmParcelamento::Recebido> frmParcelamento::recebe(const Pagamento &pagamento, QWidget *dono)
{
    const auto j = nova<frmParcelamento>();
    j->prepara(pagamento);
    j->mostraModal(dono);
    return j->recebido;
}

void frmParcelamento::prepara(const Pagamento &pagamento)
{
    txtValorTotal->setTexto(dinheiro::texto(pagamento.centavos));
    mskDtLancto->setData(pagamento.lancamento);
    mskDtVencto->setData(Estacao::hoje());
    historico = pagamento.historico.trimmed();
}

frmParcelamento::frmParcelamento() : clsJanela("frmParcelamento", "Parcelamento de pagamento")
{
    cmbParcelamento->acrescenta({"Não", "Sim"});
    for (ctlData *data : {mskDtLancto, mskDtVencto}) data->semRegraDeSaida();
    for (ctlNumero *valor : {txtValorTotal, txtValorParcela}) valor->monetario();
    txtNumCheque->setMaxLength(100);
    txtNumCheque->largura(20);
    for (ctlTexto *nome : {txtBanco, txtTitularCheque}) {
        nome->setMaxLength(200);
        nome->largura(40);
    }
    btnOkTotal->setText("&Ok");
    btnOkParcela->setText("&Inserir");
    cmdExcluiParcela->setText("&Excluir Parcela");
    btnConfirmar->setText("&Finalizar ");
    fmeDados->setTitle("Dados da parcela");
    dtgParcelamento->altura(8);
    dtgParcelamento->colunas({{"Nº", 500},
                              {"Vencimento", 1350},
                              {"Nº do Cheque", 1700},
                              {"Banco", 2700},
                              {"Titular do Cheque", 3100},
                              {"Valor", 1300, "0,00"}});
    monta(coluna(
        {quadro(
             frDadosPesquisa1,
             linha({ficha({{"Valor:", txtValorTotal}, {"Parcelamento ?", cmbParcelamento}, {"Data Lançamento:", mskDtLancto}}, 3),
                    mola(), destaca(btnOkTotal)})),
         quadro(fmeDados, coluna({ficha({{"Data Vencimento:", mskDtVencto},
                                         {"Valor:", txtValorParcela},
                                         {"Nº do Cheque:", txtNumCheque},
                                         {"Banco:", estica(txtBanco)},
                                         {"Titular do Cheque:", estica(txtTitularCheque), 2}},
                                        2),
                                  botoes({btnOkParcela})})),
         estica(dtgParcelamento), botoes({cmdExcluiParcela, destaca(btnConfirmar)})}));

    ao(cmbParcelamento, [this] { escolheParcelamento(); });
    aoSair(mskDtVencto, [this] {
        if (mskDtVencto->vazio()) mskDtVencto->setData(Estacao::hoje());
    });
    aoEntrar(dtgParcelamento, [this] { cmdExcluiParcela->setEnabled(dtgParcelamento->linha() >= 0); });
    aoSair(dtgParcelamento, [this] { cmdExcluiParcela->setEnabled(vaiPara(cmdExcluiParcela)); });
    ao(btnOkTotal, [this] { GravaLancamentoAVista(); });
    ao(btnOkParcela, [this] { insereParcela(); });
    ao(cmdExcluiParcela, [this] { excluiParcela(); });
    ao(btnConfirmar, [this] { finaliza(); });
}

void frmParcelamento::aoCarregar()
{
    cmdExcluiParcela->setEnabled(false);
    base.ExeCommand("DELETE FROM TMP_PARCELA");
    mostraParcelas();
    cmbParcelamento->setIndice(AVista);
}

void frmParcelamento::escolheParcelamento()
{
    const bool parcela = cmbParcelamento->indice() == Parcelado;
    for (QWidget *campo : QList<QWidget *>{txtValorTotal, mskDtLancto, btnOkTotal}) campo->setEnabled(!parcela);
    for (QWidget *campo : QList<QWidget *>{fmeDados, dtgParcelamento, btnConfirmar}) campo->setEnabled(parcela);
}

void frmParcelamento::mostraParcelas()
{
    dtgParcelamento->dados(base.Executa("SELECT ID_SEQ, DT_VENCTO, NU_CHEQUE, BANCO, TITULAR_CHQ, VALOR FROM TMP_PARCELA "
                                        "ORDER BY ID_SEQ"));
}

/// The amount in cents. Without one, or with a negative one that would take money out of the cash, the clerk is told.
static std::optional<qint64> centavos(ctlNumero *campo, const char *recusa)
{
    const auto valor = dinheiro::digitadoOuZero(campo->texto());
    if (!valor) avisaNoCampo(campo->texto().trimmed().isEmpty() ? recusa : "Valor inválido!", campo, Icone::Informacao);
    return valor;
}

/// An invalid date would drop the entry out of every cash report.
static QDate dataValida(ctlData *campo, const char *recusa)
{
    const QDate dia = campo->data();
    if (!dia.isValid()) avisaNoCampo(recusa, campo, Icone::Informacao);
    return dia;
}

void frmParcelamento::GravaLancamentoAVista()
{
    const auto valor = centavos(txtValorTotal, "O Valor não pode ser nulo ! ");
    if (!valor) return;
    const QDate lancamento = dataValida(mskDtLancto, "Data de lançamento inválida!");
    if (!lancamento.isValid()) return;
    Recebido aVista;
    if (pergunta("Deseja Lançar no caixa?"))
        aVista.parcelas << ParcelaCaixa{*valor, lancamento, lancamento, historico, "", "", ""};
    recebido = aVista;
    descarrega();
}

void frmParcelamento::insereParcela()
{
    const auto valor = centavos(txtValorParcela, "O Valor da parcela não pode ser nulo ! ");
    if (!valor) return;
    if (!*valor) return avisaNoCampo("O Valor da parcela não pode ser zero ! ", txtValorParcela, Icone::Informacao);
    const QDate vencimento = dataValida(mskDtVencto, "Data de vencimento inválida!");
    if (!vencimento.isValid()) return;
    base.ExeCommand("INSERT INTO TMP_PARCELA (ID_SEQ, DT_VENCTO, NU_CHEQUE, BANCO, TITULAR_CHQ, VALOR) "
                    "SELECT coalesce(max(ID_SEQ), 0) + 1, ?, ?, ?, ?, ? FROM TMP_PARCELA",
                    {vencimento, txtNumCheque->texto(), txtBanco->texto(), txtTitularCheque->texto(), *valor / 100.0});
    ultimaInserida = {*valor, vencimento, txtNumCheque->texto()};
    mostraParcelas();
    foca(mskDtVencto);
}

void frmParcelamento::excluiParcela()
{
    if (dtgParcelamento->linha() < 0) return;
    base.ExeCommand("DELETE FROM TMP_PARCELA WHERE ID_SEQ = ?", {dtgParcelamento->registros().valor("ID_SEQ")});
    mostraParcelas();
}

bool frmParcelamento::esqueceuParcela()
{
    const QString digitado = txtValorParcela->texto().trimmed();
    const auto valor = dinheiro::digitadoOuZero(digitado);
    const Digitada nasCaixas{valor.value_or(0), mskDtVencto->data(), txtNumCheque->texto()};
    if (digitado.isEmpty() || valor == 0 || nasCaixas == ultimaInserida) return false;
    const QString quantia = valor ? dinheiro::texto(*valor) : digitado;
    return !pergunta("A parcela de R$ " + quantia + " não foi inserida. Continua?", Padrao::Nao);
}

void frmParcelamento::finaliza()
{
    const clsRegistros linhas = dtgParcelamento->registros();
    if (!linhas.RecordCount()) return avisaNoCampo("Nenhuma parcela foi inserida ! ", txtValorParcela, Icone::Informacao);
    if (esqueceuParcela()) return foca(btnOkParcela);
    const QDate lancamento = dataValida(mskDtLancto, "Data de lançamento inválida!");
    if (!lancamento.isValid()) return;
    QList<ParcelaCaixa> parcelas;
    for (const auto &p : linhas) {
        const QDate vencimento = p.valor("DT_VENCTO").toDate();
        parcelas << ParcelaCaixa{.centavos = emCentavos(p.valor("VALOR")),
                                 .lancamento = lancamento,
                                 .vencimento = vencimento,
                                 .historico = QString("Parc. %1 - ").arg(parcelas.size() + 1) + historico,
                                 .cheque = p["NU_CHEQUE"],
                                 .banco = p["BANCO"],
                                 .titular = p["TITULAR_CHQ"],
                                 .pago = vencimento == lancamento};
    }
    recebido = Recebido{.parcelas = parcelas, .parcelado = true};
    descarrega();
}
