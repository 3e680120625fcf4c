#include "cash/frmPedidos.h"
#include "book_e/frmPesquisaAusencia.h"
#include "core/Functions.h"
#include "core/records/Pessoa.h"
#include "core/records/clsJanelaRegistro.h"
#include "core/sessao.h"
#include "platform/clsBaseRc.h"
#include "signature_cards/firmas.h"
#include "signature_cards/frmConsultaCartao.h"

void frmPedidos::aposCobranca(const Cobranca &cobranca, const clsSelos::Registrado &registrado, QWidget *dono)
{
    const auto j = nova<frmPedidos>();
    j->mostraPedido(Pedido::daCobranca(cobranca, registrado));
    j->sbModoSelecao(Selecao::Adicionar);
    foca(j->FxGridAtos);
    j->mostraModal(dono);
}

void frmPedidos::aoCarregar()
{
    cmdTicketBematech->setVisible(Config.Bematech == 1);
    listaDeHoje();
    if (pedido.id) return foca(cmdNovoPedido);
    sbNovoPedido();
}

void frmPedidos::aoDescarregar(bool &cancela)
{
    const bool porIncluir = !pedido.id && !pedido.linhas.isEmpty();
    cancela = porIncluir && !desisteDoDigitado();
}

bool frmPedidos::aoTeclar(QKeyEvent *tecla)
{
    if (pedido.tipo != TipoRegistro::Notas || focusWidget() != txtNuLivro ||
        tecla->modifiers() & (Qt::AltModifier | Qt::ControlModifier))
        return false;
    const QString letra = tecla->text();
    return letra.size() == 1 && letra[0].isPrint() && !letra[0].isDigit(); // the field holds a CPF or CNPJ
}

void frmPedidos::sbNovoPedido()
{
    Pedido novo;
    novo.tipo = pedido.tipo;
    mostraPedido(novo);
    foca(lstTipoRegistro);
}

void frmPedidos::mostraPedido(const Pedido &outro)
{
    pedido = outro;
    {
        const QSignalBlocker tipo(lstTipoRegistro), individual(optIndividual), grupo(optGrupo);
        lstTipoRegistro->setIndice(int(pedido.tipo));
        QRadioButton *especie = pedido.deGrupos ? optGrupo : optIndividual;
        especie->setChecked(true);
    }
    txtTicket->setText(pedido.ticket ? QString::number(pedido.ticket) : "");
    txtNuTermo->setText(pedido.termo == "0" ? "" : pedido.termo);
    txtNuLivro->setText(pedido.livro);
    txtNuFolha->setText(pedido.folha);
    txtNome->setText(pedido.nome);
    txtConjuge->setText(pedido.conjuge);
    txtRecebiDe->setText(pedido.recebiDe);
    txtObservacao->setText(pedido.observacao);
    lblQtdeOcorrencias->setText("0");

    qint64 codigo = pedido.cobrado ? pedido.cobrado->linha.codigo : 0;
    if (!pedido.linhas.isEmpty()) codigo = pedido.linhas.last().codigo;
    txtPesqAtosAdd->setText(codigo ? QString::number(codigo) : "");
    habilitaCampos(!pedido.id);
    sbCarregaAtos();
    sbCarregaRecebeAtos();
    sbModoSelecao(Selecao::Nenhuma);
}

void frmPedidos::leCampos()
{
    const bool temTermo = pedido.tipo != TipoRegistro::Notas;
    pedido.termo = temTermo ? txtNuTermo->texto() : "";
    pedido.livro = txtNuLivro->texto();
    pedido.folha = temTermo ? txtNuFolha->texto() : "";
    pedido.nome = txtNome->texto();
    pedido.conjuge = txtConjuge->texto();
    pedido.recebiDe = txtRecebiDe->texto();
    pedido.observacao = txtObservacao->texto();
}

