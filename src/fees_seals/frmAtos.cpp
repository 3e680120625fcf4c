#include "fees_seals/frmAtos.h"
#include "core/Functions.h"
#include "core/clsRotinas.h"
#include "core/dados.h"
#include "core/printing/listagem.h"
#include "core/records/ligacao.h"
#include "core/windows/recusa.h"
#include "fees_seals/atos.h"
#include "fees_seals/emolumentos.h"
#include "fees_seals/selo.h"
#include "platform/Estacao.h"
#include "reference/chaves.h"
#include "upgrade/taxas.h"
#include <QRegularExpression>

static const QDate inicio(2005, 4, 1); // of the present fee table

static void poePonto(ctlTexto *campo)
{
    if (campo->texto().contains(',')) campo->setText(campo->texto().replace(',', '.'));
}

std::optional<int> frmAtos::escolhe(QWidget *dono)
{
    const auto j = nova<frmAtos>();
    j->m_escolhe = true;
    j->mostraModal(dono);
    return j->m_escolhido;
}

frmAtos::frmAtos() : clsJanela("frmAtos", "Cadastro de Atos")
{
    cmbTipoLote->acrescenta(nomesDosTiposDeSelo);
    for (int tabela = tabelaGratuidades; tabela <= tabelaRegistroCivil; ++tabela) cmPago->acrescenta(QString(" %1").arg(tabela));
    for (ctlTexto *curto : {txtCdAto, txtCdCorregedoria, txtQtde}) curto->largura(8);
    txtDescricaoAto->largura(60);
    for (const Valor &v : valores) {
        v.campo->largura(10);
        v.campo->setAlignment(Qt::AlignRight);
        aoSair(v.campo, [campo = v.campo] { poePonto(campo); });
    }
    cmdIncluir->setText("&Incluir");
    cmdAlterar->setText("&Alterar");
    cmdExcluir->setText("&Excluir");
    cmdConfirmar->setText("&Confirmar");
    cmdCancelar->setText("&Cancelar");
    cmdImprimir->setText("&Imprimir");
    cmdRetornar->setText("&Retornar");
    montaTela();

    aoEnter(txtVrAto, [this] { foca(cmdConfirmar); }); // past "Alterar" and "Excluir"
    ao(GridAtos, [this] { mostraAto(); });
    connect(GridAtos, &ctlGrade::clicked, this, [this] { mostraAto(); }); // a click on the same row gives up its alteration, too
    aoEscolher(GridAtos, [this] {
        if (!m_escolhe || GridAtos->linha() < 0 || !pergunta("Inclui Ato")) return;
        m_escolhido = GridAtos->registros().valor("cd_ato").toInt();
        descarrega();
    });
    aoEntrar(txtValorEmol, [this] { m_emolumento = txtValorEmol->texto(); });
    aoSair(txtValorEmol, [this] { calculaFundos(); });
    ao(txtFunemp, [this] {
        if (m_modo != Consulta) txtFuncad->setText(txtFunemp->texto());
    });
    ao(cmdIncluir, [this] { Inclui(); });
    ao(cmdAlterar, [this] { Altera(); });
    ao(cmdExcluir, [this] { Exclui(); });
    ao(cmdConfirmar, [this] { Confirma(); });
    ao(cmdCancelar, [this] {
        mostraAto();
        foca(GridAtos);
    });
    ao(cmdImprimir, [this] { Imprime(); });
    ao(cmdRetornar, [this] { descarrega(); });
}

void frmAtos::montaTela()
{
    monta(coluna({estica(GridAtos),
                  quadro("Detalhes do Registro", coluna({ficha({{"Código Vessora", txtCdAto},
                                                                {"Código CNES", txtCdCorregedoria},
                                                                {"Número Tabela", estica(linha({cmPago, mola()}))},
                                                                {"Descrição", estica(txtDescricaoAto), 3},
                                                                {"Tipo de Selo", cmbTipoLote},
                                                                {"Quantidade", txtQtde}},
                                                               3),
                                                         ficha({{"Emolumento", txtValorEmol},
                                                                {"FARPEN", txtRudavel},
                                                                {"FUNEPJ", txtFiscalizacao},
                                                                {"FADESPES", txtFadespes},
                                                                {"FUNEMP", txtFunemp},
                                                                {"FUNCAD", txtFuncad},
                                                                {"ISS", txtISS},
                                                                {"Valor Final", txtVrAto}},
                                                               4)})),
                  botoes({cmdIncluir, cmdAlterar, cmdExcluir, cmdConfirmar, cmdCancelar, cmdImprimir, cmdRetornar})}));
}

