#pragma once
#include "book_e/blocos.h"

/// What emancipation, interdiction and absence share: the person, her parents, another office, the court order and remarks.
class clsJanelaAtoJudicial : public clsJanelaLivroE {
public:
    CONTROLES(QTabWidget, tabDados)
    CONTROLES(ctlTexto, txtNoPessoa, txtIdadePessoa, txtNaturalPessoa, txtEstadoPessoa, txtProfissPessoa, txtEnderPessoa,
              txtBairroPessoa, txtCidadeResPessoa, txtEstadoResPessoa)
    CONTROLES(ctlCombo, cmbSexo, cmbEstCivilPessoa)
    CONTROLES(ctlTexto, txtPai, txtNoProfissPai, txtNacionalPai, txtEnderPai, txtCidadeResPai, txtUfCidadeResPai)
    CONTROLES(ctlTexto, txtMae, txtNoProfissMae, txtNacionalMae, txtEnderMae, txtCidadeResMae, txtUfCidadeResMae)
    CONTROLES(ctlMascara, txtNumCPF, txtNumCPFPai, txtNumCPFMae)
    CONTROLES(ctlTexto, txtTermoNotas, txtLivroNotas, txtFolhaNotas, txtCodCartorioNotas, txtNomeCartNotas, txtEnderCartorioNotas,
              txtCidadeCartorioNotas, txtUFCartorioNotas)
    CONTROLES(ctlTexto, txtNomeJuiz, txtNomePromotor, txtNumeroAutos)
    CONTROLES(ctlData, mskDtNascimento, mskDtRegNotas, mskDataMandado)
    CONTROLES(ctlTextoLongo, txtObs)
    CONTROLES(QPushButton, cmdPesquisaPessoa, cmdPesquisaPai, cmdPesquisaMae, cmdCartorioNotas)

protected:
    using clsJanelaLivroE::clsJanelaLivroE;

    /// The codes by which the searches know the window: "E" and "EMA" give "ENAS", "EMAPAI" and "EMAMAE".
    void ligaPessoas(const QString &daPessoa, const QString &dosPais, ctlTexto *nacionalidade = nullptr);
    virtual void poePessoa(const CamposPessoa &campos, const Pessoa &achada); ///< whom a search has found, with her parents
    QLayout *telaPessoa(const QString &rotulo, ctlTexto *nacionalidade = nullptr) const; ///< the state of residence comes last
    QLayout *telaMandado(const QString &autos) const;                                    ///< the prosecutor comes last
    BlocoCartorio notas(ctlTexto *caixaPostal) const;
    CamposLivroE camposComuns(Forma idade) const; ///< without the other office, whose columns differ
    QList<SaidaDeData> datasComuns(const QString &notasInvalida) const;

    const BlocoGenitor pai{BlocoGenitor::Pai, txtPai,       txtNoProfissPai, txtNacionalPai, txtEnderPai, txtCidadeResPai,
                           txtUfCidadeResPai, txtNumCPFPai, cmdPesquisaPai};
    const BlocoGenitor mae{BlocoGenitor::Mae, txtMae,       txtNoProfissMae, txtNacionalMae, txtEnderMae, txtCidadeResMae,
                           txtUfCidadeResMae, txtNumCPFMae, cmdPesquisaMae};
};
