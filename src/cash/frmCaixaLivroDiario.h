#pragma once
#include "platform/clsJanela.h"
#include <QProgressBar>

/// Generates the auxiliary day book period by period, undoes the newest generation and prints a book.
class frmCaixaLivroDiario : public clsJanela {
public:
    frmCaixaLivroDiario();
    CONTROLES(ctlData, mskDtIni, mskDtFim)
    CONTROLES(ctlGrade, grdLivroDiario)
    CONTROLES(ctlCombo, cmbLivro)
    CONTROLES(ctlTexto, txtNuLivroImpressao)
    CONTROLES(QLabel, lblRegistros, lblAguarde)
    CONTROLES(QProgressBar, barra)
    CONTROLES(QPushButton, cmdDtIni, cmdDtFim, cmdGerar, cmdExcluir, cmdIncluirLivro, cmdImprimir, cmdRetornar)

private:
    void aoCarregar() override;
    void CarregaGeracoes();
    void CarregaLivrosAbertos();
    void mostraPosicao(int linha);
    void incluiLivro();
    bool podeGerar();
    void mostraTrabalho(bool sim);
    void gera();
    void exclui();
    void imprime();
};
