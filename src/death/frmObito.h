#pragma once
#include "death/clsJanelaObito.h"

namespace Comunicacao {
enum class Para;
}
struct CamposAssento;

/// The term of a death or stillbirth: typed, stored, altered.
class frmObito : public clsJanelaObito {
public:
    frmObito();
    /// The letters to other offices, or the list for our own books under the words of its selection; they need no window.
    static void AvisoExOficioMG(const clsRegistros &obitos, Comunicacao::Para para, const QString &selecao);

    CONTROLES(ctlCombo, cmbFrenteVerso)
    CONTROLES(ctlTexto, txtPosicao)
    CONTROLES(QLabel, lblTipo) ///< hidden: "0" a death, "1" a stillbirth
    CONTROLES(QTabWidget, ssAbas)

    // The deceased and her documents
    CONTROLES(QGroupBox, fraPessoa)
    CONTROLES(QCheckBox, chkDesconhecido)
    CONTROLES(ctlTexto, txtNacPessoa, txtNoPais, txtCdMunipIBGE, txtDistritoEnderPessoa)
    CONTROLES(ctlCombo, cmbGestacao, cmbGemeo, cmbOrgaoEmissor)
    CONTROLES(ctlMascara, txtNumCPF)
    CONTROLES(ctlTexto, txtNuIdentidade, txtUfIdentidade, txtNuCtps, txtSerieCtps, txtUfCtps, txtNuPis, txtNuReservista,
              txtNuBeneficio1, txtNuBeneficio2, txtNuBeneficio3, txtOutroDocumento, txtNuTitulo, txtZonaTitulo, txtSecaoTitulo,
              txtCidadeTitulo, txtUfTitulo)

    // The death
    CONTROLES(ctlCombo, cmbEncMorto, cmbTipoLocalFalecimento, cmbFonteInformacao, cmbCremado, cmbTipoCausaMorte)
    CONTROLES(ctlTexto, txtUFSepu, txtMedicoCre, txtCrmMedicoCre, txtTeste1, txtDocTeste1, txtTeste2, txtDocTeste2)

    // What she leaves
    CONTROLES(QGroupBox, Frame5)
    CONTROLES(ctlCombo, cmbTestamento, cmbEleitor, cmbFilhos, cmbBens)
    CONTROLES(ctlTexto, txtCidadeBens)

    // Father and mother
    CONTROLES(QCheckBox, chkFaPai, chkFaMae)
    CONTROLES(ctlCombo, cmbEstCivilPai, cmbEstCivilMae)
    CONTROLES(ctlData, mskDtNasciPai, mskDtNasciMae)
    CONTROLES(ctlTexto, txtIdadePai, txtNoProfissPai, txtNaturalPai, txtEstNaturalPai, txtEnderPai, txtCidadeEnderPai,
              txtEstadoEnderPai)
    CONTROLES(ctlTexto, txtIdadeMae, txtNoProfissMae, txtNaturalMae, txtEstNaturalMae, txtEnderMae, txtCidadeEnderMae,
              txtEstadoEnderMae)

    // The declarant, and who assists or represents the declarant
    CONTROLES(QPushButton, cmdPesquisaDeclarante)
    CONTROLES(ctlData, mskDtNasciDeclara)
    CONTROLES(ctlTexto, txtDocDeclarante, txtProfissDeclarante, txtIdadeDeclara, txtEnderDeclarante, txtNacDeclarante)
    CONTROLES(ctlCombo, cmbTipoDeclara, cmbAutorizacao, cmbDeclEmanc, cmbProcuracao)
    CONTROLES(ctlTexto, txtRespDeclara, txtDocRespDeclara, txtAutorizador, txtNuDocEmancDeclara, txtNoProcurador,
              txtDocProcurador)

    // Her birth and her marriage, and the offices that hold them
    CONTROLES(ctlTexto, txtNuRegNA, txtNuLivroNA, txtNuPagNA, txtCodCartorioNA, txtCartorioNA, txtCaixaPostal1)
    CONTROLES(ctlTexto, txtNuRegCa, txtNuLivroCa, txtNuPagCA, txtCodCartorioCA, txtCartorioCA, txtCaixaPostal2)
    CONTROLES(ctlData, mskDtRegNa, mskDtRegCa)
    CONTROLES(ctlTextoLongo, txtEnderCartorioNA, txtEnderCartorioCA)
    CONTROLES(ctlCombo, cmbUfNacionalNA, cmbCartNacionalNA, cmbUfNacionalCA, cmbCartNacionalCA)
    CONTROLES(QPushButton, cmdPesquisaCartNA, cmdPesquisaCartCA, cmdAtualizaCRCNA, cmdAtualizaCRCCA)

    CONTROLES(QPushButton, cmdImprimeModelos, cmdImprimeLivro, cmdAvisoOficio)

