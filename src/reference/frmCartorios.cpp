#include "reference/frmCartorios.h"
#include "core/Functions.h"
#include "core/dados.h"
#include "core/records/ligacao.h"
#include "core/serventia.h"
#include "core/sessao.h"
#include "core/textos.h"
#include "core/windows/recusa.h"
#include "reference/cartorios.h"
#include "reference/chaves.h"

static const QString titulo = "Cadastro de Cartórios";

static const QStringList atribuicoes = {"Registro Civil",
                                        "Interdições e Tutelas",
                                        "Notas",
                                        "Protesto de Títulos",
                                        "Registro de Contratos Marítimos",
                                        "Registro de Imóveis",
                                        "Registro de Títulos e Documentos",
                                        "Registro Civil de Pessoas Jurídicas",
                                        "Escrivania Cível",
                                        "Escrivania Criminal",
                                        "Contador",
                                        "Partidor",
                                        "Depositário Público",
                                        "Distribuidor",
                                        "Infância e Juventude",
                                        "Juizado Especial Cível",
                                        "Juizado Especial Criminal",
                                        "Fazenda Pública",
                                        "Avaliador",
                                        "Família",
                                        "Execuções Penais",
                                        "Júri",
                                        "Acidentes de Trabalho",
                                        "Registros Públicos",
                                        "Outras"};

static constexpr int primeiraAtribuicao = 3; // the stored code of the list's first entry

frmCartorios::frmCartorios() : clsJanela("frmCartorios", "Cadastro de Cartórios para Comunicação")
{
    optCartorio->setText("Descrição do Car&tório");
    optCidade->setText("Ci&dade");
    optEstado->setText("Estado");
    chkPosicao->setText("&Qualquer posição");
    cmdLocalizar->setText("&Localizar");
    cmdNovo->setText("&Novo");
    cmdAlterar->setText("&Alterar");
    cmdExcluir->setText("&Excluir");
    cmdRetornar->setText("&Retornar");
    for (ctlTexto *caixa :
         {txtPesquisa, txtNomeCart, txtBairroCart, txtCidadeCart, txtNoOficial, txtNoSubstituto, txtNuTelefone, txtNuFax})
        caixa->setMaxLength(100);
    txtEnderCart->setMaxLength(200);
    txtCidadeCart->largura(22);
    for (ctlTexto *caixa : {txtCodCart, txtCepCart, txtCaixaPostal}) caixa->setMaxLength(10);
    txtCodCart->setEnabled(false); // the office's counter gives it
    for (int i = 0; i < atribuicoes.size(); ++i) cmbAtribuicao->acrescenta(atribuicoes[i], comZeros(primeiraAtribuicao + i, 2));
    cmbEstadoCartorio->setEditable(true);
    cmbEstadoCartorio->acrescenta(siglasDosEstados() + QStringList{"ET", "", " "});
    BrowseCart->colunas({{"Cartório", 3500}, {"Cidade", 4000}, {"UF", 600}});
    BrowseCart->altura(9);

    montaTela();
    for (QRadioButton *opcao : {optCartorio, optCidade, optEstado})
        ao(opcao, [this] {
            chkPosicao->setEnabled(!optEstado->isChecked());
            foca(txtPesquisa);
        });
    ao(cmdLocalizar, [this] { Localiza(); });
    ao(BrowseCart, [this] { mostraLinha(); });
    connect(BrowseCart, &ctlGrade::clicked, this, [this] { mostraLinha(); }); // also leaves an alteration
    aoEscolher(BrowseCart, [this] { MostraCartorio(); });
    ao(cmdNovo, [this] { Inclui(); });
    ao(cmdAlterar, [this] { Altera(); });
    ao(cmdExcluir, [this] { Exclui(); });
    ao(cmdConfirmar, [this] { Confirma(); });
    ao(cmdRetornar, [this] { descarrega(); });
    optCidade->setChecked(true);
    muda(Consulta);
}

