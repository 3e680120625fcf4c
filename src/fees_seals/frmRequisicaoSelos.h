#pragma once
#include "platform/clsJanela.h"

/// Who signs the office's order of new seals, and how many of each kind it asks for. Nothing is stored.
class frmRequisicaoSelos : public clsJanela {
public:
    frmRequisicaoSelos();
    CONTROLES(QRadioButton, optNomeOficial, optNomeSubstituto, optPessoaAutorizada)
    CONTROLES(ctlTexto, txtNomeOficial, txtNomeSubstituto, txtNomePessoaAut)
    CONTROLES(ctlTexto, txtSeloPadrao, txtSeloIsento, txtRecFirma, txtSeloAut, txtSeloCertidao, txtSeloArq)
    CONTROLES(QPushButton, cmdImprimir, cmdRetornar)

private:
    void Imprime();

    struct Assina {
        QRadioButton *opcao;
        ctlTexto *nome;
    };
    const QList<Assina> assinam{
        {optNomeOficial, txtNomeOficial}, {optNomeSubstituto, txtNomeSubstituto}, {optPessoaAutorizada, txtNomePessoaAut}};
};
