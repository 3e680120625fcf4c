#pragma once
#include "platform/clsJanela.h"

/// Works out the national registration number of any act, for certificates of other systems.
class frmGeraMatriculaCNJ : public clsJanela {
public:
    frmGeraMatriculaCNJ();
    CONTROLES(ctlTexto, txtCodServentia, txtacervo, txttipoAtribuicao, txtAno, txtNuLivro, txtNuFolha, txtCdRegistro)
    CONTROLES(ctlCombo, cmbTipoLivro)
    CONTROLES(ctlTexto, txtDigito1, txtDigito2, txtNumeroMatricula)
    CONTROLES(QPushButton, Command1, Command2)
    CONTROLES(QLabel, lblServentias)

private:
    void aoCarregar() override;
    void Gera();
};
