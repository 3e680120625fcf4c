#pragma once
#include "annotations/livros.h"
#include "annotations/tipos.h"
#include "platform/clsJanela.h"

struct CamposCartorio;

/// Writes one annotation: the clerk finds the record, gives the details, generates the text, stores, charges and prints.
class frmAverbacoes : public clsJanela {
public:
    /// From a registration window, for its stored record. Gives what the clerk filed, which may belong to another record.
    static std::optional<AverbacaoGravada> averba(Averbacao::Destino destino, qint64 id, QWidget *dono);

    frmAverbacoes();
    CONTROLES(ctlCombo, cmbAvTipo)
    CONTROLES(ctlData, mskDtAverba, mskDtSentenca, MaskEdBox1)
    CONTROLES(QTabWidget, SSTab1)

    CONTROLES(ctlTexto, txtIdNa, txtTermoNa, txtLivroNa, txtFolhaNa, txtNoPessoaNa, txtSexoOA)
    CONTROLES(ctlTexto, txtIdCA, txtTermoCas, txtLivroCas, txtFolhaCas, txtNoNoivo, txtNoNoiva, txtNomeAdotadoNoivo,
              txtNomeAdotadoNoiva)
    CONTROLES(ctlTexto, txtIdNaNoiva, txtTermoNaNoiva, txtLivroNaNoiva, txtFolhaNaNoiva)
    CONTROLES(ctlTexto, txtIdNaNoivo, txtTermoNaNoivo, txtLivroNaNoivo, txtFolhaNaNoivo)
    CONTROLES(ctlTexto, txtIDob, txtTermoOB, txtLivroOB, txtFolhaOB, txtNoPessoaOB)
    CONTROLES(QCheckBox, chkNaNoiva, chkNaNoivo)
    CONTROLES(QPushButton, cmdPesquisaNa, cmdPesquisaCasamento, cmdPesquisaNaNoiva, cmdPesquisaNaNoivo, cmdPesquisaOB)

    CONTROLES(QGroupBox, frameJuizVara, frameCumprase, frameCartRegistro, frameCartEscritura, frameOutorga, frameCurador,
              framePeloPaiMae, frameNomeDoPai, frameNovoNome, frameNacionalidade, fraModulo, frameNovo, fraConjuge,
              frameVoltaNomes)
    CONTROLES(ctlTexto, txtNroForum, txtVara, txtJuiz, txtCidadeUfJuiz, txtJuizCumprase, txtVaracumprase, txtNoProcurador,
              txtNoPaiMae, txtAvoM, txtAvoF, txtNoPai, txtNovoNome, txtNacionalidade, txtConjuge, Text1)
    CONTROLES(ctlTexto, txtCdCartRegistro, txtNoCartRegistro, txtCidadeCartRegistro, txtTermoCartRegistro, txtLivroCartRegistro,
              txtFolhaCartRegistro)
    CONTROLES(ctlTexto, txtCdCartEscritura, txtNoCartEscritura, txtCidadeCartEscritura, txtNuLivroEscritura, txtNuFolhaEscritura,
              txtTEscritura)
    CONTROLES(ctlCombo, cmbOutorga, cmbPaiMae, cmbModulo, cmbQuem, cmbNomeNoivo, cmbNoivoVolta, cmbNomeNOIVA, cmbNoivaVolta)
    CONTROLES(QLabel, lblPaiMae)
    CONTROLES(QPushButton, cmdCartRegistro, cmdCartEscritura)

    CONTROLES(ctlTextoLongo, txtTextoAverba, txtTextoAverbaAux)
    CONTROLES(ctlTexto, txtTituloDaAvb, txtCaixaArq)
    CONTROLES(QPushButton, cmdMostraTexto, cmdGeraAverbacao, cmdImprimirCertidao, cmdAtivarSelo, cmdGravar, cmdRetornar)

private:
    using Destino = Averbacao::Destino;
    enum { abaModulo, abaDetalhes, abaTexto };

    /// The controls of one record. It counts as chosen only while its place stands as it was found.
    struct Bloco {
        Destino destino;
        ctlTexto *chave, *termo, *livro, *folha;
        QPushButton *pesquisa;
        QList<ctlTexto *> nomes = {};         ///< the person; or the couple, then their married names
        const char *soPelaPesquisa = nullptr; ///< the search's code, for a block that is never looked up by its place
        QCheckBox *marca = nullptr;           ///< whether a spouse's birth gets the note too
        bool feminino = false;

