#pragma once
#include "annotations/ListaAverbacoes.h"
#include "core/records/clsJanelaRegistro.h"
#include "core/records/ligacao.h"
#include "fees_seals/ListaSelos.h"
#include "marriage/NotaDaCelebracao.h"
#include "marriage/casamento.h"

namespace Comunicacao {
enum class Conjuges;
}
class clsComunicacao;
class frmPactoNupcial;
class frmTestemunhasDoProcesso;
struct CamposPessoa;
struct PedidoImpresso;

/// A marriage process, from the couple's application to the registered term.
class frmCasamento : public clsJanelaRegistro {
public:
    frmCasamento();

    void prepara(AcaoRegistro acao) override;
    using clsJanela::carrega;
    bool carrega(qint64 id); ///< a stored process, to be altered; false: there is none
    bool digitadoPorGravar() const override;

    qint64 id() const { return m_gravado.id; } ///< 0: not stored yet
    /// The process as it stands on the screen: the stored rows, and over them all that this window and its companions show.
    Casamento atual() const;
    PedidoImpresso paraImprimir(); ///< for the direct prints of marriage/papers/impressos.h
    bool SepBensObrig() const;     ///< the separation of property is compulsory

    // The letters to other offices, through the preview or line by line (no command does that); they need no window.
    static void ImprimeComunicacao_Visualiza(const clsRegistros &casamentos, Comunicacao::Conjuges de, qint64 proprio);
    static void ImprimeComunicacao(const clsRegistros &casamentos, Comunicacao::Conjuges de, qint64 proprio);

    // The process, its term and its banns
    CONTROLES(QGroupBox, fraDadosRegistro)
    CONTROLES(ctlTexto, txtCdRegistro, txtNuLivro, txtNuFolha, txtNuProcesso, txtNuEdital, txtNuLivroEdital, txtNuFolhaEdital,
              txtNuFeitos, txtNuControle, txtNuCaixa, txtCdSequencia, txtNumeroMatricula, txtDigito1, txtDigito2, txtNuSelo)
    CONTROLES(ctlData, txtDtProcesso, txtDtCasamento)
    CONTROLES(ctlMascara, txtHoraCerimonia)
    CONTROLES(ctlCombo, cmbTipoCasamento, txtNoRegime)
    CONTROLES(ctlLista, lstSelo)
    CONTROLES(QLabel, Label46, Label49, lblSemana, lblNuControle, lblRegistroCancelado, lblMatriculaEdital)

    CONTROLES(QTabWidget, ssAbas, SSTab1, SSTab2)

    // The groom
    CONTROLES(ctlTexto, txtNoNoivo, txtNomeAdotadoNoivo, txtIdadeNoivo, txtNoTutorNoivo, txtDocTutorNoivo, txtNoExNoiva,
              txtLocalCerimoniaNoivo, txtJuizCerimoniaNoivo, txtNaturalNoivo, txtUfNaturalNoivo, txtDistritoNaturalNoivo,
              txtPaisNaturalidadeNoivo, txtNacNoivo, txtProfissNoivo, txtDocNoivo, txtDocNoivo2, txtTelNoivo, txtEnderNoivo,
              txtBairroNoivo, txtDistritoNoivo, txtCidadeResNoivo, txtEstadoResNoivo, txtCepNoivo, txtCartHabilitNoivo,
              txtNomeCartHabilitNoivo, txtNoFilhosNoivo, txtProcuradorNoivo)
    CONTROLES(ctlCombo, cmbSexo1, cmbEstCivilNoivo, cmbSupriIdadeNoivo, cmbEmancipado, cmbConsentimentoNoivo,
              cmbSupriConsentimentoNoivo, cmbPossuiBensNoivo, cmbInventarioNoivo, cmbNoivoAnalfabeto)
    CONTROLES(ctlData, txtDtNasNoivo, mskDtNeutraNoivo)

