#pragma once
#include "birth/clsJanelaNascimento.h"
#include "core/printing/redacao.h"

struct CamposPessoa;

/// A birth term: typed, stored, altered.
class frmNascimento : public clsJanelaNascimento {
public:
    frmNascimento();

    // The term's place in the book
    CONTROLES(ctlTexto, txtPosicao)
    CONTROLES(QLabel, lblLado, lblFrenteVerso, lblGemeos, lblNuGemeos)

    // The child
    CONTROLES(QGroupBox, fraRegistrando)
    CONTROLES(ctlTexto, txtNoLocal, txtNoCidade, txtNoEstado, txtNoDistrito, txtDN, txtPeso, txtNuOrdFili)
    CONTROLES(ctlMascara, txtNumCPF)
    CONTROLES(ctlCombo, cmbCor, cmbTipoLocal, cmbParto)
    CONTROLES(QLabel, lblCor, lblPeso, lblNuOrdFili)
    CONTROLES(QCheckBox, chkDNVInexistente)
    CONTROLES(QPushButton, Command1)

    CONTROLES(QTabWidget, ssAbas, SSTab1)

    // Mother and father
    CONTROLES(QGroupBox, Frame3, fraPais)
    CONTROLES(ctlTexto, txtNoMae, txtNuIdadeMae, txtNoProfissMae, txtNacMae, txtTelefoneMae, txtNoNaturalMae, txtEstMae, txtCep,
              txtDistritoNatMae, txtEnderMae, txtCidadeResMae, txtUFResMae, txtDistritoEnderMae, txtUfDistritoEnderMae,
              txtIdenMae)
    CONTROLES(ctlTexto, txtNoPai, txtNuIdadePai, txtNoProfissPai, txtNacPai, txtNoNaturalPai, txtEstPai, txtDistritoNatPai,
              txtEnderPai, txtCidadeResPai, txtUFResPai, txtDistritoEnderPai, txtIdenPai)
    CONTROLES(ctlData, mskDtNasciMae, mskDtNasciPai)
    CONTROLES(QCheckBox, chkFaleMae, chkFalePai)
    CONTROLES(ctlCombo, cmbTipoDocMae, cmbTipoDocPai, cmbEstCivilMae, cmbEstCivilPai, cmbGrauMae, cmbGrauPai, cmbPaisCasados)
    CONTROLES(QPushButton, cmdPesquisaNaCaMae, cmdPesquisaNaCaPai, cmdPesquisaCasamentoPais)
    CONTROLES(ctlTexto, txtSupostoPai, txtDocCasa, txtCidadeUFCasPais)

    // Grandparents, and who declares
    CONTROLES(ctlTexto, txtNoPaiPai, txtNoMaePai, txtNoPaiMae, txtNoMaeMae)
    CONTROLES(QGroupBox, Frame1, Frame2)
    CONTROLES(QCheckBox, chkFaPaiPai, chkFaMaePai, chkFaPaiMae, chkFaMaeMae)

    // Declarant, and who assists or represents the declarant
    CONTROLES(ctlCombo, cmbPessoa, cmbTipoDeclara, cmbAdocao)
    CONTROLES(QLabel, Label42, lblDocMae, lblDocEmancipa)
    CONTROLES(ctlTexto, txtNomeDeclara, txtIdadeDeclara, txtDocDeclara, txtProfissDeclara, txtDocEmancipacao, txtResidDeclara,
              txtCidadeResiDeclara, txtUfResiDeclara, txtNacionalidadeDeclara, txtDocMae)
    CONTROLES(ctlData, mskDtNasciDeclara)
    CONTROLES(QGroupBox, frameAutorizador)
    CONTROLES(ctlTexto, txtNome2, txtDocto2, txtprofisao2, txtNacionalidade2, txtEndereco2, txtCidade2, txtEstado2)

    // Witnesses
    CONTROLES(QGroupBox, fraPrimeira, fraSegunda)
    CONTROLES(QLabel, lblDispensaTestemunhas)
    CONTROLES(ctlTexto, txtTestemunha1, txtIdadeTest1, txtProfissTest1, txtDocTest1, txtEnderTest1, txtNacionalidadeTest1)
    CONTROLES(ctlTexto, txtTestemunha2, txtIdadeTest2, txtProfissTest2, txtDocTest2, txtEnderTest2, txtNacionalidadeTest2)
    CONTROLES(ctlData, mskDtTest1, mskDtTest2)
    CONTROLES(ctlCombo, cmbEstCivilTest1, cmbEstCivilTest2, cmbSexoTest1, cmbSexoTest2)

    // Annotations
    CONTROLES(ctlTextoLongo, txtAnoAve)

    CONTROLES(QPushButton, cmdConfirma, cmdCertidao, cmdImprimeLivro, cmdRetorna, cmdImprimeModelos, cmdCorretor, cmdDigitalizar)

    void prepara(AcaoRegistro acao) override;
    using clsJanela::carrega;
    bool carrega(qint64 id); ///< a stored birth, to be altered; false: there is none
    /// Whether the field differs from what was loaded. Rules fill other fields only from one that the clerk has changed.
    bool mudou(const QWidget *campo) const override;
    bool digitadoPorGravar() const override;

