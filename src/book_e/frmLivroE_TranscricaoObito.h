#pragma once
#include "book_e/clsJanelaTranscricaoPessoa.h"

/// The transcription of a death that took place abroad.
class frmLivroE_TranscricaoObito : public clsJanelaTranscricaoPessoa {
public:
    frmLivroE_TranscricaoObito();

    CONTROLES(QTabWidget, SSTab1)
    CONTROLES(ctlCombo, cmbCor, cmbTipoIdade, cmbDeixaViuva, cmbFilhos, cmbTestamento, cmbEleitor, cmbBens, cmbCremado)
    CONTROLES(ctlData, txtDtNascimento, txtDtFalecimento)
    CONTROLES(ctlMascara, txtHoraFalecimento)
    CONTROLES(ctlTexto, txtNoCidade, txtNoEstado, txtEnderPessoa, txtNoConjuge)
    CONTROLES(ctlTexto, txtNoDeclarante, txtNoLocalFalecimento, txtCidadeFale, txtUfFale, txtPaisFale, txtCausaMorte1,
              txtCausaMorte2, txtCausaMorte3, txtCausaMorte4, txtMedico, txtCrmMedico, txtLocalSepultamento, txtResumo,
              txtMedicoCre, txtCrmMedicoCre)
    CONTROLES(ctlTexto, txtNoApres, txtRGApres, txtCPFApres, txtEnderApres, txtCidadeResApres, txtUFApres)
    CONTROLES(ctlTextoLongo, txtObs)
    CONTROLES(QLabel, lblDeixaViuva, lblExconjuge, lblMedico, lblCRM)

private:
    void ligaControles();
    void ligaListas();
    void montaTela();
    QLayout *telaFalecido();
    QLayout *telaFalecimento();
    CamposLivroE campos() const;
    Ligacoes listas() const;
    RegrasLivroE regras();
    QList<Salto> saltos() const;

    void pesquisaFalecido();
    void mostraConjuge();
    void mostraCremacao(bool sim);
    int anos() const;
    void contaIdade();
    void esqueceIdade();
    std::pair<QDate, QDate> datas() const { return {txtDtNascimento->data(), txtDtFalecimento->data()}; }

    QVariantMap linhaDaTela() const override;
    void mostraLinha(const QVariantMap &linha) override;
    void aoEsvaziar() override;
    void aoMudarEstado() override;
    bool aoTeclar(QKeyEvent *tecla) override;
    bool eventFilter(QObject *controle, QEvent *evento) override;

    const BlocoApresentante apresentante{txtNoApres, txtRGApres, txtCPFApres, txtEnderApres, txtCidadeResApres, txtUFApres};
    std::pair<QDate, QDate> m_datasDaIdade; ///< of birth and death: while they stay, so does the age
};