    // The bride
    CONTROLES(ctlTexto, txtNoNoiva, txtNomeAdotado, txtIdadeNoiva, txtNoTutorNoiva, txtDocTutorNoiva, txtNoExNoivo,
              txtLocalCerimoniaNoiva, txtJuizCerimoniaNoiva, txtNaturalNoiva, txtUfNaturalNoiva, txtDistritoNaturalNoiva,
              txtPaisNaturalidadeNoiva, txtNacNoiva, txtProfissNoiva, txtDocNoiva, txtDocNoiva2, txtTelNoiva, txtEnderNoiva,
              txtBairroNoiva, txtDistritoNoiva, txtCidadeResNoiva, txtEstadoResNoiva, txtCepNoiva, txtCartHabilitNoiva,
              txtNomeCartHabilitNoiva, txtNoFilhosNoiva, txtProcuradorNoiva)
    CONTROLES(ctlCombo, cmbSexo2, cmbEstCivilNoiva, cmbSupriIdadeNoiva, cmbEmancipada, cmbConsentimentoNoiva,
              cmbSupriConsentimentoNoiva, cmbPossuiBensNoiva, cmbInventarioNoiva, cmbNoivaAnalfabeta)
    CONTROLES(ctlData, txtDtNasNoiva, mskDtNeutraNoiva)

    CONTROLES(QPushButton, cmdPesquisaNaNoivo, cmdPesquisaNaNoiva)
    CONTROLES_INDICE(QPushButton, 2, cmdComunicacoes)

    // Their parents
    CONTROLES(QGroupBox, fraPaisNoivo, fraPaisNoiva)
    CONTROLES(ctlTexto, txtPaiNoivo, txtIdadePaiNoivo, txtNoProfissPaiNoivo, txtNaturalPaiNoivo, txtEstPaiNoivo, txtEnderPaiNoivo,
              txtCidadeResPaiNoivo, txtUfCidadeResPaiNoivo, txtNacionalPaiNoivo, txtTempoPaiNoivo, txtOndePaiNoivo,
              txtOndeUFPaiNoivo)
    CONTROLES(ctlTexto, txtMaeNoivo, txtIdadeMaeNoivo, txtNoProfissMaeNoivo, txtNaturalMaeNoivo, txtEstMaeNoivo, txtEnderMaeNoivo,
              txtCidadeResMaeNoivo, txtUfCidadeResMaeNoivo, txtNacionalMaeNoivo, txtTempoMaeNoivo, txtOndeMaeNoivo,
              txtOndeUFMaeNoivo)
    CONTROLES(ctlTexto, txtPaiNoiva, txtIdadePaiNoiva, txtNoProfissPaiNoiva, txtNaturalPaiNoiva, txtEstPaiNoiva, txtEnderPaiNoiva,
              txtCidadeResPaiNoiva, txtUfCidadeResPaiNoiva, txtNacionalPaiNoiva, txtTempoPaiNoiva, txtOndePaiNoiva,
              txtOndeUFPaiNoiva)
    CONTROLES(ctlTexto, txtMaeNoiva, txtIdadeMaeNoiva, txtNoProfissMaeNoiva, txtNaturalMaeNoiva, txtEstMaeNoiva, txtEnderMaeNoiva,
              txtCidadeResMaeNoiva, txtUfCidadeResMaeNoiva, txtNacionalMaeNoiva, txtTempoMaeNoiva, txtOndeMaeNoiva,
              txtOndeUFMaeNoiva)
    CONTROLES(ctlCombo, cmbEstCivilPaiNoivo, cmbEstCivilMaeNoivo, cmbEstCivilPaiNoiva, cmbEstCivilMaeNoiva, cmbSituacaoPaiNoivo,
              cmbSituacaoMaeNoivo, cmbSituacaoPaiNoiva, cmbSituacaoMaeNoiva)
    CONTROLES_INDICE(ctlData, 4, mskDtNasciPais)

