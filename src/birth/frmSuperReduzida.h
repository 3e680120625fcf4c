#pragma once
#include "birth/clsJanelaReduzida.h"
#include "platform/clsTransacao.h"

/// Old terms of the three books with the least that lets them be found. They count as incomplete until their full window has
/// stored them.
class frmSuperReduzida : public clsJanelaReduzida {
public:
    frmSuperReduzida();
    static QString direito(Banco livro); ///< the group's right to include in that book
    void abreLivro(Banco livro);         ///< opens that book's page

    CONTROLES(QTabWidget, ssAbasSR)
    CONTROLES(QGroupBox, fraDadosRegistro, Frame5, Frame3)
    CONTROLES(QPushButton, cmdContinuar)

    CONTROLES(ctlTexto, txtTermoNA, txtNuLivroNA, txtNuFolhaNA, txtNoNA, txtNoNAPai, txtNoNAMae)
    CONTROLES(ctlData, mskDtNascimento)
    CONTROLES(ctlTextoLongo, txtObservacaoNA)

    CONTROLES(ctlTexto, txtTermoCA, txtLivroCA, txtFolhaCA, txtNoNoivo, txtNoNoiva)
    CONTROLES(ctlData, mskDtCasamento)
    CONTROLES(ctlCombo, cmbTipoCasamento)
    CONTROLES(ctlTextoLongo, txtObservacaoCA)

    CONTROLES(ctlTexto, txtTermoOB, txtNuLivroOB, txtNuFolhaOB, txtNoOB, txtNoPaiOB, txtNoMaeOB)
    CONTROLES(ctlData, txtDtCadastroOB, txtDtNascimentoOB, txtDtFalecimento)
    CONTROLES(ctlTextoLongo, txtObservacaoOB)

private:
    Campos camposDoNascimento() const;
    void Confirma();
    bool incluiNo(Banco livro);
    bool incluiCasamento();
    bool incluiObito();
    QString Valida(); ///< what is wrong with the dates of a death
};
