#pragma once
#include "core/records/RegistroGravado.h"
#include "models/documento.h"
#include "platform/clsJanela.h"

/// What a registration window wants printed: its record, and in the sources what only it knows (marked seals and annotations).
struct PedidoModelo {
    ModeloDe de = ModeloDe::SemRegistro;
    qint64 id = 0; ///< the record's key; 0: the clerk looks for a birth, marriage or death
    FontesModelo fontes = {};
    SemTermo semTermo = SemTermo::Recusa; ///< of a marriage
    QString modelo = {}; ///< the list opens on the first whose name begins so; else on the one that fits the record
    std::function<void()> desistiu = {}; ///< runs when she closes the list and has opened no document
};
/// The clerk picks models and opens them filled in. She may turn to another record of the book, so the audit row of a birth,
/// marriage or death is written here, for each record that she prints.
void imprimeModelos(const PedidoModelo &pedido, QWidget *dono);

/// Shows the record that is printed and the models of its kind; the chosen ones open in the editor as one document.
class frmIndicaTermos : public clsJanela {
public:
    frmIndicaTermos();
    void prepara(const PedidoModelo &novo, QWidget *dono);
    bool abriu() const { return m_abriu; }

    CONTROLES(QGroupBox, frNa, frCa, frOb, frLivroE, Frame1)
    CONTROLES(ctlTexto, txtTermoNA, txtLivroNa, txtFolhaNA, txtNomeNA)
    CONTROLES(ctlTexto, txtTermoCA, txtLivroCA, txtFolhaCA, txtNuProcesso, txtNuSeqCa, txtNomeNoivo, txtNomeNoiva)
    CONTROLES(ctlTexto, txtTermoOB, txtLivroOB, txtFolhaOB, txtNomeOB)
    CONTROLES(ctlTexto, txtTermoE, txtLivroE, txtFolhaE, txtNomeE)
    CONTROLES(ctlTexto, txtNumeroLivro, txtRecebiDe)
    CONTROLES(ctlCombo, Drive1)
    CONTROLES(ctlLista, Dir1, File1)
    CONTROLES(QLabel, picNa, picNoivo, picNoiva, picOB, picE, lblPasta, lblSelecionado)
    CONTROLES(QPushButton, cmdLocalizaNa, cmdLocalizaCA, cmdLocalizaOB, cmdAbrirModelo, cmdFechar)

private:
    /// The frame of a kind of record.
    struct Quadro {
        struct Nome {
            const char *rotulo;
            ctlTexto *campo;
            QLabel *figura; ///< shown when the record was found
        };
        QGroupBox *quadro;
        const char *titulo;
        QList<ctlTexto *> lugar; ///< term, book, page
        QList<Nome> nomes;
        QPushButton *localiza; ///< none in book E, whose windows always know their record
        const char *naoEncontrado;
    };
    const QList<Quadro> quadros{
        {frNa,
         "Nascimento",
         {txtTermoNA, txtLivroNa, txtFolhaNA},
         {{"Nome:", txtNomeNA, picNa}},
         cmdLocalizaNa,
         "Nascimento não encontrado!!"},
        {frCa,
         "Casamento",
         {txtTermoCA, txtLivroCA, txtFolhaCA},
         {{"Noivo:", txtNomeNoivo, picNoivo}, {"Noiva:", txtNomeNoiva, picNoiva}},
         cmdLocalizaCA,
         "Casamento não encontrado!"},
        {frOb,
         "Óbito",
         {txtTermoOB, txtLivroOB, txtFolhaOB},
         {{"Nome:", txtNomeOB, picOB}},
         cmdLocalizaOB,
         "Óbito não encontrado"},
        {frLivroE, "Livro E", {txtTermoE, txtLivroE, txtFolhaE}, {{"Nome:", txtNomeE, picE}}, nullptr, "Registro não encontrado"},
    };

    void montaQuadro(const Quadro &q);
    void mostraRegistro(const PedidoModelo &novo);
    void localiza(QWidget *dono);
    void abrePasta(const QString &caminho); ///< ends in "\"
    void listaModelos(const QString &caminho);
    void propoeModelo();
    void contaSelecionados();
    void abreDocumento();
    const QGroupBox *quadroDe(const TipoModelo &tipo) const; ///< none for a kind without a record

    PedidoModelo pedido;
    QString pasta;          ///< of the models that are listed
    int posicaoNaFolha = 0; ///< of the term on its sheet of the book
    bool achado = false;
    bool auditado = false; ///< several documents of one record give one audit row
    bool m_abriu = false;  ///< some document, of whichever record
    bool m_abrindo = false;
};
