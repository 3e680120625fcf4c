#pragma once
#include "book_e/clsJanelaTranscricao.h"

/// What the transcriptions of a birth and of a death share: one person, her parents, the notified office and the court order.
class clsJanelaTranscricaoPessoa : public clsJanelaTranscricao {
public:
    CONTROLES(QTabWidget, tabDados)
    CONTROLES(ctlTexto, txtNoPessoa, txtIdadePessoa, txtProfissPessoa, txtCidadeResPessoa, txtEstadoResPessoa)
    CONTROLES(ctlCombo, cmbSexo, cmbEstCivilPessoa)
    CONTROLES(ctlTexto, txtPai, txtNoProfissPai, txtNacionalPai, txtEnderPai, txtCidadeResPai, txtUfCidadeResPai)
    CONTROLES(ctlTexto, txtMae, txtNoProfissMae, txtNacionalMae, txtEnderMae, txtCidadeResMae, txtUfCidadeResMae)
    CONTROLES(ctlTexto, txtTermoNotas, txtLivroNotas, txtFolhaNotas, txtCodCartorioNotas, txtNomeCartNotas, txtEnderCartorioNotas,
              txtCidadeCartorioNotas, txtUFCartorioNotas, txtCaixaPostal2)
    CONTROLES(ctlTexto, txtNomeJuiz, txtNomePromotor, txtNumeroAutos, txtTradutor, txtDadosConsulado)
    CONTROLES(ctlData, mskDtRegNotas, mskDataMandado)
    CONTROLES(QPushButton, cmdPesquisaPessoa, cmdPesquisaPai, cmdPesquisaMae, cmdCartorioNotas)

protected:
    explicit clsJanelaTranscricaoPessoa(TipoLivroE tipo);

    virtual CamposPessoa genitor(const BlocoGenitor &bloco) const; ///< where the searches write a parent
    void ligaPais(const QString &codigo);                          ///< "TN" gives the searches "TNPAI" and "TNMAE"
    QLayout *telaMandado() const;                                  ///< from the judge to the consulate
    CamposLivroE camposComuns() const;                             ///< the parents; of the office all but its columns
    QList<SaidaDeData> datasComuns() const;

    BlocoGenitor pai{BlocoGenitor::Pai, txtPai,  txtNoProfissPai, txtNacionalPai, txtEnderPai, txtCidadeResPai,
                     txtUfCidadeResPai, nullptr, cmdPesquisaPai};
    BlocoGenitor mae{BlocoGenitor::Mae, txtMae,  txtNoProfissMae, txtNacionalMae, txtEnderMae, txtCidadeResMae,
                     txtUfCidadeResMae, nullptr, cmdPesquisaMae};
    const BlocoCartorio comunicado{txtTermoNotas,          txtLivroNotas,      txtFolhaNotas,    mskDtRegNotas,
                                   txtCodCartorioNotas,    cmdCartorioNotas,   txtNomeCartNotas, txtEnderCartorioNotas,
                                   txtCidadeCartorioNotas, txtUFCartorioNotas, txtCaixaPostal2};
};
