#pragma once
#include "book_e/clsJanelaTranscricao.h"

/// The transcription of a court's decision that changed a couple's civil status.
class frmLivroE_TranscricaoEstadoCivil : public clsJanelaTranscricao {
public:
    frmLivroE_TranscricaoEstadoCivil();

    CONTROLES(QTabWidget, SSTab1)
    CONTROLES(ctlTexto, txtNomMarido, txtNomEsposa, txtAcao, txtNomJuizo, txtLocJuizo, txtNomJuiz, txtVaraForo, txtNumProcesso,
              txtNunAtos, txtNomeNovoMarido, txtNomeNovoEsposa)
    CONTROLES(ctlTexto, txtNomDeclara, txtIdadeDeclara, txtIdenDeclara, txtcpfDeclara, txtProfisDeclara, txtNacionalDeclara,
              txtNaturalDeclara, txtUF_NaturalDeclara, txtEnderDeclara, txtBairroDeclara, txtCidadeDeclara, txtUf_EnderDeclara)
    CONTROLES(ctlCombo, cmbTipo, cmbSexoDeclara, cmbEstCivilDeclara)
    CONTROLES(ctlData, mskDtSentenca, mskDtNascDeclara)
    CONTROLES(ctlTextoLongo, txtObs, txtCertidaoDeclara)
    CONTROLES(QPushButton, cmdAlterarImagem)

private:
    void ligaControles();
    void montaTela();
    CamposLivroE campos() const;
    RegrasLivroE regras() const;
    bool saiDoNascimento();
    void contaIdade();
    QVariantMap linhaDaTela() const override;
};
