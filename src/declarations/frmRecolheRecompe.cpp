#include "declarations/frmRecolheRecompe.h"
#include "cash/dinheiro.h"
#include "core/indice.h"
#include "fees_seals/emolumentos.h"
#include "platform/clsBaseRc.h"

namespace {
enum Pagina { paginaLancamentos, paginaDepositos };
}

frmRecolheRecompe::frmRecolheRecompe() : clsJanela("frmRecolheRecompe", "Recolhimento Recompe")
{
    cmdLocalizar->setText("Localizar");
    cmdDepositar->setText("Depositar");
    cmdExcluir->setText("Excluir");
    cmdRetornar->setText("Retornar");
    DataRecolhe->colunas({{"Data", 1400, formatoDeData}, {"Código", 1000}, {"Descrição", 6000}, {"Recompe", 1400, "0,00"}});
    DataDepositos->colunas({{"Nº", 1000}, {"Data do Depósito", 2400, formatoDeData}, {"Valor", 2400, "0,00"}});
    monta(coluna(
        {quadro("Período", linha({txtDataIni, "à", txtDataFim, cmdLocalizar, mola(), "Total >", lblTotal})),
         estica(abas(SSTab1, {{"Lançamentos", coluna({estica(DataRecolhe)})}, {"Depósitos", coluna({estica(DataDepositos)})}})),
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

void frmRecolheRecompe::mostraLancamentos(const clsRegistros &lancamentos)
{
    DataRecolhe->dados(lancamentos);
    total = 0;
    for (const auto &lancamento : lancamentos) total += emCentavos(lancamento.valor("VR_RECOMPE"));
    lblTotal->setText(dinheiro::texto(total));
}

void frmRecolheRecompe::localiza()
{
    if (!periodoCerto(txtDataIni->data(), txtDataFim->data())) return foca(txtDataIni);
    // Groups and acts have the same codes: a launch is a group's when it has details.
    mostraLancamentos(clsBaseRc(Banco::FI).Executa(
        "SELECT DT_MOVTO, COD_ATO, iif(EXISTS (SELECT 1 FROM SE_LANCAMENTO_DETALHE D WHERE D.ID_LANCTO = L.ID), "
        "(SELECT nome_grupo FROM SE_ATOS_GRUPO WHERE cd_grupo = L.COD_ATO), "
        "(SELECT no_descricao FROM SE_ATOS WHERE cd_ato = L.COD_ATO)) AS no_descricao, VR_RECOMPE "
        "FROM SE_LANCAMENTO L WHERE DT_MOVTO >= ? AND DT_MOVTO < ? ORDER BY DT_MOVTO, ID",
        {txtDataIni->data(), txtDataFim->data().addDays(1)}));
    SSTab1->setCurrentIndex(paginaLancamentos);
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
        mensagem("Digite a data do depósito.");
        return foca(txtDatDeposito);
    }
    if (!total) return mensagem("Não há valor a depositar.");
    if (!pergunta("Confirma o depósito?")) return;
    clsBaseRc(Banco::FI).ExeCommand("INSERT INTO SE_DEP_RECOMPE (dt_deposito, valor) VALUES (?, ?)",
                                    {txtDatDeposito->data(), total / 100.0});
    listaDepositos();
    DataDepositos->setLinha(DataDepositos->linhas() - 1);
    SSTab1->setCurrentIndex(paginaDepositos);
}

void frmRecolheRecompe::exclui()
{
    if (!pergunta("Confirma a exclusão?", Padrao::Nao)) return;
    clsBaseRc(Banco::FI).ExeCommand("DELETE FROM SE_DEP_RECOMPE WHERE ID = ?", {DataDepositos->registros().valor("ID")});
    listaDepositos();
}
