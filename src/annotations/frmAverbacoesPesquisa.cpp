#include "annotations/frmAverbacoesPesquisa.h"
#include "annotations/listagem.h"
#include "annotations/livros.h"
#include "annotations/tipos.h"
#include "core/Functions.h"
#include "core/sessao.h"
#include "core/windows/recusa.h"
#include "platform/clsBaseRc.h"
#include "platform/clsImpressora.h"
#include <QScopedValueRollback>

using Functions::Valor;

static const QString todosOsTipos = "(Todos)";

frmAverbacoesPesquisa::frmAverbacoesPesquisa() : clsJanela("frmAverbacoesPesquisa", "Imprime Etiquetas de Averbação")
{
    montaTela();
    optDtCadastro->setChecked(true);
    escolheModo();
    for (QRadioButton *modo : {optDtCadastro, optSequencial}) ao(modo, [this] { escolheModo(); });
    aoSair(txtCaixaInicial, [this] { txtCaixaFinal->setText(txtCaixaInicial->texto()); });
    ao(DataGrid1, [this] { mostraDetalhes(); });
    ao(cmdLocalizar, [this] { localiza(); });
    ao(cmdExcluir, [this] { exclui(); });
    ao(cmdImprimir, [this] {
        const QScopedValueRollback anterior(Impressora); // the next page need not go to the label printer
        if (DataGrid1->linhas() && pergunta("Imprime Etiquetas?") && Impressora.escolheNoDialogo()) imprimeEtiquetasDeAverbacao();
    });
    ao(Command1, [this] { descarrega(); });
}

void frmAverbacoesPesquisa::montaTela()
{
    optDtCadastro->setText("Data de &Cadastro");
    optSequencial->setText("Caixa/&Sequencial");
    cmdLocalizar->setText("&Localizar");
    cmdImprimir->setText("&Imprimir");
    cmdExcluir->setText("&Excluir");
    Command1->setText("&Retornar");
    for (ctlData *data : {txtDtInicial, txtDtFinal}) data->semRegraDeSaida();
    for (ctlTexto *caixa : {txtCaixaInicial, txtInicial, txtCaixaFinal, txtFinal}) caixa->largura(5);
    for (ctlTexto *caixa : {txtTipo, txtLivro, txtTermo, txtFolha, txtNome}) {
        caixa->largura(12);
        caixa->setReadOnly(true);
        caixa->setFocusPolicy(Qt::ClickFocus);
    }
    txtTexto->setReadOnly(true);
    txtTexto->setFocusPolicy(Qt::ClickFocus);
    txtCaixaFinal->setEnabled(false);
    cbTipoAvb->acrescenta({"Todos", "Nascimento", "Casamento", "Óbito"}); // an entry's position is its cd_destino
    cbTipoAvb->setIndice(0);
    cmbAvTipo->setEditable(true);
    DataGrid1->colunas({{"SEL", 500},
                        {"TERMO", 850},
                        {"LIVRO", 1000},
                        {"FOLHA", 800},
                        {"TERMO_AVB", 1250},
                        {"CAIXA_AVB", 1200},
                        {"ID_AVB", 900},
                        {"DT_AVB", 1300, formatoDeData},
                        {"NOME_AVB", 3000},
                        {"CD_DESTINO", 1300},
                        {"ID_SEQ", 900},
                        {"NOME_PESSOA", 3000},
                        {"NOME_NOIVO", 3000},
                        {"NOME_NOIVA", 3000},
                        {"TEXTO", 3000}});
    DataGrid1->marcavel(0);
    DataGrid1->altura(10);
    fraDatas->setTitle("Pesquisa");
    quadro(fraDatas,
           linha({coluna({optDtCadastro, optSequencial}),
                  coluna({linha({"de", txtDtInicial, "até", txtDtFinal, mola()}),
                          linha({"de", txtCaixaInicial, "/", txtInicial, "até", txtCaixaFinal, "/", txtFinal, mola()})}),
                  estica(ficha({{"Tipo de Registro", cbTipoAvb}, {"Tipo da Averbação", estica(cmbAvTipo)}})), cmdLocalizar}));
    monta(
        coluna({fraDatas, estica(DataGrid1),
                quadro("Detalhes",
                       coluna({linha({txtTipo, "Livro", txtLivro, "Termo", txtTermo, "Folha", txtFolha, "Nome", estica(txtNome)}),
                               txtTexto})),
                linha({estica(ProgressBar1), botoes({cmdImprimir, cmdExcluir, Command1})})}));
    resize(1250, 640);
}

void frmAverbacoesPesquisa::aoCarregar()
{
    for (const TipoAverbacao &tipo : tiposDeAverbacao()) cmbAvTipo->acrescenta(tipo.nome, tipo.codigo);
    if (cmbAvTipo->count()) cmbAvTipo->acrescenta(todosOsTipos);
    cmbAvTipo->setTexto(todosOsTipos);
}

