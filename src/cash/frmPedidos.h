#pragma once
#include "cash/pedido.h"
#include "platform/clsJanela.h"
#include "platform/listaLonga.h"

struct Pessoa;

/// Takes an order and lists the stored ones. It shows either a new order, which the clerk fills, or the list's current one,
/// locked.
class frmPedidos : public clsJanela {
public:
    /// Opens with a new order for what was just charged: only an order has a receipt.
    static void aposCobranca(const Cobranca &cobranca, const clsSelos::Registrado &registrado, QWidget *dono);

    frmPedidos();
    void sbNovoPedido();
    void aoReceber(const Pessoa &pessoa); ///< the record of the new order
    // They lead the picker to an act or a group; without a code the clerk chooses one first. No command does so.
    void sbBuscaAto(qint64 ato = 0);
    void sbBuscaAto1(qint64 grupo = 0);

    CONTROLES(ctlLista, lstTipoRegistro)
    CONTROLES(ctlTexto, txtTicket, txtNuTermo, txtNuLivro, txtNuFolha, txtNome, txtConjuge, txtRecebiDe, txtObservacao,
              txtPesqAtosAdd)
    CONTROLES(QLabel, lblTermo, lblLivro, lblFolha, lblContCarceres, lblinformCont, lblpesqDescCod, lblValorAtos,
              lblQtdeOcorrencias)
    CONTROLES(QRadioButton, optIndividual, optGrupo, opthoje, optmes, opttodos)
    CONTROLES(ctlCombo, cboTipoRegistro)
    CONTROLES(ctlGrade, FxGridAtos, fxGridRecebeAtos, dtPedido)
    CONTROLES(QPushButton, cmdPesquisaReg, cmdNovoPedido, cmdPesquisar, cmdAdicionar, cmdRemover, cmdRemoveTodos)
    CONTROLES(QPushButton, cmdIncluir, cmdExcluir, cmdImprimeTicket, cmdTicketBematech, cmdRelatPedidos, cmdRetornar)

private:
    enum class Selecao { Nenhuma, Adicionar, Remover }; ///< which of the two grids the clerk works in

    // Layout
    QWidget *montaTipos();
    QWidget *montaRegistro();
    QWidget *montaAtos();
    QWidget *montaLista();
    QLayout *montaPagador();
    QLayout *montaBotoes();
    void ligaEventos();
    void contaObservacao();

    // States and record
    void aoCarregar() override;
    void aoDescarregar(bool &cancela) override; ///< asks while acts were added and the order is not stored
    bool aoTeclar(QKeyEvent *tecla) override;
    void mostraPedido(const Pedido &outro); ///< locked when it is a stored one
    void habilitaCampos(bool sim);
    void sbModifCampos();
    void mudaTipo();
    void pesquisaRegistro();
    void leCampos();

    // Picker and lines
    void mudaEspecie();
    void sbCarregaAtos();
    void pesquisaAtos();
    void sbModoSelecao(Selecao nova);
    void adiciona();
    void remove();
    bool removeTodos(); ///< false: the clerk keeps the lines
    void sbCarregaRecebeAtos();

    // List, saving and printing
    clsRegistros pedidosListados(const QString &ordem, std::optional<listaLonga::Parte> parte = {}) const; ///< nothing: all
    void lista(qint64 idAtual = 0);
    void listaDeHoje(qint64 idAtual = 0);
    void filtraTipo();
    void mostraAtual();
    void inclui();
    void exclui();
    void imprimeRecibo();
    void imprimeRelatorio();

    Pedido pedido; ///< the one on the screen
    Selecao selecao = Selecao::Nenhuma;
    listaLonga gradeDePedidos{dtPedido};
    bool listando = false; ///< the list's moves are the program's own
};
