#include "annotations/frmSpell.h"
#include "core/Functions.h"
#include "platform/clsBaseRc.h"

static const QString titulo = "Corretor - Vessora";
static constexpr int larguraDoCampo = 26;

static QString comoNoDicionario(const QString &texto) { return Functions::LimpaTextoSql(texto).trimmed().toUpper(); }

static bool conhecida(const QString &palavra)
{
    const clsRegistros achada = leituraExigida(
        Banco::RC, "SELECT 1 FROM SISTEMA_CORRETOR WHERE rowid IN nome_igual('SISTEMA_CORRETOR', 'no_palavra', ?)", {palavra});
    return achada.RecordCount();
}

static bool inclui(const QString &palavra)
{
    return clsBaseRc(Banco::RC).ExeCommand("INSERT INTO SISTEMA_CORRETOR (no_palavra) VALUES (?)", {palavra}) == 1;
}

void clsSpell::confere(const QList<std::pair<QString, QString>> &nomes, QWidget *dono)
{
    const auto j = nova<frmSpell>();
    j->ProgressBar1->setMaximum(int(nomes.size()));
    int passo = 0;
    for (const auto &[campo, nome] : nomes) {
        j->ProgressBar1->setValue(++passo);
        j->Pesquisa(campo, nome);
    }
    j->List1->setIndice(0);
    j->mostraModal(dono);
}

frmSpell::frmSpell() : clsJanela("frmSpell", "Corretor Ortográfico - Vessora")
{
    cmdIncluirPalavra->setText("&Incluir palavra");
    cmdAbrirDicionario->setText("&Abrir Dicionário");
    cmdRetornar->setText("&Retornar");
    cmdIncluiNova->setText("Incluir &Nova");
    cmdExcluir->setText("Excl&uir");
    auto *colunas = new QLabel(QString("Nome do Campo").leftJustified(larguraDoCampo) + " Palavra Incorreta");
    for (QWidget *alinhado : QList<QWidget *>{colunas, List1}) alinhado->setFont(QFont("Courier New"));
    List1->linhas(7);
    List1->setMinimumWidth(520);
    DataGrid1->colunas({{"Palavra", 5000}});
    DataGrid1->altura(9);
    fraDicionario->setTitle("Dicionário");
    monta(coluna({colunas, estica(List1), ProgressBar1, botoes({cmdIncluirPalavra, cmdAbrirDicionario, cmdRetornar}),
                  quadro(fraDicionario, coluna({DataGrid1, linha({lblTotal, mola(), cmdIncluiNova, cmdExcluir})}))}));
    fraDicionario->hide();
    ao(cmdIncluirPalavra, [this] { incluiListada(); });
    ao(cmdAbrirDicionario, [this] { alternaDicionario(); });
    ao(cmdIncluiNova, [this] { incluiNova(); });
    ao(cmdExcluir, [this] { exclui(); });
    ao(cmdRetornar, [this] { descarrega(); });
}

void frmSpell::Pesquisa(const QString &campo, const QString &texto)
{
    const QStringList palavras = comoNoDicionario(texto).split(' ', Qt::SkipEmptyParts);
    for (const QString &palavra : palavras)
        if (!conhecida(palavra)) List1->acrescenta(campo.leftJustified(larguraDoCampo) + ' ' + palavra, palavra);
}

void frmSpell::incluiListada()
{
    if (List1->indice() < 0 || !pergunta("Inclui palavra?")) return;
    const QString palavra = List1->dado().toString();
    if (!conhecida(palavra) && !inclui(palavra)) return;
    List1->remove(List1->indice());
    if (visivel(fraDicionario)) mostraDicionario();
}

void frmSpell::incluiNova()
{
    const QString palavra = comoNoDicionario(digita("Digite a nova palavra", "Vessora"));
    if (palavra.isEmpty()) return mensagem("Digite um nome para cadastrad!");
    if (conhecida(palavra)) {
        mensagem("O nome já existe!", Icone::Informacao, titulo);
        return foca(cmdIncluiNova);
    }
    if (inclui(palavra))
        mensagem("Palavra cadastrada com sucesso!", Icone::Informacao, titulo);
    else
        mensagem("Não foi possível incluir!", Icone::Critico, titulo);
    mostraDicionario();
}

void frmSpell::exclui()
{
    if (DataGrid1->linha() < 0 || !pergunta("Exclui palavra?", "Vessora", Padrao::Nao)) return;
    if (clsBaseRc(Banco::RC).ExeCommand("DELETE FROM SISTEMA_CORRETOR WHERE no_palavra = ? COLLATE PT", {DataGrid1->valor(0)}) >
        0)
        mensagem("Nome excluído com sucesso!", Icone::Informacao, titulo);
    else
        mensagem("Não foi possível Excluir!", Icone::Critico, titulo);
    mostraDicionario();
}

void frmSpell::alternaDicionario()
{
    const bool abre = !visivel(fraDicionario);
    cmdAbrirDicionario->setText(abre ? "Fech&ar Dicionário" : "&Abrir Dicionário");
    fraDicionario->setVisible(abre);
    if (abre) mostraDicionario();
    const QPoint centro = geometry().center();
    layout()->activate();
    resize(width(), sizeHint().height());
    move(pos() + centro - geometry().center());
}

void frmSpell::mostraDicionario()
{
    DataGrid1->dados(clsBaseRc(Banco::RC).Executa("SELECT no_palavra FROM SISTEMA_CORRETOR ORDER BY no_palavra COLLATE PT"));
    lblTotal->setText(QString("%1 nomes").arg(DataGrid1->linhas()));
}