    void prepara(AcaoRegistro acao) override;

private:
    enum { abaPessoa, abaFalecimento, abaPais, abaDeclarante, abaObservacoes, abaComunicacoes, abaAverbacoes };

    /// The block of the father, and that of the mother.
    struct Genitor {
        ctlTexto *nome;
        QCheckBox *falecido;
        ctlCombo *estadoCivil;
        ctlData *nascimento;
        ctlTexto *idade, *profissao, *natural, *ufNatural, *endereco, *cidade, *uf;
    };
    const Genitor pai{txtPai,        chkFaPai,         cmbEstCivilPai, mskDtNasciPai,     txtIdadePai,      txtNoProfissPai,
                      txtNaturalPai, txtEstNaturalPai, txtEnderPai,    txtCidadeEnderPai, txtEstadoEnderPai};
    const Genitor mae{txtMae,        chkFaMae,         cmbEstCivilMae, mskDtNasciMae,     txtIdadeMae,      txtNoProfissMae,
                      txtNaturalMae, txtEstNaturalMae, txtEnderMae,    txtCidadeEnderMae, txtEstadoEnderMae};

    /// The block of an earlier record.
    struct Anterior {
        ctlTexto *termo, *livro, *folha;
        ctlData *data;
        ctlTexto *codigo, *nome, *caixaPostal;
        ctlTextoLongo *endereco;
        QPushButton *pesquisa;
        ctlCombo *uf, *nacional; ///< a state, and its offices in the national list
        const char *colunaNacional;
        QPushButton *atualiza;
    };
    const Anterior nascimento{txtNuRegNA,        txtNuLivroNA,          txtNuPagNA,         mskDtRegNa,        txtCodCartorioNA,
                              txtCartorioNA,     txtCaixaPostal1,       txtEnderCartorioNA, cmdPesquisaCartNA, cmbUfNacionalNA,
                              cmbCartNacionalNA, "cd_cart_intranet_na", cmdAtualizaCRCNA};
    const Anterior casamento{txtNuRegCa,        txtNuLivroCa,          txtNuPagCA,         mskDtRegCa,        txtCodCartorioCA,
                             txtCartorioCA,     txtCaixaPostal2,       txtEnderCartorioCA, cmdPesquisaCartCA, cmbUfNacionalCA,
                             cmbCartNacionalCA, "cd_cart_intranet_ca", cmdAtualizaCRCCA};

    // Modes and buttons
    bool numerada() const; ///< the counters and the calendar give place and date
    void AjustaForm();     ///< hides the print buttons that this office does not use
    void digitaliza();     ///< what cmdAvisoOficio does, despite its name
    void ConfigTelaParaNatimorto();
    void ajustaBotoes() override;
    bool podeGravar() const override;
    bool focusNextPrevChild(bool adiante) override;

    // Storing
    bool Valida() override;
    bool confirmado() override;
    bool grava(Obito &obito, const TabelasRegistro &antes) override;
    void incluido(AcaoRegistro acao) override;

    // Printing
    bool foiSalvo() const; ///< else the clerk is told
    void imprimeCertidao();
    void imprimeLivro();

    // Columns
    Tabelas campos() const;
    void preencheListas();
    TabelasRegistro digitado() const override;
    void mostra(const Obito &obito) override;
    bool digitadoPorGravar() const override { return digitou({txtTextoAvb, nascimento.uf, casamento.uf}); }

    // Layout
    void monta();
    QLayout *montaPessoa();
    QLayout *montaFalecimento();
    QLayout *montaDeclarante();
    QLayout *montaObservacoes();
    static QWidget *montaGenitor(const Genitor &g, const char *titulo, const char *falecido);
    static QWidget *montaAnterior(const Anterior &a, const char *titulo);

    // What the people's fields do
    void ligaFalecido();
    void ligaDeclarante();
    void ligaGenitor(const Genitor &g);
    void ligaIdade(ctlData *data, ctlTexto *idade);
    void abreConforme(ctlCombo *lista, const QList<QWidget *> &campos); ///< the fields are closed while the list says "Não"
    void aoEscolherSexo() override;
    void propoeNacionalidade();
    void procuraMunicipio();
    void mostraMunicipio();
    void pesquisaDeclarante();
    CamposPessoa camposDoFalecido() const override;
    void recebe(const Pessoa &falecido) override;

    // Earlier records
    void ligaAnterior(const Anterior &a);
    static CamposAssento camposDoAssento(const Anterior &a);
    static bool mostraCartorio(const Anterior &a); ///< that of the typed code; false: the address book lacks it
    static void mostraNacional(const Anterior &a, int numero);
    void pesquisaCartorio(const Anterior &a);

    QString m_naturalProcurada; ///< the birthplace to which state and municipality code belong
};