void frmCartorios::montaTela()
{
    monta(
        coluna({quadro("Pesquisar", coluna({linha({optCartorio, optCidade, optEstado, chkPosicao, mola()}),
                                            linha({estica(txtPesquisa), cmdLocalizar})})),
                estica(BrowseCart), "Para selecionar o Cartório para Comunicação dê dois Cliques.",
                quadro("Detalhes",
                       ficha({{"Código", estica(linha({txtCodCart, "Atribuição", estica(cmbAtribuicao)}))},
                              {"Cartório", estica(txtNomeCart)},
                              {"Endereço", estica(txtEnderCart)},
                              {"Bairro", estica(txtBairroCart)},
                              {"Cidade", estica(linha({estica(txtCidadeCart), "Estado", cmbEstadoCartorio, "Cep", txtCepCart}))},
                              {"Caixa  Postal", txtCaixaPostal},
                              {"Oficial", estica(txtNoOficial)},
                              {"Substituto", estica(txtNoSubstituto)},
                              {"Telefone", estica(txtNuTelefone)},
                              {"Fax", estica(txtNuFax)}},
                             2)),
                botoes({cmdNovo, cmdAlterar, cmdExcluir, cmdConfirmar, cmdRetornar})}));
    resize(sizeHint()); // all rows of the grid
}

void frmCartorios::muda(Modo modo)
{
    m_modo = modo;
    for (const Campo &c : m_campos) c.controle->setEnabled(modo != Consulta);
    cmbAtribuicao->setEnabled(modo == Inclusao);
    const bool mostrado = modo == Consulta && !txtCodCart->texto().isEmpty();
    cmdNovo->setEnabled(modo == Consulta);
    cmdAlterar->setEnabled(mostrado);
    cmdExcluir->setEnabled(mostrado);
    cmdConfirmar->setEnabled(modo != Consulta);
    static const char *const legendas[] = {"&Confirmar", "&Confirmar Inclusão", "&Confirmar Alteração"}; // by Modo
    cmdConfirmar->setText(legendas[modo]);
    if (modo != Consulta) foca(txtNomeCart);
}

void frmCartorios::mostraLinha()
{
    const clsRegistros &cartorio = BrowseCart->registros();
    txtCodCart->setText(cartorio.RecordCount() ? cartorio["ID"] : QString());
    cmbAtribuicao->escolheDado(cartorio["cd_atribuicao"]);
    for (const Campo &c : m_campos) escreve(c.controle, cartorio[c.coluna]);
    m_antes = naTela();
    muda(Consulta);
}

void frmCartorios::Localiza()
{
    const QString texto = txtPesquisa->texto().trimmed();
    if (texto.isEmpty()) {
        mensagem("Digite algo para pesquisar!");
        return foca(txtPesquisa);
    }
    const QString coluna = optCartorio->isChecked() ? "no_cartorio" : "cidade_cartorio";
    if (optEstado->isChecked())
        AlimentaGrid("estado_cartorio = ? COLLATE PT", texto);
    else if (chkPosicao->isChecked())
        AlimentaGrid(coluna + " LIKE ?", '%' + texto + '%');
    else // accents do not count here, as they do for LIKE
        AlimentaGrid(QString("ID IN nome_comeca('SISTEMA_CARTORIOS', '%1', ?)").arg(coluna), texto);
}

void frmCartorios::AlimentaGrid(const QString &condicao, const QVariant &valor)
{
    const clsRegistros achados = base.Executa(
        QString("SELECT no_cartorio, cidade_cartorio, estado_cartorio, * FROM SISTEMA_CARTORIOS WHERE %1 ORDER BY %2")
            .arg(condicao,
                 optCartorio->isChecked() ? "no_cartorio COLLATE PT" : "cidade_cartorio COLLATE PT, no_cartorio COLLATE PT"),
        {valor});
    if (!achados) return;
    BrowseCart->dados(achados);
    BrowseCart->setFocus();
}