    Valores valoresImpressos(); ///< of the term as it stands on the screen
    void ImprimeLivroZelbra();  ///< the book page on one office's printed form; no command starts it

private:
    // Places in the tab strips and lists. The lists' places are what the database keeps; preencheListas() has their texts.
    enum { abaPais, abaAdicionais, abaTestemunhas, abaAverbacoes };
    enum { abaDeclarante, abaSegundaPessoa };
    enum class TipoLocal { Outros, Hospital, OutroDeSaude, Domicilio, ViaPublica, Ignorado };
    using Declarante = Na::Declarante;
    enum class Declaracao {
        Nenhuma = -1,
        SemRestricao,
        AssistidaPeloPai,
        AssistidaPelaMae,
        AssistidaPeloTutor,
        AutorizadaPeloJuiz,
        PorProcuracao,
        Emancipado,
        MaePresente,
        MaeAusente,
        MaeAusenteComDocumento,
        Mandado,
        Analfabeto
    };
    Declarante declarante() const { return Declarante(cmbPessoa->indice()); }
    Declaracao declaracao() const { return Declaracao(cmbTipoDeclara->indice()); }

    void aoCarregar() override;

    void abreLugar(bool comLado); ///< the clerk types it for a special term, and may correct a stored one
    void abreTestemunhas();
    void ajustaBotoes() override;
    void Retorna();
    bool alterado() const;           ///< she has changed something of the stored term
    void ProximaCrianca(bool gemeo); ///< empties the window for another child of the same parents
    QString VerGemeos();             ///< the next twin's name
    void mostraContaDeGemeos();

    bool Valida();     ///< false after the clerk has read all that is missing
    bool confirmado(); ///< asks the clerk whether to store it
    bool grava();
    void gravado(const Nascimento &n); ///< what it shows stands in the database now
    TabelasRegistro digitado() const;
    void confereOrtografia();
    void digitaliza();
    void ofereceImpressao();

    enum class Impresso { Certidao, Livro };
    void imprimeSemModelo(Impresso qual);
    bool ImprimeNascimento(Impresso qual);     ///< on blank sheets; false: nothing came out
    void mostraRelatorio(Impresso qual) const; ///< of the stored birth
    void anotaImpressao(Impresso qual) const;
    bool termoCompleto() const; ///< false after the clerk was told what a print lacks

    Tabelas campos();
    void preencheListas();
    void montaRegistro();
    void montaRegistrando();
    QLayout *montaPais();
    QLayout *montaAdicionais();
    QLayout *montaTestemunhas();
    QLayout *montaAverbacoes();
    QLayout *montaBotoes();
    void ordenaAvos();

    void ligaPesquisas(); ///< parents are taken from the office's books
    CamposPessoa camposDaMae() const;
    CamposPessoa camposDoPai() const;
    void pesquisaGenitor(const QString &quem, const CamposPessoa &campos);
    void pesquisaPais(Banco livro); ///< fills father and mother from one birth or marriage

    void ligaCrianca();
    void ligaPessoas(); ///< what the fields of parents, grandparents, declarant and witnesses do
    void ligaListas();
    void ligaPais();
    void ligaPaiComoAMae(); ///< offers her birthplace and address for him
    void ligaPaisCasados();
    void ligaDeclarante();
    void ligaTipoDeDeclaracao();
    struct IdadeDoGenitor {
        ctlData *data;
        ctlTexto *idade;
        QString doParto; ///< an age that follows the child's birth date, for as long as it stands in the box

        QString em(const QDate &dia) const; ///< as old was the parent on that day; "" when a date is missing
    };
    void calculaIdadeNoParto(const IdadeDoGenitor &genitor);
    void deixaNascimentoDaMae();
    void anotaIdadesDoParto();  ///< before the child's birth date changes: the parents' ages that fit it
    void acertaIdadesDoParto(); ///< after that: gives them anew
    enum class Idade { Substitui, SoSeVazia };
    /// When a changed birth date is left: writes the age as of today.
    void calculaIdade(ctlData *data, ctlTexto *idade, Idade como = Idade::Substitui);
    bool declaranteFalecido() const;
    QList<QWidget *> camposDoDeclarante() const; ///< the name first
    /// What the window knows of such a declarant, in the same order: of a grandparent only the name, of others nothing.
    QStringList dadosDe(Declarante quem) const;
    void CopiaDeclarante();    ///< from the fields of the chosen person
    void anotaCopias();        ///< the declarant's fields hold what the program has written
    void reconheceCopias();    ///< the same for a stored term, which does not tell what was typed
    void completaDeclarante(); ///< before the store: fields that nobody typed into follow the chosen person
    void ConfereDeclaracao();
    /// From the last field of a page to the next page; the annotations are opened by choice.
    bool focusNextPrevChild(bool adiante) override;

    std::array<IdadeDoGenitor, 2> m_idadesDosPais{{{mskDtNasciMae, txtNuIdadeMae, {}}, {mskDtNasciPai, txtNuIdadePai, {}}}};
    QString m_idadeDeclarada;                     ///< the mother's, which does not fit her birth date and stays all the same
    QDate m_nascimentoDaMae;                      ///< as it stood when the clerk came to its box
    bool PerguntaNaturalidade = true;             ///< until the clerk picks the father's birthplace from the list
    Declarante m_declarante = Declarante::Nenhum; ///< whose data the declarant's fields have taken
    QStringList m_dadosCopiados;                  ///< those data; empty while only presets stand there
    QHash<QWidget *, QString> m_copias;           ///< the declarant's fields as the program has filled them
    int m_gemeosAnteriores = 0;                   ///< stored in this window before the child on the screen
    bool m_carregado = false;                     ///< the child came from the database: its co-twins have their terms already
};
