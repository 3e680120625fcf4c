#pragma once
#include "cash/clsJanelaCaixa.h"

/// The cash desk: the movements of a period with their totals, manual movements, and the way to reports and day book.
class frmCaixa : public clsJanelaCaixa {
public:
    frmCaixa();
    CONTROLES(ctlGrade, dataCaixa)
    CONTROLES(QLabel, lblCredito, lblDebito, lblSaldo)
    CONTROLES(ctlData, txtDataEntraSaida)
    CONTROLES(ctlCombo, lstTipoMovimento)
    CONTROLES(ctlNumero, txtValorEntraSaida)
    CONTROLES(ctlTexto, txtHistorico)
    CONTROLES(QPushButton, cmdPesquisar, cmdNovo, cmdIncluir, cmdExcluirLancto, cmdLivroDiario, cmdImprimir, cmdRetornar)

private:
    QWidget *montaLista();
    QWidget *montaDetalhes();
    void aoCarregar() override;
    void aoAtivar() override;
    void AbreCaixa(const FiltroCaixa &periodo);
    void recarrega(); ///< by the period fields, when they hold dates
    void mostraMovimento();
    void habilitaDetalhes(bool sim);
    void saiDaData();
    void novo();
    void salva();
    void exclui();
    void abreDetalhes();
    void imprime();
    qint64 idAtual() const { return dataCaixa->registros().valor("ID").toLongLong(); }

    bool pesquisou = false;
};