void frmPedidos::habilitaCampos(bool sim)
{
    for (QWidget *campo : QList<QWidget *>{txtNuTermo, txtNuLivro, txtNuFolha, txtNome, txtRecebiDe, txtObservacao, optIndividual,
                                           optGrupo, lblpesqDescCod, txtPesqAtosAdd, cmdPesquisar, FxGridAtos, fxGridRecebeAtos,
                                           cmdAdicionar, cmdRemover, cmdRemoveTodos, cmdIncluir})
        campo->setEnabled(sim);
    const bool segueCobranca = pedido.cobrado && !pedido.id; // another order would forget the charge, and ask for its money again
    for (QWidget *comecaOutro : QList<QWidget *>{lstTipoRegistro, cmdPesquisaReg}) comecaOutro->setEnabled(sim && !segueCobranca);
    cmdNovoPedido->setEnabled(!segueCobranca);
    txtConjuge->setEnabled(sim && dadosDe(pedido.tipo).conjuge != DadosTipoRegistro::SemConjuge);
    for (QWidget *doGuardado : {cmdExcluir, cmdTicketBematech}) doGuardado->setEnabled(pedido.id);
    sbModifCampos();
}

void frmPedidos::sbModifCampos()
{
    const bool cliente = pedido.tipo == TipoRegistro::Notas;
    lblTermo->setText(cliente ? "CPF/CNPJ" : "Termo");
    txtNuLivro->largura(cliente ? 18 : 9);
    for (QWidget *doTermo : QList<QWidget *>{txtNuTermo, lblLivro, lblFolha, txtNuFolha}) doTermo->setVisible(!cliente);
}

/// Another kind of record begins a new order, unless the payer is typed already. The record's key goes in any case: it means
/// nothing in another book.
void frmPedidos::mudaTipo()
{
    pedido.tipo = TipoRegistro(std::max(0, lstTipoRegistro->indice()));
    pedido.idRegistro = 0;
    if (txtRecebiDe->texto().isEmpty()) return sbNovoPedido();
    habilitaCampos(true);
}

static std::optional<Pessoa> escolheNoLivroE(TipoLivroE tipo, QWidget *dono)
{
    const auto id = frmPesquisaAusencia::escolhe(tipo, dono);
    if (!id) return {};
    const DadosLivroE &livro = tiposLivroE[size_t(tipo)];
    const clsRegistros registro =
        leituraExigida(Banco::LivroE, QString("SELECT * FROM %1 WHERE %2 = ?").arg(livro.tabela, livro.id), {*id});
    if (!registro.RecordCount()) return {};
    Pessoa pessoa;
    pessoa.assento = {*id, registro[livro.termo], registro[livro.livro], registro[livro.folha], {}};
    pessoa.nome = registro[livro.nome];
    const char *colunaDoConjuge = tipo == TipoLivroE::OpcaoNacionalidade ? "no_conjuge" : livro.nome2;
    if (*colunaDoConjuge) {
        Pessoa conjuge;
        conjuge.nome = registro[colunaDoConjuge];
        pessoa.conjuge = conjuge;
    }
    return pessoa;
}

void frmPedidos::pesquisaRegistro()
{
    sbNovoPedido();
    const DadosTipoRegistro &tipo = dadosDe(pedido.tipo);
    std::optional<Pessoa> pessoa;
    if (tipo.livro) pessoa = pesquisaPessoa(*tipo.livro, "Pedido", this);
    if (tipo.livroE) pessoa = escolheNoLivroE(*tipo.livroE, this);
    const bool cliente = pedido.tipo == TipoRegistro::Notas;
    if (cliente) pessoa = Firmas::pessoa(frmConsultaCartao::F_lngCodCliente(this));
    if (!pessoa) return foca(cliente ? txtNuLivro : txtNuTermo);
    aoReceber(*pessoa);
    foca(txtPesqAtosAdd);
}

void frmPedidos::aoReceber(const Pessoa &pessoa)
{
    Pedido novo;
    novo.tipo = pedido.tipo;
    novo.idRegistro = pessoa.assento.id;
    novo.termo = pessoa.assento.termo.value_or("").trimmed();
    novo.livro = pessoa.assento.livro.value_or("").trimmed();
    novo.folha = pessoa.assento.folha.value_or("").trimmed();
    novo.nome = pessoa.nome.value_or("").trimmed();
    if (pessoa.conjuge && dadosDe(novo.tipo).conjuge != DadosTipoRegistro::SemConjuge)
        novo.conjuge = pessoa.conjuge->nome.value_or("").trimmed();
    mostraPedido(novo);
}