/// In November the table can only be read, unless it still lacks prices.
void frmAtos::aoAtivar()
{
    constexpr int novembro = 11;
    if (Estacao::hoje().month() != novembro) return;
    const clsRegistros semPreco =
        base.Executa("SELECT 1 FROM SE_ATOS WHERE cd_ato > 0 AND DT_VALFIN >= ? AND TABELA > 0 AND coalesce(valor_ato, 0) = 0 "
                     "AND cd_ato <> ? LIMIT 1",
                     {inicio, atoCertidaoGratuita});
    if (!semPreco || semPreco.RecordCount()) return;
    for (QPushButton *botao : {cmdIncluir, cmdAlterar, cmdExcluir, cmdConfirmar, cmdCancelar}) botao->hide();
}

void frmAtos::AlimentaGrid(const QString &codigo)
{
    muda(Consulta);
    const clsRegistros atos =
        base.Executa("SELECT * FROM SE_ATOS WHERE cd_ato > 0 AND DT_VALFIN >= ? ORDER BY no_descricao COLLATE PT", {inicio});
    GridAtos->dados(atos);
    if (!atos) return;
    GridAtos->resizeColumnsToContents();
    GridAtos->largura(atos.posicao("no_descricao"), 6000);
    for (const auto &ato : atos)
        if (ato["cd_ato"] == codigo) GridAtos->setLinha(ato.n);
}

void frmAtos::muda(Modo modo)
{
    m_modo = modo;
    const bool edita = modo != Consulta;
    for (QWidget *campo : QList<QWidget *>{txtCdCorregedoria, txtDescricaoAto, txtQtde, cmbTipoLote, cmPago})
        campo->setEnabled(edita);
    for (const Valor &v : valores) v.campo->setEnabled(edita && v.campo != txtFuncad && v.campo != txtISS);
    txtCdAto->setEnabled(false);
    cmdIncluir->setEnabled(!edita);
    cmdAlterar->setEnabled(modo != Inclusao);
    cmdConfirmar->setEnabled(edita);
    cmdCancelar->setEnabled(modo == Inclusao);
}

void frmAtos::mostraAto()
{
    muda(Consulta);
    const clsRegistros &ato = GridAtos->registros();
    if (ato.inicio() || ato.fim()) return;
    const auto indice = [&](const char *coluna) { return ato.valor(coluna).isNull() ? -1 : ato.valor(coluna).toInt(); };
    txtCdAto->setText(ato["cd_ato"]);
    txtCdCorregedoria->setText(ato["CD_CORREGEDORIA"]);
    txtDescricaoAto->setText(ato["no_descricao"]);
    txtDescricaoAto->setCursorPosition(0);
    txtQtde->setText(QString::number(ato.valor("qtde_selo").toInt()));
    cmbTipoLote->setIndice(indice("tipo_selo"));
    cmPago->setIndice(indice("TABELA"));
    for (const Valor &v : valores) v.campo->setText(emColuna(ato.valor(v.coluna).toDouble(), 0).replace(',', '.'));
    m_antes = naTela();
}

void frmAtos::calculaFundos()
{
    poePonto(txtValorEmol);
    bool numero = false;
    const double emolumento = txtValorEmol->texto().toDouble(&numero);
    if (txtValorEmol->texto() == m_emolumento || !numero) return;
    const QString fundo = QString::number(std::round(emolumento * 5) / 100, 'g', 12); // 5 %, half a cent goes up
    txtFadespes->setText(fundo);
    txtFunemp->setText(fundo);
}

void frmAtos::Inclui()
{
    muda(Inclusao);
    for (ctlTexto *campo : {txtCdAto, txtCdCorregedoria, txtDescricaoAto, txtQtde}) campo->clear();
    for (const Valor &v : valores) v.campo->clear();
    txtISS->setText("0.00");
    cmbTipoLote->setIndice(-1);
    cmPago->setIndice(-1);
    foca(txtCdCorregedoria);
}

void frmAtos::Altera()
{
    if (GridAtos->linha() < 0) return;
    muda(Alteracao);
    foca(txtCdCorregedoria);
}

void frmAtos::Exclui()
{
    const QString codigo = txtCdAto->texto();
    if (codigo.isEmpty() || !pergunta("Confirma exclusão?", Padrao::Nao)) return;
    const bool excluido = gravaOuRecusa({Banco::FI}, [&]() -> QString {
        if (base.Executa("SELECT 1 FROM SE_SELOS WHERE CD_ATO = ?1 OR cd_grupo > 0 AND cd_grupo IN "
                         "(SELECT cd_grupo FROM SE_ATOS_GRUPO WHERE CD_ATO = ?1) LIMIT 1",
                         {codigo.toInt()})
                .RecordCount())
            return "Há selos utilizados neste ato. Ele não pode ser excluído.";
        const clsRegistros grupo =
            base.Executa("SELECT nome_grupo FROM SE_ATOS_GRUPO WHERE CD_ATO = ? ORDER BY ID", {codigo.toInt()});
        if (grupo.RecordCount()) return "Este ato faz parte do grupo " + grupo["nome_grupo"] + ". Ele não pode ser excluído.";
        base.ExeCommand("DELETE FROM SE_ATOS WHERE cd_ato = ?", {codigo});
        return "";
    });
    if (excluido) AlimentaGrid();
}