void frmAverbacoesPesquisa::escolheModo()
{
    const bool porData = optDtCadastro->isChecked();
    for (ctlData *data : {txtDtInicial, txtDtFinal}) data->setEnabled(porData);
    for (ctlTexto *caixa : {txtCaixaInicial, txtInicial, txtFinal}) caixa->setEnabled(!porData);
    foca(porData ? static_cast<QWidget *>(txtDtInicial) : txtCaixaInicial);
}

void frmAverbacoesPesquisa::localiza()
{
    const bool porData = optDtCadastro->isChecked();
    if (porData && (!txtDtInicial->data().isValid() || !txtDtFinal->data().isValid()))
        return avisaNoCampo("Datas incorretas!!", txtDtInicial);
    const qint64 caixa = Valor(txtCaixaInicial->texto());
    FiltroAverbacoes filtro = porData ? FiltroAverbacoes::porDatas(txtDtInicial->data(), txtDtFinal->data())
                                      : FiltroAverbacoes::porCaixas(caixa, caixa);
    if (!porData) filtro.e("a.TERMO_AVB BETWEEN ? AND ?", {Valor(txtInicial->texto()), Valor(txtFinal->texto())});
    if (const QString tipo = cmbAvTipo->texto().trimmed(); tipo != todosOsTipos) filtro.e("a.NOME_AVB = ? COLLATE PT", {tipo});
    if (cbTipoAvb->indice() > 0) filtro.e("a.CD_DESTINO = ?", {cbTipoAvb->indice()});

    const int linhas = listaAverbacoes(filtro);
    if (!linhas) return escolheModo();
    ProgressBar1->setMaximum(linhas);
    ProgressBar1->setValue(linhas);
    mostraLista();
    foca(DataGrid1);
}

void frmAverbacoesPesquisa::mostraLista()
{
    DataGrid1->dados(clsBaseRc(Banco::TMP)
                         .Executa("SELECT '' AS SEL, TERMO, LIVRO, FOLHA, TERMO_AVB, CAIXA_AVB, ID_AVB, DT_AVB, NOME_AVB, "
                                  "CD_DESTINO, ID_SEQ, NOME_PESSOA, "
                                  "NOME_NOIVO, NOME_NOIVA, TEXTO FROM TMP_AVB ORDER BY CD_DESTINO, ID_SEQ"));
    mostraDetalhes();
}

void frmAverbacoesPesquisa::mostraDetalhes()
{
    for (QWidget *campo : QList<QWidget *>{txtTipo, txtLivro, txtTermo, txtFolha, txtNome, txtTexto}) escreve(campo, "");
    if (DataGrid1->linha() < 0) return;
    const clsRegistros &r = DataGrid1->registros();
    txtTexto->setText(r["TEXTO"]);
    using enum Averbacao::Destino;
    const auto destino = Averbacao::Destino(r["CD_DESTINO"].toInt());
    if (destino < Nascimento || destino > Obito) return;
    txtTipo->setText(QString(livroAverbado(destino).tipo).toUpper());
    txtLivro->setText(r["LIVRO"]);
    txtTermo->setText(r["TERMO"]);
    txtFolha->setText(r["FOLHA"]);
    txtNome->setText(destino == Casamento ? QString(r["NOME_NOIVO"] + " e " + r["NOME_NOIVA"]) : r["NOME_PESSOA"]);
}

/// A divorce that goes is an alteration of the marriage.
static bool podeAlterar(Averbacao::Destino destino)
{
    using enum Averbacao::Destino;
    return destino < Nascimento || destino > Obito || livroAverbado(destino).podeAlterar();
}

/// A recognition, an adoption or a cancellation. One to which the clerk gave a title of her own is not known as such.
static bool mudouRegistro(const QString &titulo)
{
    return std::ranges::any_of(tiposDeAverbacao(), [&](const TipoAverbacao &tipo) {
        return regraDoTipo(tipo.codigo).efeito != RegraAverbacao::Efeito::Nenhum &&
               titulo.compare(tipo.nome, Qt::CaseInsensitive) == 0;
    });
}

void frmAverbacoesPesquisa::exclui()
{
    if (!DataGrid1->linhas()) return;
    QList<qint64> marcadas;
    bool pode = true, mudaram = false;
    for (const auto &linha : DataGrid1->registros()) {
        if (!DataGrid1->marcada(linha.n)) continue;
        marcadas << linha.valor("ID_AVB").toLongLong();
        pode &= podeAlterar(Averbacao::Destino(linha["CD_DESTINO"].toInt()));
        mudaram |= mudouRegistro(linha["NOME_AVB"]);
    }
    if (marcadas.isEmpty()) return mensagem("Nenhum registro foi marcado para exclusão !", Icone::Nenhum);
    if (!pode) return clsPermissao::MsgDeNaoPermitido();
    QString texto = "Exclui averbações selecionadas?";
    if (mudaram) texto += "\nO que elas mudaram no registro continua mudado: corrija-o na tela dele.";
    if (pergunta(texto, Padrao::Nao) && excluiAverbacoes(marcadas)) mostraLista();
}
