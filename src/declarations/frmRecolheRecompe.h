#pragma once
#include "declarations/dae.h"
#include "platform/clsJanela.h"

/// Sums the compensation fund's share of a period's launches, and keeps the deposits that pay it in.
class frmRecolheRecompe : public clsJanela {
public:
    frmRecolheRecompe();

    CONTROLES(ctlData, txtDataIni, txtDataFim, txtDatDeposito)
    CONTROLES(QPushButton, cmdLocalizar, cmdDepositar, cmdExcluir, cmdRetornar)
    CONTROLES(QTabWidget, SSTab1)
    CONTROLES(ctlGrade, DataRecolhe, DataDepositos)
    CONTROLES(QLabel, lblTotal)

private:
    void aoCarregar() override { listaDepositos(); }
    void mostraLancamentos(const QList<dae::Lancamento> &lancamentos);
    void localiza();
    void listaDepositos();
    void habilitaExcluir();
    void deposita();
    void exclui();

    qint64 total = 0; ///< in cents, of the launches shown
};