    // Habilitation, ceremony and witnesses
    CONTROLES(ctlTexto, txtEscrivao, txtJuizDePaz, txtLocalCerimonia, txtCodCivil, txtNoCartorioFora, txtNumeroProcesso,
              txtObsSepBens, txtNoIgreja, txtCidadeIgreja, txtUfIgreja, txtCelebrante, txtRequerente)
    CONTROLES(ctlData, txtDtHabilit, txtDtEdital, mskDtEnvioPromotor, mskDtRetornoPromotor, txtDtDocReligioso,
              mskDtInscrReligioso)
    CONTROLES(ctlMascara, mskHoraInscrReligioso)
    CONTROLES(ctlCombo, cmbTipoLocalCasamento, cmbHabilitFora, cmbVivemJuntos, cmbSepBensObrig)
    CONTROLES(QCheckBox, chkDispProclama)
    CONTROLES(QLabel, lblCartorioFora, lblVivemJuntos, lblTeste1, lblTeste2)
    CONTROLES(ctlTextoLongo, txtQualifTestemunhas)
    CONTROLES(QPushButton, cmdEscrituraPacto, cmdTestProcesso)

    // Annotations
    CONTROLES(ctlTextoLongo, txtObs, txtTextoAvb)
    CONTROLES(ctlLista, lstTipoAvb)

    CONTROLES(QPushButton, cmdConfirma, cmdEfetiva, cmdRegistraAto, cmdImprimeLivro, cmdDocumentos, cmdCertidao, cmdRetorna,
              cmdAgenda, cmdCriaNovaAVB)

    ListaSelos selos;
    ListaAverbacoes averbacoes;

private:
    /// A father or mother. The four are laid out and ruled alike.
    struct Genitor {
        ctlTexto *nome;
        ctlData *nascimento;
        ctlTexto *idade, *profissao;
        ctlCombo *estadoCivil;
        ctlTexto *natural, *ufNatural, *endereco, *cidade, *uf, *nacionalidade;
        ctlCombo *situacao;
        ctlTexto *tempo, *onde, *ondeUf;
        QLabel *lblTempo = nullptr;
    };
    /// The groom or the bride. `ex` is the former spouse.
    struct Contraente {
        bool ele; ///< the groom
        ctlTexto *nome, *nomeAdotado;
        ctlCombo *sexo;
        ctlData *nascimento;
        ctlTexto *idade;
        ctlCombo *estadoCivil, *supriIdade, *emancipado, *consentimento, *supriConsentimento;
        ctlTexto *tutor, *docTutor, *ex, *local, *juiz;
        ctlData *dataNeutra; ///< of the former spouse's death, of the divorce or of the judge's permission to marry
        ctlCombo *bens, *inventario;
        ctlTexto *natural, *ufNatural, *distritoNatural, *paisNatal, *nacionalidade, *profissao, *documento, *documento2,
            *telefone, *endereco, *bairro, *distrito, *cidade, *uf, *cep, *cartorio, *nomeCartorio, *filhos;
        ctlCombo *analfabeto;
        ctlTexto *procurador;
        QPushButton *pesquisa, *comunicacoes;
        QTabWidget *abas;
        QGroupBox *quadroPais;
        Genitor pai, mae;
        QLabel *lblEx = nullptr, *lblJuiz = nullptr, *lblProcurador = nullptr;
        std::shared_ptr<clsComunicacao> assentos{}; ///< the window of the earlier records

        // What this spouse's answers have settled for both.
        bool impoeRegime = false, travaRegime = false; ///< a tutor's imposed regime can still be changed
        bool obrigaSeparacao = false, vivemJuntos = false;
        int faixa = -1;    ///< the age group whose rules have run
        QDate nascidoEm{}; ///< the birth date to which the age belongs

