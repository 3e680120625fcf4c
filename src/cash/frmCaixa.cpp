#include "cash/frmCaixa.h"
#include "cash/frmCaixaLivroDiario.h"
#include "cash/frmCaixaManutencao.h"
#include "cash/frmRelCaixa.h"
#include "core/dinheiro.h"
#include "core/windows/recusa.h"
#include "platform/Estacao.h"
#include "platform/estilo.h"
#include <QApplication>

frmCaixa::frmCaixa() : clsJanelaCaixa("frmCaixa", "Caixa")
{
    cmdPesquisar->setText("&Pesquisar");
    cmdLivroDiario->setText("&Livro Diário");
    cmdImprimir->setText("&Imprimir");
    cmdRetornar->setText("&Retornar");
    monta(coluna({quadro("Formas de Pesquisa",
                         linha({quadroTipoData(), quadro("Periódo:", ficha({{"De:", mskDtIni}, {"Até:", mskDtFim}}, 2)),
                                quadroTipoLan(), coluna({mola(), cmdPesquisar}), mola()})),
                  estica(montaLista()), montaDetalhes(), botoes({cmdLivroDiario, cmdImprimir, cmdRetornar})}));

    ao(cmdPesquisar, [this] {
        if (ValidaDatas()) AbreCaixa(filtro());
    });
    ao(dataCaixa, [this] { mostraMovimento(); });
    connect(dataCaixa, &ctlGrade::clicked, this, [this] { mostraMovimento(); }); // also the marked row, after "Novo"
    aoEscolher(dataCaixa, [this] { abreDetalhes(); });
    aoSair(txtDataEntraSaida, [this] { saiDaData(); });
    ao(cmdNovo, [this] { novo(); });
    ao(cmdIncluir, [this] { salva(); });
    ao(cmdExcluirLancto, [this] { exclui(); });
    ao(cmdLivroDiario, [this] { nova<frmCaixaLivroDiario>()->mostraModal(this); });
    ao(cmdImprimir, [this] { imprime(); });
    ao(cmdRetornar, [this] { descarrega(); });
}

QWidget *frmCaixa::montaLista()
{
    dataCaixa->altura(11);
    dataCaixa->setMinimumWidth(1100);
    dataCaixa->colunas({{"ID", 750},
                        {"Data Vencimento", 1300, formatoDeData},
                        {"Data lançamento", 1300, formatoDeData},
                        {"Tipo", 950},
                        {"Valor", 1300, "0,00"},
                        {"Ticket", 850},
                        {"Nome", 2400},
                        {"Histórico", 4600},
                        {"Tipo_Origem", 900},
                        {"Cd_origem", 900},
                        {"Ato", 600},
                        {"Descrição do ato", 3000}});
    for (QLabel *total : {lblCredito, lblDebito, lblSaldo}) {
        total->setText("0,00");
        total->setMinimumWidth(100);
        destaca(total);
    }
    auto *dica = new QLabel("Clique 2 vezes no lançamento para ver os detalhes");
    pinta(dica, Tinta::discreto);
    return quadro("Caixa", coluna({estica(dataCaixa),
                                   linha({dica, mola(), "Entrada", lblCredito, "Saída", lblDebito, "Saldo", lblSaldo})}));
}

QWidget *frmCaixa::montaDetalhes()
{
    txtDataEntraSaida->semRegraDeSaida();
    lstTipoMovimento->acrescenta({"Entrada", "Saída"});
    txtValorEntraSaida->monetario();
    cmdNovo->setText("Novo");
    cmdIncluir->setText("Salvar");
    cmdExcluirLancto->setText("Excluir");
    QWidget *detalhes = quadro("Detalhes do Lançamento", coluna({ficha({{"Data do Lançamento:", txtDataEntraSaida},
                                                                        {"Tipo de Movimento:", lstTipoMovimento},
                                                                        {"Valor:", txtValorEntraSaida},
                                                                        {"Histórico:", estica(txtHistorico)}},
                                                                       4),
                                                                 botoes({cmdNovo, cmdIncluir, cmdExcluirLancto})}));
    aoEnter(txtHistorico, [this] { foca(cmdIncluir); }); // past "Novo", where the next Enter would drop what was typed
    return detalhes;
}

void frmCaixa::aoCarregar()
{
    mostraFiltro({Estacao::hoje(), Estacao::hoje()});
    habilitaDetalhes(false);
    cmdExcluirLancto->setEnabled(false);
    foca(mskDtIni);
}

/// The first search waits until the window shows: it may end in a message, which needs a window under it.
void frmCaixa::aoAtivar()
{
    if (!pesquisou) recarrega();
}

