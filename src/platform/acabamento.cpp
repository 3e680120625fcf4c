#include "acabamento.h"
#include "estilo.h"
#include <QComboBox>
#include <QGridLayout>
#include <QGroupBox>
#include <QLabel>
#include <QLineEdit>
#include <QPushButton>
#include <QTabWidget>
#include <QTextEdit>
#include <algorithm>
#include <map>

static bool comecaCom(const QString &legenda, std::initializer_list<const char16_t *> inicios)
{
    const QString limpa = legenda.trimmed().remove('&');
    return std::ranges::any_of(inicios, [&](QStringView inicio) { return limpa.startsWith(inicio, Qt::CaseInsensitive); });
}

QWidget *destaca(QWidget *controle)
{
    if (qobject_cast<QPushButton *>(controle)) {
        controle->setProperty("destacado", true);
    } else {
        QFont forte = controle->font();
        forte.setBold(true);
        controle->setFont(forte);
    }
    return controle;
}

bool destacado(const QWidget *controle) { return controle && controle->property("destacado").toBool(); }

bool retorna(const QWidget *controle)
{
    const auto *botao = qobject_cast<const QPushButton *>(controle);
    if (!botao || botao->text().trimmed().contains(' ')) return false; // "Fechar Caixa" is an action
    return comecaCom(botao->text(), {u"Retorn", u"Fecha", u"Sair", u"Volta"});
}

static QList<QPushButton *> botoesAVista(const QWidget *janela)
{
    QList<QPushButton *> botoes = janela->findChildren<QPushButton *>();
    botoes.removeIf([janela](const QPushButton *b) { return b->window() != janela || !b->isVisibleTo(janela); });
    return botoes;
}

QPushButton *botaoDeRetorno(const QWidget *janela)
{
    for (QPushButton *botao : botoesAVista(janela))
        if (retorna(botao) && botao->isEnabled()) return botao;
    return nullptr;
}

/// The button with the first of these verbs, or else the window's only action.
static void destacaQuemConfirma(const QWidget *janela)
{
    QList<QPushButton *> acoes = janela->findChildren<QPushButton *>();
    if (std::ranges::any_of(acoes, destacado)) return;
    acoes.removeIf([](const QPushButton *b) {
        const QString legenda = b->text().trimmed();
        const bool doCampo = legenda.size() < 2 || legenda == "...";
        return b->isHidden() || doCampo || retorna(b) || comecaCom(legenda, {u"Cancel", u"Exclu", u"Limpa", u"Para"});
    });
    for (const char16_t *verbo : {u"Confirm", u"Grava", u"Finaliz", u"OK", u"Selecion", u"Abrir", u"Importar Dados", u"Conectar",
                                  u"Processar", u"Localizar", u"Pesquisar"}) {
        const auto achado = std::ranges::find_if(acoes, [verbo](const QPushButton *b) { return comecaCom(b->text(), {verbo}); });
        if (achado == acoes.end()) continue;
        destaca(*achado);
        return;
    }
    if (acoes.size() == 1) destaca(acoes.first());
}

static QKeySequence atalho(QChar letra) { return QKeySequence::mnemonic(QString('&') + letra); }

void acertaAtalhos(QWidget *janela)
{
    QList<QPushButton *> botoes = botoesAVista(janela);
    std::ranges::stable_partition(botoes, retorna);
    std::ranges::stable_partition(botoes, destacado);
    QList<QKeySequence> tomados;
    QList<QPushButton *> repetidos;
    for (QPushButton *botao : botoes) {
        if (botao->shortcut().isEmpty()) continue;
        if (tomados.contains(botao->shortcut())) repetidos << botao;
        tomados << botao->shortcut();
    }
    if (repetidos.isEmpty()) return;
    for (const QAbstractButton *outro : janela->findChildren<QAbstractButton *>()) tomados << outro->shortcut();
    for (const QLabel *rotulo : janela->findChildren<QLabel *>())
        if (rotulo->buddy()) tomados << QKeySequence::mnemonic(rotulo->text());
    for (QPushButton *botao : repetidos) {
        const QString legenda = botao->text();
        const auto livre = std::ranges::find_if(
            legenda, [&](QChar c) { return c.unicode() < 128 && c.isLetter() && !tomados.contains(atalho(c)); });
        botao->setShortcut(livre == legenda.end() ? QKeySequence() : atalho(*livre));
        tomados << botao->shortcut();
    }
}

QString legendaComAtalho(const QPushButton *botao)
{
    QString legenda = botao->text();
    if (!legenda.contains('&') || legenda.contains("&&")) return legenda;
    const bool aPrimeira = QKeySequence::mnemonic(legenda) == botao->shortcut();
    const qsizetype marcada = legenda.indexOf('&');
    legenda.remove('&');
    if (aPrimeira) return legenda.insert(marcada, '&');
    for (qsizetype i = 0; i < legenda.size(); ++i)
        if (legenda[i].isLetter() && atalho(legenda[i]) == botao->shortcut()) return legenda.insert(i, '&');
    return legenda;
}

/// Fields that are the same in every window are known by their label.
static void acabaCampo(const QLabel *rotulo)
{
    auto *campo = qobject_cast<QLineEdit *>(rotulo->buddy());
    if (!campo) return;
    const QString nome = rotulo->text().remove('&').remove(':').trimmed().toLower();
    if (nome == "termo" || nome == "livro" || nome == "folha") destaca(campo);
    if (comecaCom(nome, {u"cidade", u"natural", u"muni"}) && campo->maxLength() > 20 && !campo->minimumWidth())
        campo->setMinimumWidth(campo->fontMetrics().horizontalAdvance("SÃO JOSÉ DO RIO PRETO") + 16);
}