        /// The wording, or the column, that belongs to this spouse.
        const char *texto(const char *dele, const char *dela) const { return ele ? dele : dela; }
        qint64 anos() const { return Functions::Valor(idade->texto()); }
    };
    enum Aba { AbaNoivo, AbaNoiva, AbaAdicionais, AbaAverbacoes };
    enum NaoOuSim { SemEscolha = -1, Nao, Sim };
    static constexpr const char *semTipo = "Selecione o Tipo de Casamento!!";
    static constexpr int letrasDeTextoLongo = 20000; ///< of the remark and the witnesses, in offices that keep long ones

    // frmCasamento.cpp: modes, buttons and the way of the focus
    void aoCarregar() override;
    bool aoTeclar(QKeyEvent *tecla) override;
    bool eventFilter(QObject *controle, QEvent *evento) override;
    bool focusNextPrevChild(bool adiante) override;
    void ligaBotoes();
    void ajustaBotoes();
    void abreLugar(); ///< term, process and banns can be typed
    void Retorna();
    void listaRegimes(const QStringList &antes, const QStringList &depois); ///< the usual ones between these
    QList<QWidget *> paginas() const;                                       ///< the spouses' four, and the additional data
    static void esqueceFoco(const QTabWidget *paginas);
    void mudaAba();
    TipoCasamento tipo() const { return TipoCasamento(cmbTipoCasamento->indice()); }
    bool escolheuOndeIr() const; ///< in an exit rule: she has clicked elsewhere or goes back by Shift+Tab
    void leva(QWidget *campo);   ///< the focus goes there, and no field on the way is checked
    /// Rules for what the clerk does. None of them runs while the program fills the window.
    void aoMudar(ctlCombo *lista, Faz regra);
    void aoChegar(QWidget *campo, Faz regra);
    void aoDeixar(QWidget *campo, Faz regra); ///< not on the way to "Retornar"
    /// The same; false keeps the focus in the field. The store does not ask again: Valida() or confereAoGravar() must.
    void confereAoSair(QWidget *campo, std::function<bool()> regra);
    bool emUso() const override;
    bool mudou(const QWidget *campo) const override; ///< of a process that is not stored yet: always
    static bool vazio(const QWidget *campo) { return textoDe(campo).trimmed().isEmpty(); }
    static bool recusa(const QString &texto); ///< tells the clerk; always false
    static void habilita(std::initializer_list<QWidget *> campos, bool sim);

    // frmCasamento_tela.cpp
    void descreveContraentes();
    void montaRegistro();
    QLayout *montaContraente(Contraente &c);
    QLayout *montaDadosPessoais(Contraente &c);
    QWidget *montaGenitor(const Contraente &c, Genitor &g);
    QLayout *montaAdicionais();
    QLayout *montaAverbacoes();
    QLayout *montaBotoes();

    // frmCasamento_campos.cpp: the columns, and the rules of the fields that belong to neither spouse
    Tabelas campos();
    static Ligacoes colunasDoAto(const Contraente &c);
    static Ligacoes colunasDoComplemento(const Contraente &c);
    static Ligacoes colunasDosPais(const Contraente &c);
    void ligaRegistro();
    void ligaAdicionais();
    void EscolheTipo();
    void habilitaPeloTipo();
    void habilitaCartorioFora();
    void guardaCartorioFora(); ///< once the clerk has chosen another answer
    QString erroNaDataDoCasamento() const;
    bool ConfereRegime();
    void AbrePacto(); ///< by its button
    void liberaRegime();
    void mostraSemana();
    void limitaObservacao(); ///< to what the office stores