void frmCaixa::AbreCaixa(const FiltroCaixa &periodo)
{
    pesquisou = true;
    for (QLabel *total : {lblCredito, lblDebito, lblSaldo}) total->clear();
    const clsRegistros movimentos = movimentosDoCaixa(periodo);
    dataCaixa->dados(movimentos);
    mostraMovimento();
    if (!movimentos) return;
    if (!movimentos.RecordCount()) return mensagem("Nenhum registro foi encontrado para esta pesquisa ! ", Icone::Aviso);
    const TotaisCaixa totais = totaisDoCaixa(periodo);
    lblCredito->setText(dinheiro::texto(totais.entradas));
    lblDebito->setText(dinheiro::texto(totais.saidas));
    lblSaldo->setText(dinheiro::texto(totais.saldo()));
}

void frmCaixa::recarrega()
{
    const FiltroCaixa periodo = filtro();
    if (periodo.de.isValid() && periodo.ate.isValid()) return AbreCaixa(periodo);
    dataCaixa->solta();
    mostraMovimento();
}

void frmCaixa::mostraMovimento()
{
    const bool ha = dataCaixa->linha() >= 0;
    const auto valor = [&](const char *coluna) { return ha ? dataCaixa->registros().valor(coluna) : QVariant(); };
    habilitaDetalhes(false);
    cmdExcluirLancto->setEnabled(ha);
    txtDataEntraSaida->setData(valor("DAT_LANCTO").toDate());
    lstTipoMovimento->setIndice(valor("CD_TIPO").isNull() ? -1 : valor("CD_TIPO").toInt());
    txtValorEntraSaida->setTexto(formataNumero(valor("VALOR").toDouble()));
    txtHistorico->setText(valor("HISTORICO").toString().trimmed());
    txtHistorico->setCursorPosition(0);
}

void frmCaixa::habilitaDetalhes(bool sim)
{
    for (QWidget *campo : QList<QWidget *>{txtDataEntraSaida, lstTipoMovimento, txtValorEntraSaida, txtHistorico, cmdIncluir})
        campo->setEnabled(sim);
}

void frmCaixa::saiDaData()
{
    const bool desiste = vaiPara(cmdRetornar) || vaiPara(dataCaixa);
    if (txtDataEntraSaida->vazio() && habilitado(txtDataEntraSaida) && !desiste && !vaiPara(cmdIncluir))
        voltaFoco(txtDataEntraSaida);
}

void frmCaixa::novo()
{
    txtDataEntraSaida->setData(Estacao::hoje());
    lstTipoMovimento->setIndice(-1);
    txtValorEntraSaida->setTexto("0,00");
    txtHistorico->clear();
    habilitaDetalhes(true);
    cmdExcluirLancto->setEnabled(false); // it would delete the marked row, not what is being typed
    foca(txtDataEntraSaida);
}

void frmCaixa::salva()
{
    const QDate dia = txtDataEntraSaida->data();
    if (!dia.isValid()) {
        QApplication::beep();
        return avisaNoCampo("A data do lançamento é obrigatória ! ", txtDataEntraSaida);
    }
    const auto centavos = dinheiro::digitado(txtValorEntraSaida->texto());
    if (!centavos) return avisaNoCampo("Digite o valor.", txtValorEntraSaida, Icone::Informacao);
    if (lstTipoMovimento->indice() < 0) return avisaNoCampo("Escolha o tipo de movimento !", lstTipoMovimento, Icone::Informacao);
    if (!pergunta("Confirma o lançamento?")) return;
    if (!lancaMovimento(dia, TipoMovimento(lstTipoMovimento->indice()), *centavos, txtHistorico->texto())) return;
    foca(cmdNovo);
    optAmbos->setChecked(true);
    AbreCaixa({dia, dia, filtro().data});
}

void frmCaixa::exclui()
{
    const qint64 id = idAtual();
    if (pergunta("Confirma a exclusão do registro selecionado?", Padrao::Nao) && excluiMovimento(id)) recarrega();
}

void frmCaixa::abreDetalhes()
{
    if (dataCaixa->linha() < 0) return;
    const qint64 id = idAtual();
    frmCaixaManutencao::abre(id, this);
    recarrega();
    for (const auto &movimento : dataCaixa->registros())
        if (movimento.valor("ID").toLongLong() == id) dataCaixa->setLinha(movimento.n);
}

void frmCaixa::imprime()
{
    if (!ValidaDatas()) return;
    const auto relatorios = nova<frmRelCaixa>();
    relatorios->mostraFiltro(filtro());
    relatorios->mostraModal(this);
}