        qint64 id() const { return chave->texto().toLongLong(); }
    };
    Bloco m_nascimento{Destino::Nascimento, txtIdNa, txtTermoNa, txtLivroNa, txtFolhaNa, cmdPesquisaNa, {txtNoPessoaNa}};
    Bloco m_casamento{Destino::Casamento,
                      txtIdCA,
                      txtTermoCas,
                      txtLivroCas,
                      txtFolhaCas,
                      cmdPesquisaCasamento,
                      {txtNoNoivo, txtNoNoiva, txtNomeAdotadoNoivo, txtNomeAdotadoNoiva}};
    Bloco m_obito{Destino::Obito, txtIDob, txtTermoOB, txtLivroOB, txtFolhaOB, cmdPesquisaOB, {txtNoPessoaOB}};
    Bloco m_noiva{Destino::Nascimento, txtIdNaNoiva, txtTermoNaNoiva, txtLivroNaNoiva, txtFolhaNaNoiva,
                  cmdPesquisaNaNoiva,  {},           "AVBNA",         chkNaNoiva};
    Bloco m_noivo{Destino::Nascimento, txtIdNaNoivo, txtTermoNaNoivo, txtLivroNaNoivo, txtFolhaNaNoivo,
                  cmdPesquisaNaNoivo,  {},           "AVBNO",         chkNaNoivo};

    void aoCarregar() override;
    void aoDescarregar(bool &cancela) override;
    bool focusNextPrevChild(bool adiante) override;

    // frmAverbacoes_tela.cpp
    void montaTela();
    QLayout *paginaModulo();
    QLayout *paginaDetalhes();
    QLayout *paginaTexto();
    void mostraDetalhes(int detalhes);

    // frmAverbacoes_registros.cpp
    void ligaRegistros();
    void ligaCartorio(const CamposCartorio &campos, QPushButton *botao, QWidget *depois);
    Bloco &bloco(Destino destino);
    void pesquisa(Bloco &bloco);
    void mostraRegistro(Bloco &bloco, const RegistroAverbado &registro);
    void escolheRegistro(Bloco &bloco, const RegistroAverbado &registro); ///< all but the place
    bool casouEmOutroLivro() const;                                       ///< the clerk has told where, and chosen a birth alone
    const Bloco &alvo();                                                  ///< the record that the type annotates, chosen or not

    TipoAverbacao tipo() const { return m_tipos.value(cmbAvTipo->indice()); } ///< code 0: none is chosen
    TipoAverbacao modelos(); ///< the type, with the texts as this annotation takes them
    void carregaTipos(int escolhido = 0);
    bool temTipo();
    bool temAverbado();
    QString nomeAverbado() const; ///< of the person whom the clerk has chosen
    QMap<QString, QString> valoresDoTexto() const;
    void geraTexto();
    void refazTextos();   ///< those that still read as the program wrote them follow the corrected data
    bool textoTemNomes(); ///< else the clerk wants it so
    bool valida();
    bool podeCausar(RegraAverbacao::Efeito efeito);
    PedidoAverbacao pedido();
    void grava();
    void ativaSelo();
    void imprimeCertidao();

    /// A text and its template. `gerado` is how the program wrote it; nothing: it never did.
    struct Texto {
        ctlTextoLongo *campo;
        QString TipoAverbacao::*modelo;
        std::optional<QString> gerado = {};

        void gera(const QString &texto);            ///< anew, without what she has written
        void segue(const QString &texto);           ///< the generated part alone, if she has left it as it was
        std::optional<QString> continuacao() const; ///< what she has written behind that part; nothing: she has changed it
    };
    Texto m_textos[2] = {{txtTextoAverba, &TipoAverbacao::texto}, {txtTextoAverbaAux, &TipoAverbacao::auxiliar}};

    QList<TipoAverbacao> m_tipos;
    std::optional<AverbacaoGravada> m_gravada;
    /// That record's window holds its mark, and cannot be opened a second time for the certificate.
    std::optional<std::pair<Averbacao::Destino, qint64>> m_abertaPorRegistro;
};
