#pragma once
#include "declarations/dae.h"
#include "platform/clsJanela.h"

/// Lists the fees launched in a period and prints the collection documents of the marked lines.
class frmConsultaAcumulada : public clsJanela {
public:
    /// Fills IMPRIME_DAE with all acts of the period, and prints nothing. False: the clerk has been told why not.
    static bool resume(QDate de, QDate ate);

    frmConsultaAcumulada();
    CONTROLES(ctlData, mskDtInicial, mskDtFinal, mskVencto)
    CONTROLES(QCheckBox, chkMostraPeriodo, chkSomenteDae)
    CONTROLES(QRadioButton, optPeriodo, Option1, optQtdeFolha, optAtoFolha)
    CONTROLES(QLabel, lblTitulo, lblSomaDae, lblHelp)
    CONTROLES(ctlLista, lstMostra)
    CONTROLES(QPushButton, cmdPesquisar, cmdMarcaTodos, cmdImprimeDae, cmdIncluirDAE, cmdRetornar)

private:
    bool aoTeclar(QKeyEvent *tecla) override;
    void esvazia();
    void pesquisa();
    void marcaTodos();
    bool podeImprimir(qsizetype marcadas);
    QList<dae::Guia> guiasDe(const QList<dae::Linha> &marcadas) const;
    void imprime();
    void inclui();

    QList<dae::Linha> linhas; ///< as lstMostra shows them
};