void frmCartorios::Inclui()
{
    txtCodCart->clear();
    cmbAtribuicao->setIndice(-1);
    for (const Campo &c : m_campos) escreve(c.controle, "");
    muda(Inclusao);
}

void frmCartorios::Altera()
{
    if (Serventia::protegeOProprioCartorio() && txtCodCart->texto().toLongLong() == codigoDoProprio)
        return mensagem("Você não pode alterar! Faça as alterações no Menu Parâmetros Globais.", Icone::Critico);
    muda(Alteracao);
}

/// The acts keep only its code: without the office their letters would go nowhere.
static bool citado(qint64 codigo)
{
    return std::ranges::any_of(citacoesDeCartorio(), [&](const CitacaoDeCartorio &c) {
        const QString sql = QString("SELECT 1 FROM %1 WHERE ? IN (%2) LIMIT 1").arg(c.tabela, c.colunas.join(", "));
        return clsBaseRc(c.banco).Executa(sql, {codigo}).RecordCount() > 0;
    });
}

void frmCartorios::Exclui()
{
    if (txtCodCart->texto().toLongLong() == codigoDoProprio)
        return mensagem("Você não pode excluir este cartório!", Icone::Critico);
    if (!pergunta("Confirmar exclusão?", titulo, Padrao::Nao)) return;
    const bool excluido = gravaOuRecusa({Banco::RC, Banco::CA, Banco::OB}, [&]() -> QString {
        if (citado(txtCodCart->texto().toLongLong()))
            return "Há casamentos ou óbitos com este cartório. Ele não pode ser excluído.";
        base.ExeCommand("DELETE FROM SISTEMA_CARTORIOS WHERE ID = ?", {txtCodCart->texto()});
        return "";
    });
    if (excluido) mostraGravado();
}

void frmCartorios::Confirma()
{
    if (!pergunta(cmdConfirmar->text().remove('&') + '?', titulo)) return;
    const bool gravou = m_modo == Inclusao ? grava()
                                           : gravaAlteracao(Banco::RC, "SISTEMA_CARTORIOS",
                                                            {{"ID", txtCodCart->texto().toLongLong()}}, m_antes, naTela());
    if (gravou) mostraGravado();
}

QVariantMap frmCartorios::naTela() const
{
    QVariantMap cartorio;
    for (const Campo &c : m_campos) cartorio[c.coluna] = Functions::LimpaTextoSql(textoDe(c.controle)) + ' ';
    return cartorio;
}

bool frmCartorios::grava()
{
    clsTransacao t({Banco::RC});
    const qint64 codigo = proximaChave(Banco::RC, "SISTEMA_CONFIG", "cd_ult_cart", "SISTEMA_CARTORIOS", "ID");
    QVariantMap cartorio = naTela();
    cartorio["cd_atribuicao"] = cmbAtribuicao->dado();
    cartorio["ID"] = codigo;
    incluiLinha("SISTEMA_CARTORIOS", cartorio);
    if (!t.grava()) return false;
    txtCodCart->setText(QString::number(codigo));
    return true;
}

void frmCartorios::mostraGravado()
{
    const QString codigo = txtCodCart->texto();
    if (txtPesquisa->texto().trimmed().isEmpty())
        AlimentaGrid("ID = ?", codigo);
    else
        Localiza();
    for (const auto &cartorio : BrowseCart->registros())
        if (cartorio["ID"] == codigo) return BrowseCart->setLinha(cartorio.n); // Enter must not choose another one
}

void frmCartorios::MostraCartorio()
{
    if (!m_pedido) return;
    m_escolhido = BrowseCart->registros().valor("ID").toLongLong();
    descarrega();
}

qint64 frmCartorios::escolhe(QWidget *dono)
{
    const auto j = nova<frmCartorios>();
    j->m_pedido = true;
    j->mostraModal(dono);
    return j->m_escolhido;
}