using Rotulos = QList<QLabel *>;

/// Gathers the labels that begin a row at the left edge, by the edge's distance from that of the page.
static void juntaRotulos(QLayout *bloco, int recuo, std::map<int, Rotulos> &colunas)
{
    auto *grade = qobject_cast<QGridLayout *>(bloco);
    const bool deitado = qobject_cast<QHBoxLayout *>(bloco);
    for (int i = 0; bloco && i < bloco->count(); ++i) {
        int linha = 0, coluna = deitado ? i : 0, alto = 0, largo = 0;
        if (grade) grade->getItemPosition(i, &linha, &coluna, &alto, &largo);
        if (coluna > 0) continue;
        QWidget *w = bloco->itemAt(i)->widget();
        auto *rotulo = qobject_cast<QLabel *>(w);
        if (rotulo && grade) colunas[recuo] << rotulo;
        if (qobject_cast<QGroupBox *>(w) && w->layout())
            juntaRotulos(w->layout(), recuo + w->layout()->contentsMargins().left(), colunas);
        if (!w) juntaRotulos(bloco->itemAt(i)->layout(), recuo, colunas);
    }
}

static void alinhaRotulos(QLayout *pagina)
{
    constexpr int longoDemais = 170; // such a label would push the fields of all other frames aside
    std::map<int, Rotulos> colunas;
    juntaRotulos(pagina, 0, colunas);
    for (const auto &[recuo, rotulos] : colunas) {
        int largura = 0;
        for (const QLabel *rotulo : rotulos)
            if (const int sua = rotulo->sizeHint().width(); !rotulo->isHidden() && sua < longoDemais)
                largura = std::max(largura, sua);
        for (QLabel *rotulo : rotulos)
            if (!rotulo->text().isEmpty() && rotulo->sizeHint().width() < largura) rotulo->setMinimumWidth(largura);
    }
}

/// A frame inside another has no border, so it needs no margin.
static void acabaQuadro(QGroupBox *quadro)
{
    if (!quadro->layout() || !dentroDeQuadro(quadro)) return;
    quadro->layout()->setContentsMargins(0, quadro->title().isEmpty() ? 0 : 4, 0, 2);
}

static bool semBorda(QLayoutItem *item)
{
    if (auto *coluna = qobject_cast<QVBoxLayout *>(item->layout())) return coluna->count() && semBorda(coluna->itemAt(0));
    return qobject_cast<QGridLayout *>(item->layout()) || dentroDeQuadro(qobject_cast<QGroupBox *>(item->widget()));
}

/// Forms and borderless frames are told apart from what stands beside them by a wider gap.
static void afastaQuadros(QHBoxLayout *fila)
{
    int formularios = 0;
    for (int i = 0; i < fila->count(); ++i) formularios += semBorda(fila->itemAt(i));
    if (!formularios) return;
    for (QLayout *interno : fila->findChildren<QLayout *>(Qt::FindDirectChildrenOnly))
        if (interno->spacing() >= 0) interno->setSpacing(interno->spacing()); // else it would inherit the gap
    fila->setSpacing(formularios > 1 ? 3 * margemDoQuadro : 3 * margemDoQuadro / 2);
}

/// Short fields of one column that are nearly as wide as each other end on one line.
static void igualaCampos(const QGridLayout *grade)
{
    constexpr int quaseIgual = 32, curto = 200;
    for (int coluna = 0; coluna < grade->columnCount(); ++coluna) {
        std::multimap<int, QWidget *, std::greater<>> porLargura;
        for (int linha = 0; linha < grade->rowCount(); ++linha) {
            const QLayoutItem *item = grade->itemAtPosition(linha, coluna);
            QWidget *campo = item && item->alignment() & Qt::AlignLeft ? item->widget() : nullptr;
            if (qobject_cast<QLineEdit *>(campo) || qobject_cast<QComboBox *>(campo))
                porLargura.emplace(item->sizeHint().width(), campo);
        }
        int modelo = 0;
        for (const auto &[largura, campo] : porLargura) {
            if (!modelo || modelo > curto || modelo - largura > quaseIgual) modelo = largura;
            if (largura && largura < modelo) campo->setMinimumWidth(modelo);
        }
    }
}

/// A text that is only read gets the grey of read-only fields, and a margin. The editor shows a sheet of paper instead.
static void acabaLeitura(QTextEdit *texto)
{
    if (!texto->isReadOnly() || texto->inherits("ctlEditorTexto")) return;
    texto->viewport()->setBackgroundRole(QPalette::Window);
    texto->document()->setDocumentMargin(margemDoQuadro);
}

void daAcabamento(QWidget *janela)
{
    destacaQuemConfirma(janela);
    acertaAtalhos(janela);
    for (QGroupBox *quadro : janela->findChildren<QGroupBox *>()) acabaQuadro(quadro);
    for (QHBoxLayout *fila : janela->findChildren<QHBoxLayout *>()) afastaQuadros(fila);
    for (const QLabel *rotulo : janela->findChildren<QLabel *>()) acabaCampo(rotulo);
    for (const QGridLayout *grade : janela->findChildren<QGridLayout *>()) igualaCampos(grade);
    for (QTextEdit *texto : janela->findChildren<QTextEdit *>()) acabaLeitura(texto);
    alinhaRotulos(janela->layout());
    for (const QTabWidget *abas : janela->findChildren<QTabWidget *>())
        for (int i = 0; i < abas->count(); ++i) alinhaRotulos(abas->widget(i)->layout());
}

int larguraDoTitulo(const QWidget *janela)
{
    constexpr int botoesDaMoldura = 130;
    return janela->fontMetrics().horizontalAdvance(janela->windowTitle()) * 11 / 10 + botoesDaMoldura; // frames write in bold
}
