#pragma once
#include "annotations/ListaAverbacoes.h"
#include "core/records/clsJanelaRegistro.h"
#include "core/records/ligacao.h"
#include "fees_seals/ListaSelos.h"
#include "marriage/NotaDaCelebracao.h"
#include "marriage/casamento.h"

struct PedidoImpresso;

/// An old marriage, with the few data that the second copy of its certificate needs. Of a process it shows and alters the same
/// few, and leaves the others alone.
class frmSegundaViaCasamento : public clsJanelaRegistro {
public:
    frmSegundaViaCasamento();

    using clsJanela::carrega;
    bool carrega(qint64 id); ///< false: there is no such marriage
    bool digitadoPorGravar() const override { return digitou({txtTextoAvb}); }

    qint64 id() const { return m_gravado.id; } ///< 0: not stored yet
    Casamento atual() const;                   ///< the stored rows, and over them all that stands on the screen
    PedidoImpresso paraImprimir();             ///< for the direct prints of marriage/papers/impressos.h

    CONTROLES(QGroupBox, fraDadosRegistro, fraDados, Frame1, Frame3)
    CONTROLES(ctlTexto, txtCdRegistro, txtNuLivro, txtNuFolha, txtID, txtNumeroMatricula, txtDigito1, txtDigito2, txtNuSelo,
              txtNoRegime, txtJuizDePaz, txtRequerente)
    CONTROLES(ctlData, txtDtCasamento, mskDtInscricao, txtDtEdital, txtDtNasNoivo, txtDtNasNoiva)
    CONTROLES(ctlCombo, cmbTipoCasamento)
    CONTROLES(QLabel, lblRegistroCancelado, lblRequerente, Label70)
    CONTROLES(QTabWidget, SSTab1)
    CONTROLES(ctlTexto, txtNoNoivo, txtProfissNoivo, txtNacNoivo, txtEnderNoivo, txtCidadeResNoivo, txtEstadoResNoivo,
              txtNaturalNoivo, txtUfNaturalNoivo, txtPaiNoivo, txtMaeNoivo, txtNomeAdotadoNoivo)
    CONTROLES(ctlTexto, txtNoNoiva, txtProfissNoiva, txtNacNoiva, txtEnderNoiva, txtCidadeResNoiva, txtEstadoResNoiva,
              txtNaturalNoiva, txtUfNaturalNoiva, txtPaiNoiva, txtMaeNoiva, txtNomeAdotado)
    CONTROLES(ctlTextoLongo, txtQualifTestemunhas, txtObs, txtTextoAvb)
    CONTROLES(ctlLista, lstSelo, lstTipoAvb)
    CONTROLES(QPushButton, cmdCriaNovaAVB, cmdRegistraAto, cmdImprimeModelos, cmdImprimir, cmdExcluir, cmdGravar, cmdRetornar)

    ListaSelos selos;
    ListaAverbacoes averbacoes;

private:
    struct Contraente {
        ctlTexto *nome;
        ctlData *nascimento;
        ctlTexto *profissao, *nacionalidade, *endereco, *cidade, *uf, *natural, *ufNatural, *pai, *mae, *nomeAdotado;
    };
    static constexpr int letrasDasTestemunhas = 350;

    // frmSegundaViaCasamento.cpp: the rules of the fields, and printing
    void aoAtivar() override;
    bool focusNextPrevChild(bool adiante) override;
    void ligaCampos();
    void ajustaBotoes();
    bool podeAlterar() const;
    bool mudou(const QWidget *campo) const override; ///< in a new record: always
    void ConfereTermo();
    void AvisaJaCadastrado();
    void ImprimeModelos();

    // frmSegundaViaCasamento_tela.cpp
    void monta();
    void montaRegistro();
    QLayout *montaContraente(const Contraente &c);
    void ajustaAoCartorio();

    // frmSegundaViaCasamento_grava.cpp
    Tabelas campos() const;
    Casamento digitado() const; ///< only the columns that have a control
    void mostraGravado(const Casamento &gravado);
    bool Valida();
    void Grava();
    void Exclui();

    const Contraente m_noivo{txtNoNoivo,        txtDtNasNoivo,     txtProfissNoivo,   txtNacNoivo,
                             txtEnderNoivo,     txtCidadeResNoivo, txtEstadoResNoivo, txtNaturalNoivo,
                             txtUfNaturalNoivo, txtPaiNoivo,       txtMaeNoivo,       txtNomeAdotadoNoivo};
    const Contraente m_noiva{txtNoNoiva,        txtDtNasNoiva,   txtProfissNoiva,   txtNacNoiva, txtEnderNoiva, txtCidadeResNoiva,
                             txtEstadoResNoiva, txtNaturalNoiva, txtUfNaturalNoiva, txtPaiNoiva, txtMaeNoiva,   txtNomeAdotado};
    Casamento m_gravado;
    TabelasRegistro m_antes; ///< what the controls gave right after m_gravado was shown
    NotaDaCelebracao m_nota{txtObs, mskDtInscricao};
    QString m_avisado; ///< the term and date of which the clerk knows that they are taken
};