bool frmAtos::valida()
{
    static const QRegularExpression inteiro("^\\d{1,4}$"), dinheiro("^\\d{1,9}(\\.\\d{1,2})?$");
    if (cmPago->indice() < 0) return recusa("Selecione o Número Tabela.", cmPago);
    if (cmbTipoLote->indice() < 0) return recusa("Selecione o Tipo de Selo.", cmbTipoLote);
    if (!inteiro.match(txtQtde->texto().trimmed()).hasMatch()) return recusa("Informe a Quantidade de selos do ato.", txtQtde);
    for (const Valor &v : valores) {
        poePonto(v.campo);
        if (!dinheiro.match(v.campo->texto().trimmed()).hasMatch())
            return recusa(QString("Informe um valor válido em %1.").arg(v.nome), v.campo);
    }
    return true;
}

void frmAtos::Confirma()
{
    const bool novo = m_modo == Inclusao;
    if (!valida() || !pergunta(novo ? "Confirma inclusão?" : "Confirma Alteração?")) return;
    if (!(novo ? grava(naTela()) : regrava(naTela()))) return;
    AlimentaGrid(txtCdAto->texto());
    foca(GridAtos); // the next price is an arrow key away
}

QVariantMap frmAtos::naTela() const
{
    QVariantMap ato{{"CD_CORREGEDORIA", txtCdCorregedoria->texto().trimmed()},
                    {"no_descricao", m_modo == Inclusao ? txtDescricaoAto->texto().trimmed() : txtDescricaoAto->texto()},
                    {"TABELA", cmPago->indice()},
                    {"qtde_selo", txtQtde->texto().toInt()},
                    {"tipo_selo", cmbTipoLote->indice()}};
    for (const Valor &v : valores) ato[v.coluna] = v.campo->texto().toDouble();
    return ato;
}

bool frmAtos::grava(QVariantMap ato)
{
    clsTransacao t({Banco::FI});
    // The acts that came with the state's table did not move the counter.
    const qint64 codigo = proximaChave(Banco::FI, "CONTADOR", "nu_ato", "SE_ATOS", "cd_ato");
    ato.insert({{"cd_ato", codigo}, {"DT_VALINI", inicio}, {"DT_VALFIN", QDate(9999, 12, 31)}});
    inclui(Banco::FI, "SE_ATOS", ato);
    if (!t.grava()) return false;
    txtCdAto->setText(QString::number(codigo));
    return true;
}

bool frmAtos::regrava(const QVariantMap &ato)
{
    const bool outroPreco =
        std::any_of(valores.begin(), valores.end(), [&](const Valor &v) { return ato[v.coluna] != m_antes[v.coluna]; });
    QVariantMap antes = m_antes;
    if (outroPreco) // the sum belongs to the amounts beside it: all are written
        for (const Valor &v : valores) antes.remove(v.coluna);
    return gravaOuRecusa({Banco::FI}, [&]() -> QString {
        // Last year's seals are declared at last year's prices, so the first new price of a year keeps a copy of those.
        if (outroPreco) Eventual::copiaTabelasAtos(Estacao::hoje().year() - 1);
        return alteraLinha("SE_ATOS", {{"cd_ato", txtCdAto->texto().toInt()}}, antes, ato) ? "" : outroExcluiu;
    });
}

void frmAtos::Imprime()
{
    if (!pergunta("Imprime Atos?")) return;
    QStringList linhas;
    for (const auto &ato : GridAtos->registros()) {
        const auto valor = [&](const char *coluna) { return emColuna(ato.valor(coluna).toDouble(), 8); };
        const QString corregedoria = ato["CD_CORREGEDORIA"];
        linhas << clsRotinas::StrZero(ato["cd_ato"], 3) + ' ' + ato["no_descricao"].leftJustified(80, ' ', true) +
                      corregedoria.rightJustified(6) + ' ' + valor("VALOR_EMOL") + valor("VALOR_FISCALIZACAO") + ' ' +
                      valor("VR_RUDAVEL") + ' ' + valor("valor_ato")
               << "  ";
    }
    mostraListagem(
        "Relatório de Atos",
        cabecaDaListagem(
            {{0, "COD NOME DO ATO"}, {80, "CD.CORREG."}, {94, "EMOL."}, {104, "FUNEPJ"}, {112, "FARPEN"}, {120, "V.FINAL"}}),
        linhas);
}
