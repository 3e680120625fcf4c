#pragma once
#include "book_e/clsJanelaTranscricaoPessoa.h"

/// The transcription of a birth that was registered abroad.
class frmLivroE_Transcricao_Nascimento : public clsJanelaTranscricaoPessoa {
public:
    frmLivroE_Transcricao_Nascimento();

    CONTROLES(QGroupBox, FraDadosTN)
    CONTROLES(QLabel, lblLado, lblFrenteVerso) ///< the side stays blank: book E keeps none
    CONTROLES(ctlData, mskDtNascimento)
    CONTROLES(ctlMascara, dtpHoNascimento, txtNumCPF, txtNumCPFPai, txtNumCPFMae)
    CONTROLES(ctlTexto, txtNacionalidade, txtHospital, txtMunicipio, txtEstadoPessoa, txtDistrito, txtNaturalPessoa,
              txtCompareceu, txtDeclarante)
    CONTROLES(ctlTexto, txtNaturalPai, txtUfNatPai, txtNaturalMae, txtUfNatMae, txtPaidoPai, txtmaedopai, txtpaidamae,
              txtmaedamae)
    CONTROLES(ctlTextoLongo, txtob)

private:
    void ligaControles();
    void montaTela();
    CamposPessoa genitor(const BlocoGenitor &bloco) const override;
    CamposPessoa registrado() const;
    CamposLivroE campos() const;
    RegrasLivroE regras() const;
    QVariantMap linhaDaTela() const override;
};
