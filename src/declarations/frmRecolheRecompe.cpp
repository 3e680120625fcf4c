#include "declarations/frmRecolheRecompe.h"
#include "core/dinheiro.h"
#include "core/printing/listagem.h"
#include "platform/clsBaseRc.h"

namespace {
enum Pagina { paginaLancamentos, paginaDepositos };
}

frmRecolheRecompe::frmRecolheRecompe() : clsJanela("frmRecolheRecompe", "Recolhimento Recompe")
{
    for (ctlData *data : {txtDataIni, txtDataFim, txtDatDeposito}) data->semRegraDeSaida();
    cmdLocalizar->setText("Localizar");
    cmdDepositar->setText("Depositar");
    cmdExcluir->setText("Excluir");
    cmdRetornar->setText("Retornar");
    DataRecolhe->colunas({{"Data", 1400, formatoDeData}, {"Código", 1000}, {"Descrição", 6000}, {"Recompe", 1400, "0,00"}});
    DataDepositos->colunas({{"Nº", 1000}, {"Data do Depósito", 2400, formatoDeData}, {"Valor", 2400, "0,00"}});
    monta(coluna(
        {quadro("Período", linha({txtDataIni, "à", txtDataFim, cmdLocalizar, mola(), "Total >", lblTotal})),
         estica(abas(SSTab1, {{"&Lançamentos", coluna({estica(DataRecolhe)})}, {"&Depósitos", coluna({estica(DataDepositos)})}})),
         quadro("Data do Depósito", linha({txtDatDeposito, mola()})), botoes({cmdDepositar, cmdExcluir, cmdRetornar})}));
    mostraLancamentos({});
    for (ctlData *limite : {txtDataIni, txtDataFim}) ao(limite, [this] { mostraLancamentos({}); });
    ao(cmdLocalizar, [this] { localiza(); });
    ao(SSTab1, [this] { habilitaExcluir(); });
    ao(DataDepositos, [this] { habilitaExcluir(); });
    ao(cmdDepositar, [this] { deposita(); });
    ao(cmdExcluir, [this] { exclui(); });
    ao(cmdRetornar, [this] { descarrega(); });
}

void frmRecolheRecompe::mostraLancamentos(const QList<dae::Lancamento> &lancamentos)
{
    clsRegistros linhas = clsRegistros::novo({"DT_MOVTO", "COD_ATO", "no_descricao", "VR_RECOMPE"});
    total = 0;
    for (const dae::Lancamento &l : lancamentos) {
        linhas.acrescenta({l.dia, l.codigo, l.descricao, l.farpen / 100.0});
        total += l.farpen;
    }
    DataRecolhe->dados(linhas);
    lblTotal->setText(dinheiro::texto(total));
}

void frmRecolheRecompe::localiza()
{
    if (!periodoCerto(txtDataIni->data(), txtDataFim->data())) return foca(txtDataIni);
    mostraLancamentos(dae::lancamentos(txtDataIni->data(), txtDataFim->data()));
    SSTab1->setCurrentIndex(paginaLancamentos);
    if (total) foca(txtDatDeposito);
}

void frmRecolheRecompe::listaDepositos()
{
    DataDepositos->dados(clsBaseRc(Banco::FI).Executa("SELECT ID, dt_deposito, valor FROM SE_DEP_RECOMPE ORDER BY ID"));
    habilitaExcluir();
}

void frmRecolheRecompe::habilitaExcluir()
{
    cmdExcluir->setEnabled(SSTab1->currentIndex() == paginaDepositos && DataDepositos->linha() >= 0);
}

void frmRecolheRecompe::deposita()
{
    if (!txtDatDeposito->data().isValid()) {
        mensagem(txtDatDeposito->vazio() ? "Digite a data do depósito." : "Data inválida!");
        return foca(txtDatDeposito);
    }
    if (!total) return mensagem("Não há valor a depositar.");
    if (!pergunta("Confirma o depósito?")) return;
    clsBaseRc(Banco::FI).ExeCommand("INSERT INTO SE_DEP_RECOMPE (dt_deposito, valor) VALUES (?, ?)",
                                    {txtDatDeposito->data(), total / 100.0});
    listaDepositos();
    DataDepositos->setLinha(DataDepositos->linhas() - 1);
    foca(DataDepositos);         // which turns to its page
    txtDatDeposito->setData({}); // else a few Enters too many would deposit the sum again
}

void frmRecolheRecompe::exclui()
{
    if (!pergunta("Confirma a exclusão?", Padrao::Nao)) return;
    clsBaseRc(Banco::FI).ExeCommand("DELETE FROM SE_DEP_RECOMPE WHERE ID = ?", {DataDepositos->registros().valor("ID")});
    listaDepositos();
}
