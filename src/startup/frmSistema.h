#pragma once
#include "platform/clsBaseRc.h"
#include "platform/clsJanela.h"

/// The box of a counter: it takes digits only.
struct Contador : ctlTexto {
    explicit Contador(QWidget *dono) : ctlTexto(dono)
    {
        setMaxLength(7);
        soDigitos();
    }
};

/// The office's data, its options and the counters of its books. What is stored here counts from the next login.
class frmSistema : public clsJanela {
public:
    frmSistema();
    CONTROLES(QTabWidget, ssAbas, ssAbasCa, ssAbasOb)
    CONTROLES(QPushButton, cmdRetorna, cmdAltera, cmdConfirma, cmdConfigSelo)

    CONTROLES(ctlCombo, cmbTipoCart)
    CONTROLES(QLabel, lblSemPontos)
    CONTROLES(ctlTexto, mskCGC, txtcodigoServentia, txtCdCorregedoria, txtNoCartorio, txtComplNome, txtNoTitular, txtNoSubs,
              txtEnder, txtBairro, txtCep, txtCidade, txtEstado, txtDistrito, txtNoComarca, txtJuiz, txtJuizSub, txtNuTelefone,
              txtNuFax, txtCodMunipMG, txtCodMunipES, txtCodServentia, txtCaixaPostal, txtVersaoBanco)

    CONTROLES(Contador, txtCaixaAvb, txtPosiCaixaAvb, txtLimiteCaixaAvb)
    CONTROLES(ctlCombo, cmbEditorPadrao, cmbObriga, cmbSelagemSimNao)
    CONTROLES(ctlTexto, txtCaminhoEXEeditor, txtCaminhoEditor, txtPessoaAutorizada, txtCdZonaEleitoral, txtNoZonaEleitoral)
    CONTROLES(QCheckBox, chkForcaLetra, chkNotas, chkTelaDicaDoDia, chkBematech, chkCobrancaISS, ChkReterFARPEN)
    CONTROLES(ctlNumero, txtFUNEPJ, txtISS)

    CONTROLES(Contador, txtNuRegistro, txtNuLivro, txtNuFolha, txtNuFolhas, txtNaPosicao, txtNuRegistrosFolha)
    CONTROLES(ctlCombo, cmbFrenteVerso, cmbTipoImpressNA, cmbTelaSimpli)
    CONTROLES(QCheckBox, chkTestemunha)
    CONTROLES(QGroupBox, fraTestemunha)
    CONTROLES(ctlTextoLongo, txtObsTestemunha)

    CONTROLES(Contador, txtNuProcesso, txtMenor)
    CONTROLES(QCheckBox, chkReservaSelo)
    CONTROLES(Contador, txtNuRegCa, txtNuLivroCa, txtNuFolhaCa, txtFolhasLivroCA, txtPosicaoCA, txtRegFolhasCA)
    CONTROLES(Contador, nuRegCR, nuLivroCR, nuFolhaCR, nuFolhasCR, txtPosicaoCR, txtRegistrosFolhaCR)
    CONTROLES(Contador, txtNuEdital, txtNuLivroEdital, txtFolhaEdital, txtFolhasEdital, txtPosicaoLivroD, txtRegistrosFolhaLivroD)
    CONTROLES(ctlCombo, cmbFrenteVerso_CA, cmbTipoImpressCA, cmbFrenteVersoCR, cmbTipoImpressCR, cmbFrenteVersoLivroD,
              cmbTipoImpressEdital)

    CONTROLES(Contador, txtNuRegOB, txtNuLivroOB, txtNuFolhaOB, txtNuFolhasOB, txtObPosicao, txtNuRegistrosFolhaOB)
    CONTROLES(Contador, txtNuRegNat, txtNuLivroNAT, txtNuFolhaNAT, txtNuFolhasNAT, txtNatPosicao, txtNuRegistrosFolhaNAT)
    CONTROLES(ctlCombo, cmbLadoOB, cmbTipoImpressOB, cmbLadoNAT, cmbTipoImpressNat)
    CONTROLES(ctlTexto, txtCdGerenciaExecutiva, txtCartSISOBI)

    QString Valida() const; ///< what is wrong with the counters, the office's name and the models' folder, a line each

protected:
    void aoCarregar() override;
    void aoDescarregar(bool &cancela) override;

private:
    enum Aba { AbaNascimento, AbaCasamento, AbaObito, AbaLivroE, AbaDefinicoes, AbaSelos };
    struct Campo {
        const char *coluna;
        QWidget *controle;
        int maximo = 0;     ///< longest text; 0: the control's own limit
        int brancos = 0;    ///< that the column keeps behind its text
        QVariant lido{};    ///< what the control gave before the clerk touched it
        bool lugar = false; ///< one of the five that say together where a book's next term goes
    };
    /// Columns of one table, whose only row holds them.
    struct Grupo {
        const char *tabela;
        QList<Campo> campos;
        clsRegistros linha{}; ///< as it was read
    };
    enum { LivroA, LivroB, LivroBAux, LivroD, LivroC, LivroCAux }; ///< the first groups, whose columns stand in this order:
    enum { Termo, Livro, Folha, Lado, Impressao, FolhasLivro, Posicao, RegistrosFolha };

    QList<Grupo> contadores() const;
    Grupo cartorio() const;
    QWidget *montaCartorio();
    QLayout *montaDefinicoes();
    QLayout *montaSelos();
    QLayout *montaLivro(int livro, const QStringList &rotulos = {"Número do Termo", "Número do Livro", "Número da Folha"});
    QLayout *montaNascimento();
    QLayout *montaCasamento();
    QLayout *montaObito();

    bool le(); ///< shows what is stored, and keeps the clerk's own changes; false: a row is missing
    void edita(bool sim);
    void procuraEditor();
    void confereDocumento();
    void recusa(const QString &motivo, QWidget *controle);
    bool repeteTermo() const; ///< a changed counter would give a term of its book once more, and the clerk says no to that
    void confirma();
    bool grava(QWidget *&ultrapassado); ///< names the first changed field that another workstation has changed, too
    static QVariant valor(const Grupo &grupo, const Campo &campo); ///< of the control, for the database
    static bool mudou(const Grupo &grupo, const Campo &campo) { return valor(grupo, campo) != campo.lido; }

    QList<Grupo> m_grupos = contadores() << cartorio();
};
