#pragma once
#include "platform/clsJanela.h"
#include <QProgressBar>

/// Lists annotations by date or by their place in the archive, deletes the marked ones and prints the listed ones as labels.
class frmAverbacoesPesquisa : public clsJanela {
public:
    frmAverbacoesPesquisa();
    CONTROLES(QGroupBox, fraDatas)
    CONTROLES(QRadioButton, optDtCadastro, optSequencial)
    CONTROLES(ctlData, txtDtInicial, txtDtFinal)
    CONTROLES(ctlTexto, txtCaixaInicial, txtInicial, txtCaixaFinal, txtFinal)
    CONTROLES(ctlCombo, cbTipoAvb, cmbAvTipo)
    CONTROLES(ctlGrade, DataGrid1)
    CONTROLES(ctlTexto, txtTipo, txtLivro, txtTermo, txtFolha, txtNome)
    CONTROLES(ctlTextoLongo, txtTexto)
    CONTROLES(QProgressBar, ProgressBar1)
    CONTROLES(QPushButton, cmdLocalizar, cmdImprimir, cmdExcluir, Command1)

private:
    void montaTela();
    void aoCarregar() override;
    void escolheModo();
    void localiza();
    void mostraLista();
    void mostraDetalhes();
    void exclui();
};
