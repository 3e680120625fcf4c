#pragma once
#include "book_e/atoLivroE.h"
#include "core/records/ligacao.h"
#include "fees_seals/ListaSelos.h"
#include "images/digitalizacao.h"
#include "platform/clsJanela.h"
#include "reference/cartorios.h"
#include <QGroupBox>

enum class ModeloDe;

/// What the frame says and allows for one kind of act.
struct DescricaoLivroE {
    ModeloDe modelo;
    TipoRegistro recibo = TipoRegistro::Outros; ///< for the receipt that the charge offers; "Outros" hands it no names
    QString perguntaInclusao, perguntaAlteracao;
    QString perguntaExclusao = {}; ///< whole, with "Deseja confirmar a exclusão?"

    QString cobranca;                                     ///< "Emancipação de: "; the names follow, joined by " e "
    QStringList cobrados;                                 ///< their columns
    QString conjugeNoRecibo = {};                         ///< the column of a spouse whom only the receipt names
    QString perguntaCobranca = "Deseja Registrar o Ato?"; ///< empty: it is charged without one
    bool confereAntesDePerguntar = false;                 ///< an act that cannot be charged is refused without the question

    QString registraAto = "Registra &Ato";
    QString dicaImagens = "Imagens digitalizadas", dicaSair = {};
    bool excluiAlterando = false;     ///< "excluir" stays on during an alteration
    bool cancelaAposExcluir = false;  ///< "cancelar" stays on after a deletion
    bool cancelaAposCancelar = false; ///< "cancelar" stays on after it was pressed
    bool imprimeSempre = false;       ///< "imprimir" and "imagens" are never switched off
    bool saiSemPerguntar = false;     ///< "Sair" asks only while an act is typed, not while one is shown
    bool incluiTermoSemZeros = false; ///< an inclusion stores "123" for the term "000123"
};

/// A town's box, and those beside it that start with the edition's state and with "Brasil".
struct LugarProposto {
    ctlTexto *cidade, *uf, *pais = nullptr;
};

/// The act's row and the controls behind it. Term, book, page, date and registration number are bound by the frame.
struct CamposLivroE {
    Ligacoes colunas; ///< in the order of loading: a list comes before what its handler writes
    QList<CodigoLivroE> codigos = {};
    QList<CamposCartorio> cartorios = {};                ///< shown as the address book has them, and stored as shown
    QList<std::pair<QWidget *, QString>> propostas = {}; ///< for a new act
    QList<QWidget *> quadros = {};                       ///< frames and tab strips, switched on only while an act is typed
    QList<LugarProposto> lugares = {}; ///< of a transcription: a town abroad empties the proposed state and country
};

/// One check before storing. The first that fails is told, and its control gets the focus.
struct Conferencia {
    QWidget *controle;
    std::function<bool()> falha;
    QString mensagem;
};
Conferencia emBranco(QWidget *controle, const QString &mensagem); ///< blanks and a mask's prompts count as empty
Conferencia dataInvalida(ctlData *caixa, const QString &mensagem = "Data inválida,informe uma data válida!");

/// The exit rule of a date box. A refused date is told and emptied, and keeps the focus.
struct SaidaDeData {
    ctlData *caixa;
    QString invalida;
    QString futura = {};                    ///< empty: a day after today passes
    ctlTexto *idade = nullptr;              ///< follows the date, unless that is the stored one
    std::function<void(QDate)> depois = {}; ///< the window's own conclusions from the date as typed, also from a refused one
};
SaidaDeData saidaDeNascimento(ctlData *caixa, ctlTexto *idade);

/// Tab or Enter leads from a group's last field to the first of the next group, on whichever page that stands.
struct Salto {
    QWidget *campo, *destino = nullptr;
    std::function<QWidget *()> conforme = {}; ///< in place of a fixed target; when it gives none, the tab order holds
    bool soAceito = false;                    ///< a refused value keeps the focus
    QWidget *alvo() const { return conforme ? conforme() : destino; }
};

struct RegrasLivroE {
    QList<Conferencia> conferencias; ///< they follow the place test and the frame's checks of term, book and page
    QList<SaidaDeData> datas = {};
    QList<Salto> saltos = {};
};

/// The frame of all book E windows: toolbar, place in the book, seals, and the roads of including, altering and deleting.
/// A window's constructor calls montaAto() and descreve().
class clsJanelaLivroE : public clsJanela {
public:
    enum class Estado { Vazio, Incluindo, Alterando, Mostrado };

