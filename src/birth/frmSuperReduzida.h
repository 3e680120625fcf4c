#pragma once
#include "birth/clsJanelaReduzida.h"

/// Old terms of the three books with the least that lets them be found. They count as incomplete until their full window has
/// stored them.
class frmSuperReduzida : public clsJanelaReduzida {
public:
    frmSuperReduzida();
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
    bool incluiCasamento();
    bool incluiObito();
    QString Valida(); ///< what is wrong with the dates of a death
};
