#pragma once
#include "book_e/BlocoNubente.h"
#include "book_e/clsJanelaTranscricao.h"

/// The transcription of a marriage that was celebrated abroad.
class frmLivroE_TranscricaoCasamento : public clsJanelaTranscricao {
public:
    frmLivroE_TranscricaoCasamento();

    CONTROLES(QGroupBox, FraDadosTC)
    CONTROLES(QTabWidget, tabDados, SSTabComunicIntranetNoivo2, SSTabComunicIntranetNoiva2)
    CONTROLES(ctlTexto, txtNuProcesso, txtNoRegime, txtLocalCasamento, txtJuizDePaz)
    CONTROLES(ctlCombo, cmbTipoCasamento, cmbSexo1, cmbSexo2)
    CONTROLES(ctlData, mskDtSentenca, txtDtCasamento, mskDtInscricao, mskDtCaEstrangeiro, txtDtNasNoivo, txtDtNasNoiva,
              mskDtRegisNoivo2, mskDtRegisNoiva2)
    CONTROLES(ctlTexto, txtNoNoivo, txtNomeAdotadoNoivo, txtLocalNascNoivo, txtNaturalNoivo, txtUfNaturalNoivo,
              txtNacionalidadeNoivo, txtPaiNoivo, txtMaeNoivo, txtProfissNoivo, txtEnderNoivo, txtCidadeResNoivo,
              txtEstadoResNoivo, txtPaisResNoivo, txtTermoNoivo2, txtLivroNoivo2, txtFolhaNoivo2, txtCdCartNoivo2, txtCartNoivo,
              txtEndCartNoivo, txtCidadeCartNoivo, txtUfCartNoivo, txtCaixaPostalNoivo)
    CONTROLES(ctlTexto, txtNoNoiva, txtNomeAdotadoNoiva, txtLocalNascNoiva, txtNaturalNoiva, txtUfNaturalNoiva,
              txtNacionalidadeNoiva, txtPaiNoiva, txtMaeNoiva, txtProfissNoiva, txtEnderNoiva, txtCidadeResNoiva,
              txtEstadoResNoiva, txtPaisResNoiva, txtTermoNoiva2, txtLivroNoiva2, txtFolhaNoiva2, txtCdCartNoiva2, txtCartNoiva,
              txtEndCartNoiva, txtCidadeCartNoiva, txtUfCartNoiva, txtCaixaPostalNoiva)
    CONTROLES(ctlMascara, txtNumCPF1, txtNumCPF2)
    CONTROLES(QPushButton, cmdPesquisaNoivo, cmdPesquisaNoiva, cmdPesquisaCartNoivo, cmdPesquisaCartNoiva)
    CONTROLES(ctlTexto, txtNoApres, txtRGApres, txtCPFApres, txtEnderApres, txtCidadeResApres, txtUFApres)
    CONTROLES(ctlTexto, txtLoCaEstrangeiro, txtNuTermoEstrangeiro, txtNuLivroEstrangeiro, txtNuFolhaEstrangeiro,
              txtNoFuncConsulado)
    CONTROLES(ctlTextoLongo, txtObs, txtObsEstrangeiro)

private:
    void ligaControles();
    void montaTela();
    CamposLivroE campos() const;
    RegrasLivroE regras() const;
    QVariantMap linhaDaTela() const override;
    void mostraLinha(const QVariantMap &linha) override;
    void imprime() override;
    void VerificaCampos();

    const BlocoNubente noivo{BlocoNubente::Noivo,
                             txtNoNoivo,
                             cmdPesquisaNoivo,
                             txtNomeAdotadoNoivo,
                             cmbSexo1,
                             txtNumCPF1,
                             txtDtNasNoivo,
                             txtLocalNascNoivo,
                             txtNaturalNoivo,
                             txtUfNaturalNoivo,
                             txtNacionalidadeNoivo,
                             txtPaiNoivo,
                             txtMaeNoivo,
                             txtProfissNoivo,
                             txtEnderNoivo,
                             txtCidadeResNoivo,
                             txtEstadoResNoivo,
                             txtPaisResNoivo,
                             SSTabComunicIntranetNoivo2,
                             {txtTermoNoivo2, txtLivroNoivo2, txtFolhaNoivo2, mskDtRegisNoivo2, txtCdCartNoivo2,
                              cmdPesquisaCartNoivo, txtCartNoivo, txtEndCartNoivo, txtCidadeCartNoivo, txtUfCartNoivo,
                              txtCaixaPostalNoivo}};
    const BlocoNubente noiva{BlocoNubente::Noiva,
                             txtNoNoiva,
                             cmdPesquisaNoiva,
                             txtNomeAdotadoNoiva,
                             cmbSexo2,
                             txtNumCPF2,
                             txtDtNasNoiva,
                             txtLocalNascNoiva,
                             txtNaturalNoiva,
                             txtUfNaturalNoiva,
                             txtNacionalidadeNoiva,
                             txtPaiNoiva,
                             txtMaeNoiva,
                             txtProfissNoiva,
                             txtEnderNoiva,
                             txtCidadeResNoiva,
                             txtEstadoResNoiva,
                             txtPaisResNoiva,
                             SSTabComunicIntranetNoiva2,
                             {txtTermoNoiva2, txtLivroNoiva2, txtFolhaNoiva2, mskDtRegisNoiva2, txtCdCartNoiva2,
                              cmdPesquisaCartNoiva, txtCartNoiva, txtEndCartNoiva, txtCidadeCartNoiva, txtUfCartNoiva,
                              txtCaixaPostalNoiva}};
    const BlocoApresentante apresentante{txtNoApres, txtRGApres, txtCPFApres, txtEnderApres, txtCidadeResApres, txtUFApres};
};