    CONTROLES(ctlBarra, tlbMenu)
    CONTROLES(QGroupBox, fraDadosRegistro)
    CONTROLES(ctlTexto, txtCdRegistro, txtNuLivro, txtNuFolha, txtID, txtNumeroMatricula, txtDigito1, txtDigito2, txtNuSelo)
    CONTROLES(ctlData, mskDtRegistro)
    CONTROLES(QLabel, lblSelos, lblQdtdDigitalizacao)
    CONTROLES(ctlLista, lstSelo)
    CONTROLES(QPushButton, cmdRegistraAto)

    void AtualizaForm(qint64 id); ///< shows that stored act
    Estado estado() const { return m_estado; }
    qint64 chave() const { return m_id; } ///< of the act in hand; a new one has it before it is stored
    bool digitando() const;               ///< false also while the frame itself loads, empties or moves the focus

protected:
    explicit clsJanelaLivroE(TipoLivroE tipo);

    /// Toolbar and header above the body, the seals and the window's own buttons beside it.
    void montaAto(const Item &corpo, const QList<Item> &botoesDoLado = {}, const QList<Item> &noCabecalho = {});
    void descreve(const DescricaoLivroE &descricao, const CamposLivroE &campos, const RegrasLivroE &regras);
    QList<Conferencia> confereDataDoRegistro() const; ///< two rows for the window's table of checks

    /// In place of aoSair(): it also runs before "confirmar", and never while the frame moves the focus. False refuses the
    /// value. A second rule for a field replaces the first, the frame's own too.
    void regraDeSaida(QWidget *campo, std::function<bool()> regra);
    bool comoGravado(const QWidget *campo) const; ///< during an alteration: it shows what was loaded

    virtual QVariantMap linhaDaTela() const;            ///< for the database; a window adds or corrects what its list cannot say
    virtual void mostraLinha(const QVariantMap &linha); ///< into the emptied window
    virtual void aoEsvaziar() {}                        ///< for controls that the list does not hold
    virtual void aoMudarEstado() {}
    virtual void IncluirRegistro();
    virtual void pesquisa();
    virtual void imprime();
    void alteraRegistro();
    void funcDesabHabilButtons(bool sim);      ///< switches "imprimir" and "imagens" on or off
    void selosNaPrimeira(QTabWidget *paginas); ///< the other pages hide the list of seals
    bool confirma();                           ///< checks, asks and stores; true when the act is stored

    const DadosLivroE &tipo() const { return dadosLivroE(m_tipo); }

    void aoCarregar() override;
    void aoDescarregar(bool &cancela) override;
    bool aoTeclar(QKeyEvent *tecla) override;
    void closeEvent(QCloseEvent *evento) override;
    void digitalizaFolha(); ///< straight to the images of the act's page

private:
    atoLivroE ato() const { return atoLivroE(m_tipo, m_campos.codigos); }
    bool editando() const { return m_estado == Estado::Incluindo || m_estado == Estado::Alterando; }
    void ligaBarra();
    void ligaLugar();
    void ligaData(const SaidaDeData &saida);
    bool saiDe(QWidget *campo);  ///< runs its exit rule; false: the value is refused
    void conduz(QWidget *campo); ///< moves the focus there without running any exit rule

    void poeEstado(Estado estado);
    void esvaziaTela();
    void mostraCartorios();
    void mostraMatricula();
    void mostraImagens();
    void mostraContagem(int imagens);
    Digitalizado digitalizado() const;

    bool lugarLivre();     ///< false: the clerk was told which act stands there
    bool VerCampoBranco(); ///< all checks before storing; true when they pass
    bool GravaDados();
    QList<Ligacao> colunasDe(const CamposCartorio &cartorio) const;
    void cancela();
    void exclui();
    void sai();
    clsSelos::Ato atoCobrado() const;
    void sbRegistraAtos();
    bool imprimeSemODigitado() const; ///< false: she stays, to store what she has typed

    const TipoLivroE m_tipo;
    DescricaoLivroE m_descricao{};
    CamposLivroE m_campos;
    QList<Conferencia> m_conferencias;
    QHash<QObject *, std::function<bool()>> m_saidas;
    QHash<QObject *, Salto> m_saltos;
    ListaSelos m_selos{this, lstSelo, txtNuSelo, nullptr, [this] { return atoCobrado(); }};

    Estado m_estado = Estado::Vazio;
    qint64 m_id = 0;
    QVariantMap m_antes;                        ///< the row as the screen gave it right after loading
    QHash<const QWidget *, QString> m_gravados; ///< and the texts of its controls
    QVariantMap m_aoAlterar;                    ///< the same row when the alteration began: its offices have been shown by then
    bool m_conduzindo = false;                  ///< the frame is at work: no field's rule runs
};

inline constexpr const char *cartorioNaoEncontrado = "Cartório não encontrado!!"; ///< shown in place of an office's name
