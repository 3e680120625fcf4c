#pragma once
#include "platform/clsJanela.h"

/// Registers the books of the auxiliary day book, each with its range of sheets.
class frmCaixaCadLivroAuxiliar : public clsJanela {
public:
    frmCaixaCadLivroAuxiliar();
    CONTROLES(ctlGrade, grdLivroDiario)
    CONTROLES(QGroupBox, fmeLivro)
    CONTROLES(ctlTexto, txtNuLivro, txtNuFolIni, txtNuFolFim)
    CONTROLES(ctlCombo, cmbSituacao)
    CONTROLES(QLabel, lblRegistros)
    CONTROLES(QPushButton, cmdIncluir, cmdExcluir, cmdSalvar, cmdRetornar)

private:
    void aoCarregar() override { CarregaLivros(); }
    void CarregaLivros();
    void mostraLivro();
    void inclui();
    void salva();
    void exclui();
};