    // frmCasamento_noivos.cpp
    void ligaIdentidade(Contraente &c);
    void ligaOrigem(Contraente &c);
    void ligaEstadoCivil(Contraente &c);
    void ligaConsentimento(Contraente &c);
    Contraente &outro(const Contraente &c) { return c.ele ? m_noiva : m_noivo; }
    QString erroNoNascimento(const Contraente &c) const;
    QString erroNaIdade(const Contraente &c) const;
    bool calculaIdade(Contraente &c);       ///< false: the age does not follow
    void refazRegrasDaIdade(Contraente &c); ///< once a corrected age falls into another group
    void EscolheEstadoCivil(Contraente &c);
    void EscondeGrupoCampos(Contraente &c);
    void esqueceSeparacao(Contraente &c);
    void habilitaPeloEstadoCivil(Contraente &c);
    void habilitaPelasRespostas(Contraente &c);                 ///< of a loaded process
    void RegrasDaIdade(Contraente &c, bool outraIdade = false); ///< the age itself was wrong
    void PerguntasDosSetenta(Contraente &c);
    void EscolheConsentimento(Contraente &c);
    void DeixaSuprimentoDeIdade(Contraente &c);
    void DeixaSuprimentoDeConsentimento(Contraente &c);
    static void habilitaInventario(const Contraente &c);
    void impoeRegime(Contraente &c, const QString &regime);
    void travaRegime(Contraente &c, const QString &regime);
    void destravaRegime(Contraente &c, bool devolveEscolha);
    void obrigaSeparacao(Contraente &c);
    void mostraCartorioDoEdital(const Contraente &c);
    void PesquisaContraente(Contraente &c);
    static CamposPessoa camposDe(const Contraente &c);

    // frmCasamento_pais.cpp
    void ligaPais(Contraente &c);
    void ligaGenitor(const Contraente &c, const Genitor &g);
    void habilitaPelaSituacao(const Contraente &c, const Genitor &g);
    static CamposPessoa camposDe(const Genitor &g);

    // frmCasamento_carrega.cpp
    void mostraGravado(const Casamento &gravado); ///< the window shows what the database holds, and alters it from now on
    void mostraColunas();
    void mostraNumeros();
    void abreEditalEmFalta();
    void mostraTestemunhas();
    QList<clsJanelaRegistro *> anexas() const; ///< the small windows of this process

    // frmCasamento_grava.cpp
    Casamento digitado() const; ///< only the columns that have a control
    bool Valida();              ///< false after the clerk has read all that is wrong
    bool temProcesso();
    bool copiadoDoLivro() const { return m_gravado.termo() > 0 && !m_gravado.processo(); } ///< typed as a second copy
    qint64 numeroDoProcesso() const; ///< it may be typed with a thousands point
    void Confirma();
    void Inclui();
    void IncluiEspecial();
    bool Altera();
    void ofereceHabilitacao();
    void incluido(const Casamento &novo);

    // frmCasamento_realiza.cpp, frmCasamento_imprime.cpp
    void Efetiva();
    void cobra(clsSelos::Momento momento);
    bool podeImprimir() const;
    bool podeImprimirModelos();
    void ImprimeDocumentos();
    void abrePapeisDoProcesso();
    void AbreTestemunhas();
    void imprimePorModelos(QWidget *dono);

    Contraente m_noivo{}, m_noiva{};
    std::shared_ptr<frmTestemunhasDoProcesso> m_testemunhas;
    std::shared_ptr<frmPactoNupcial> m_pacto;
    Tabelas m_tabelas;
    Casamento m_gravado;
    TabelasRegistro m_antes; ///< what the controls gave right after m_gravado was shown

    NotaDaCelebracao m_nota{txtObs, mskDtInscrReligioso};
    QString m_cartorioFora;    ///< the office of origin before its box was closed
    QString m_regimeEscolhido; ///< the regime before a spouse's answers imposed another

    bool m_quieta = false;              ///< the program fills the window or moves the focus
    bool m_voltando = false;            ///< Shift+Tab is moving the focus
    bool m_pelasSetas = false;          ///< the last key went through a list, whose choice may not be the final one
    bool m_perguntaNaturalidade = true; ///< until the clerk picks the birthplace of the bride's mother from the list
};
