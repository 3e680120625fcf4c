#pragma once
#include "platform/clsBaseRc.h"
#include "search/entregas.h"
#include <QButtonGroup>
#include <QProgressBar>
#include <optional>

class clsJanelaRegistro;

/// Finds the records of a book: by one criterion, or by conditions that the clerk puts together. Enter on a row opens the record,
/// and its window comes back to this row. While another window asks for a person, Tag holds the code of what it wants, and a
/// double click or F2 hands the record over.
class clsPesquisa : public clsFontePessoas {
public:
    std::optional<Pessoa> escolhe(const QString &codigo, QWidget *dono) override;

    CONTROLES(QTabWidget, SSTab1)
    CONTROLES(QGroupBox, Frame1, fraDatas, Frame3, fraDetalhes)
    CONTROLES(ctlTexto, txtPesquisa, txtValor, txtEncontrado, txtNuLivro, txtNuFolha)
    CONTROLES(QCheckBox, chkDetalhe)
    CONTROLES(ctlData, txtDtInicial, txtDtFinal, txtValorData)
    CONTROLES(ctlCombo, cmbCampo)
    CONTROLES(ctlLista, cmbCondicao, listCondicoes, lstAverbacoes)
    CONTROLES(ctlGrade, Browse)
    CONTROLES(QRadioButton, optCompleta, optSimplificada)
    CONTROLES(QPushButton, cmdDtInicial, cmdDtfinal, cmdAdicionar, cmdLimpar, cmdLocalizar, cmdRetorna, cmdGeraXML)
    CONTROLES(QProgressBar, ProgressBar1) ///< moves while a record is loaded into its window
    CONTROLES(QTimer, tmrDetalhes)        ///< they are read when the clerk rests on a row

protected:
    /// How a column is compared with what the clerk types. Written dates are texts, parts of which may be "IG" or "NI".
    /// A book or page is the same however it is typed. The order counts: texts and numbers come before Lista, dates behind it.
    enum Forma { Nome, Texto, NumeroDoLivro, Declaracao, Numero, Lista, Data, DataEscrita };
    struct Coluna {
        const char *nome; ///< its first letter names the table: "b.no_mae" stands in the second one
        Forma forma;
    };
    struct Opcao {
        QRadioButton *botao;
        const char *legenda;
        Coluna coluna;
        const char *ordem = nullptr;
    };
    struct Campo {
        const char *legenda;
        Coluna coluna;
        ctlCombo *lista = nullptr; ///< the value is chosen there
    };
    using Colunas = QList<std::pair<const char *, ctlGrade::Coluna>>;
    struct Livro {
        Banco banco; ///< its number is also the one that annotations and marks carry
        const char *chave;
        QList<const char *> tabelas;          ///< the records, and their satellites, which may be missing
        const char *situacao = "cd_situacao"; ///< the record's column that is 0 while it is in force
        QStringList detalhes = {};            ///< further columns that mostraLinha() reads
        int digitos = 10;                     ///< of a number that is looked for
        const char *naoAbre = "Você não pode abrir a tela de pesquisa!"; ///< Enter while another window asks for a person
        const char *dataEmBranco = "DATA em branco para pesquisa";
    };
    struct Condicao {
        QString sql;
        QVariantList valores;
        const char *ordem = nullptr;
    };

    clsPesquisa(const char *nome, const QString &legenda, const Livro &livro);
    QLayout *montaRapida(const QList<Opcao> &opcoes); ///< those by dates stand in a frame of their own
    QLayout *montaAvancada(const QList<Campo> &campos);
    QLayout *montaLugar(); ///< book and page of the current row, for fraDetalhes
    /// The choice of the window that opens a record: the full one, the simplified one, and what a book adds.
    QWidget *montaTelas(QGroupBox *moldura, const QList<Item> &outras = {});
    /// The whole window around SSTab1: the field and "Localizar" above it; the grid, the details and the buttons below.
    void montaPesquisa(const QString &titulo, QLayout *detalhes, QLabel *dica);
    void RefreshBrowse(); ///< gives the grid the columns of colunas()
    const Opcao &escolhida() const;
    bool naRapida() const { return SSTab1->currentIndex() == 0; } ///< the first page; the second puts conditions together
    qint64 chave() const;                                         ///< of the current row

    virtual Colunas colunas() const = 0;              ///< those that the chosen search shows
    virtual void refina(Condicao &) const {}          ///< adds to a quick search's condition, or changes its order
    virtual void mostraLinha(const clsRegistros &) {} ///< the boxes of fraDetalhes, at once; the result may be empty
    virtual void Exibe();                             ///< fills the lists of fraDetalhes, which are empty, for the current row
    virtual void abre(qint64 chave) = 0;
    virtual std::optional<Pessoa> pessoa(qint64 chave, const Entrega &entrega) = 0; ///< nothing: the record is gone

    /// The clerk works in the window of a record, which no other workstation opens meanwhile. `numero` is a query for the one
    /// value that its mark carries; `carrega` gives the window, or nothing when the record is gone. The search that opened it
    /// comes back, unless she went on to a new record. False: it did not open.
    static bool trabalha(Banco livro, const clsRegistros &numero,
                         const std::function<std::shared_ptr<clsJanelaRegistro>()> &carrega, clsPesquisa *pesquisa,
                         QWidget *dono);

private:
    void ligaEventos();
    bool aoTeclar(QKeyEvent *tecla) override;
    void entregaEscolhida();
    void mudaLinha();
    void releLinha();
    void limpaTexto();
    void ajustaOpcao();
    void ajustaCampo();
    void esvaziaCampo();
    bool condicaoCompleta();                     ///< false: the clerk was told what is missing
    bool dataIgnorada(const Campo &campo) const; ///< the typed date has an unknown part, and this column may hold one
    /// The column against the typed value, with one value to be bound.
    Condicao comparacao(const Campo &campo, const QString &operador) const;
    QString valorMostrado(const Campo &campo, const QString &operador) const; ///< as the list of conditions writes it
    void adiciona();
    void localiza();
    std::optional<Condicao> rapida(); ///< nothing: the clerk was told what is missing
    std::optional<Condicao> avancada() const;
    static Condicao emQualquerGrafia(const QString &condicao, const QStringList &grafias);
    Condicao porNome(const char *coluna, const QString &nome) const;
    bool porData() const;
    QWidget *procurado() const; ///< the field in which a search begins
    QString em(const char *coluna, const QString &condicao) const;
    QString peloIndice(const char *busca, const char *coluna) const;

    const Livro livro;
    std::optional<Pessoa> entregue;
    QList<Opcao> opcoes;
    QList<Campo> campos;
    QString leitura;    ///< the statement of the rows in the grid, up to its condition
    QButtonGroup grupo; ///< one option is chosen among those of both frames
};
