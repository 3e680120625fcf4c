#pragma once
#include "book_e/clsJanelaTranscricao.h"

/// The transcription of a person's option for the Brazilian nationality.
class frmLivroE_TranscricaoOpcoesNacionalidade : public clsJanelaTranscricao {
public:
    frmLivroE_TranscricaoOpcoesNacionalidade();

    CONTROLES(QTabWidget, tabDados)
    CONTROLES(ctlTexto, txtNoOptante, txtNoConjuge, txtPaiOptante, txtMaeOptante)
    CONTROLES(ctlTexto, txtSubDistrito, txtLivroCertidaoCa, txtLetraCertidaoCa, txtFolhaCertidaoCa, txtVersoCertidaoCa,
              txtTermoCertidaoCa, txtLocalCa, txtCidadeCa, txtUfCa)
    CONTROLES(ctlTexto, txtNoDeclarante, txtEnderecoResDec, txtCidadeResDec, txtUfResDec, txtRGDec, txtCPFDec, txtIdadeDec,
              txtProfissaoDec, txtNacionalidadeDec, txtNaturalidadeDec, txtUfNatDec)
    CONTROLES(ctlCombo, cmbSexoDec, cmbEstCivilDec)
    CONTROLES(ctlData, mskDtCa, mskDtNascDec)
    CONTROLES(ctlTextoLongo, txtObsCertidaoCa, txtCertidaoDec)
    CONTROLES(QPushButton, cmdPesquisaPessoa)

private:
    void ligaControles();
    void montaTela();
    CamposLivroE campos() const;
    RegrasLivroE regras() const;
    void contaIdade(QDate nascimento) const;
    QVariantMap linhaDaTela() const override;
    void mostraLinha(const QVariantMap &linha) override;
};
