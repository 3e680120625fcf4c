#include "ctlEditorTexto.h"
#include "Caminhos.h"
#include "controles.h"
#include "gravaArquivo.h"
#include "imprimePapel.h"
#include <QAbstractTextDocumentLayout>
#include <QActionGroup>
#include <QDir>
#include <QFontDatabase>
#include <QLabel>
#include <QMimeData>
#include <QPageRanges>
#include <QPainter>
#include <QPrinter>
#include <QScrollBar>
#include <QTextDocumentFragment>
#include <QTextFrame>
#include <QToolBar>

ctlEditorTexto::ctlEditorTexto(QWidget *dono) : QTextEdit(dono), m_impedimento(new QLabel(this))
{
    QPalette amarelo;
    amarelo.setColor(QPalette::Window, {0xff, 0xf3, 0xc4});
    m_impedimento->setPalette(amarelo);
    m_impedimento->setBackgroundRole(QPalette::Window);
    m_impedimento->setAutoFillBackground(true);
    m_impedimento->setMargin(4);
    m_impedimento->setFont(QApplication::font());
    setFont(QFont("Arial", 12));
    setTabStopDistance(pixels(720));
    setLineWrapMode(FixedPixelWidth);
    setVerticalScrollBarPolicy(Qt::ScrollBarAlwaysOn);
    document()->setUseDesignMetrics(true); // lines break where they break on paper
    connect(document(), &QTextDocument::contentsChanged, this, [this] { m_papel.reset(); });
    apresenta("");
}

bool ctlEditorTexto::carrega(const QString &caminho)
{
    QFile arquivo(Caminhos::nativo(caminho));
    if (arquivo.open(QIODevice::ReadOnly) && mostraRtf(arquivo.readAll())) return true;
    clear();
    m_pagina = {};
    const bool alcance = QFileInfo(arquivo).dir().exists(); // else a document may be there, and an empty one would replace it
    if (arquivo.size())
        apresenta("O documento existe, mas não pôde ser lido.");
    else
        apresenta(alcance ? "" : "A pasta deste documento não está acessível.");
    return false;
}

bool ctlEditorTexto::mostraRtf(const QByteArray &rtf)
{
    bool perdas = false;
    if (!Rtf::le(rtf, document(), &m_pagina, &perdas)) return false;
    apresenta(perdas
                  ? "Este documento tem figuras ou outras partes que se perderiam aqui: pode ser lido e impresso, não alterado."
                  : "");
    return true;
}

static void poeMargens(QTextDocument *documento, const Pagina &pagina)
{
    QTextFrameFormat margens = documento->rootFrame()->frameFormat();
    margens.setLeftMargin(pixels(pagina.esquerda));
    margens.setTopMargin(pixels(pagina.topo));
    margens.setRightMargin(pixels(pagina.direita));
    margens.setBottomMargin(pixels(pagina.base));
    documento->rootFrame()->setFrameFormat(margens);
}

void ctlEditorTexto::apresenta(const QString &impedimento)
{
    poeMargens(document(), m_pagina);
    document()->clearUndoRedoStacks();
    document()->setModified(false);
    setLineWrapColumnOrWidth(qRound(pixels(m_pagina.largura)));
    setReadOnly(!impedimento.isEmpty());
    m_impedimento->setText(impedimento);
    m_impedimento->setVisible(isReadOnly());
    arruma();
    moveCursor(QTextCursor::Start);
    emit currentCharFormatChanged(currentCharFormat()); // the formatting bar follows
}

bool ctlEditorTexto::salva(const QString &caminho)
{
    if (isReadOnly()) return false;
    if (!gravaArquivo(caminho, Rtf::grava(document(), m_pagina))) return false;
    document()->setModified(false);
    return true;
}

const QTextDocument *ctlEditorTexto::papel() const // the editor's own document stays one endless page
{
    if (!m_papel) {
        m_papel.reset(document()->clone());
        poeMargens(m_papel.get(), m_pagina); // clear() takes them from the editor
        m_papel->setUseDesignMetrics(true);
        m_papel->setPageSize({pixels(m_pagina.largura), pixels(m_pagina.altura)});
    }
    return m_papel.get();
}

int ctlEditorTexto::paginas() const { return papel()->pageCount(); }

void ctlEditorTexto::desenhaPagina(QPainter *pintor, int pagina) const
{
    const QSizeF folha = papel()->pageSize();
    QAbstractTextDocumentLayout::PaintContext contexto;
    contexto.clip = QRectF({0, (pagina - 1) * folha.height()}, folha);
    contexto.palette.setColor(QPalette::Text, Qt::black);
    pintor->save();
    pintor->scale(1 / pixels(1), 1 / pixels(1));
    pintor->translate(0, -contexto.clip.top());
    pintor->setClipRect(contexto.clip, Qt::IntersectClip);
    papel()->documentLayout()->draw(pintor, contexto);
    pintor->restore();
}

bool ctlEditorTexto::imprime(QPrinter *impressora, const QString &titulo) const
{
    const QPageRanges escolhidas = impressora->pageRanges();
    QList<int> folhas;
    for (int copia = 0; copia < impressora->copyCount(); ++copia)
        for (int n = 1; n <= paginas(); ++n)
            if (escolhidas.isEmpty() || escolhidas.contains(n)) folhas << n;
    if (folhas.isEmpty()) return false;

    const bool deitada = m_pagina.largura > m_pagina.altura;
    const QSizeF papel = QSizeF(m_pagina.largura, m_pagina.altura) / 20;
    impressora->setDocName(titulo);
    impressora->setCopyCount(1); // they are among the sheets
    impressora->setFullPage(true);
    impressora->setPageSize(QPageSize(deitada ? papel.transposed() : papel, QPageSize::Point));
    impressora->setPageOrientation(deitada ? QPageLayout::Landscape : QPageLayout::Portrait);

    QPainter pintor;
    if (!pintor.begin(impressora)) return false;
    pintor.scale(impressora->resolution() / 1440., impressora->resolution() / 1440.);
    for (int i = 0; i < folhas.size(); ++i) {
        if (i > 0 && !impressora->newPage()) return false;
        desenhaPagina(&pintor, folhas[i]);
    }
    return pintor.end() && aceitou(*impressora);
}

void ctlEditorTexto::insertFromMimeData(const QMimeData *dados)
{
    if (isReadOnly() || !dados->hasHtml()) return QTextEdit::insertFromMimeData(dados);
    QTextDocument copiado, guardado; // the clerk sees at once what the file will keep: no pictures, for one
    copiado.setDefaultFont(font());
    copiado.setHtml(dados->html());
    Rtf::le(Rtf::grava(&copiado), &guardado);
    textCursor().insertFragment(QTextDocumentFragment(&guardado));
    ensureCursorVisible();
}

void ctlEditorTexto::resizeEvent(QResizeEvent *evento)
{
    QTextEdit::resizeEvent(evento);
    arruma();
}

void ctlEditorTexto::arruma() // the page in the middle, below the line that says why it is locked
{
    const int lado = qMax(0, (contentsRect().width() - verticalScrollBar()->width() - lineWrapColumnOrWidth()) / 2);
    const int topo = isReadOnly() ? m_impedimento->sizeHint().height() : 0;
    setViewportMargins(lado, topo, lado, 0);
    m_impedimento->setGeometry({contentsRect().topLeft(), QSize(contentsRect().width(), topo)});
}

static void mostraNaLista(ctlCombo *lista, const QString &texto)
{
    if (lista->findText(texto) < 0) lista->addItem(texto); // a document brings fonts of its own
    lista->setCurrentIndex(lista->findText(texto));
}

QToolBar *barraFormatacao(ctlEditorTexto *texto)
{
    auto *barra = new QToolBar;
    auto *fontes = new ctlCombo, *tamanhos = new ctlCombo;
    QStringList nomes = QFontDatabase::families() + QStringList{"Arial", "Courier New", "Times New Roman"}; // known everywhere
    nomes.removeDuplicates();
    nomes.sort(Qt::CaseInsensitive);
    fontes->addItems(nomes);
    fontes->setToolTip("Fonte");
    tamanhos->setToolTip("Tamanho da fonte");
    for (const int t : {8, 9, 10, 11, 12, 14, 16, 18, 20, 24, 28, 36, 48, 72}) tamanhos->addItem(QString::number(t));
    barra->addWidget(fontes);
    barra->addWidget(tamanhos);
    QObject::connect(fontes, &QComboBox::textActivated, texto, [=](const QString &nome) {
        texto->setFontFamily(nome);
        texto->setFocus();
    });
    QObject::connect(tamanhos, &QComboBox::textActivated, texto, [=](const QString &pontos) {
        texto->setFontPointSize(QLocale().toDouble(pontos));
        texto->setFocus();
    });

    const auto acao = [=](const QString &icone, const QString &dica, const QList<QKeySequence> &teclas, auto f) {
        QAction *a = barra->addAction(::icone(icone), dica, f);
        a->setCheckable(true);
        a->setShortcuts(teclas);
        a->setShortcutContext(Qt::WidgetShortcut);
        texto->addAction(a);
        return a;
    };
    barra->addSeparator();
    QAction *negrito = acao("negrito", "Negrito (Ctrl+N)", {Qt::CTRL | Qt::Key_N, Qt::CTRL | Qt::Key_B},
                            [=](bool sim) { texto->setFontWeight(sim ? QFont::Bold : QFont::Normal); });
    QAction *italico = acao("italico", "Itálico (Ctrl+I)", {Qt::CTRL | Qt::Key_I}, [=](bool sim) { texto->setFontItalic(sim); });
    QAction *sublinhado = acao("sublinhado", "Sublinhado (Ctrl+S)", {Qt::CTRL | Qt::Key_S, Qt::CTRL | Qt::Key_U},
                               [=](bool sim) { texto->setFontUnderline(sim); });
    barra->addSeparator();
    auto *lados = new QActionGroup(barra);
    for (const auto &[icone, dica, lado] :
         {std::tuple("esquerda", "Alinhar à esquerda", Qt::AlignLeft), std::tuple("centro", "Centralizar", Qt::AlignHCenter),
          std::tuple("direita", "Alinhar à direita", Qt::AlignRight),
          std::tuple("justificado", "Justificar", Qt::AlignJustify)}) {
        QAction *a = acao(icone, dica, {}, [texto, lado = lado] { texto->setAlignment(lado); });
        a->setData(int(lado));
        lados->addAction(a);
    }

    const auto atualiza = [=] {
        const QFont fonte = texto->currentFont();
        mostraNaLista(fontes, fonte.family());
        mostraNaLista(tamanhos, QLocale().toString(fonte.pointSizeF()));
        negrito->setChecked(fonte.bold());
        italico->setChecked(fonte.italic());
        sublinhado->setChecked(fonte.underline());
        for (QAction *a : lados->actions()) a->setChecked(texto->alignment() & Qt::Alignment(a->data().toInt()));
        barra->setEnabled(!texto->isReadOnly());
    };
    QObject::connect(texto, &QTextEdit::currentCharFormatChanged, barra, atualiza);
    QObject::connect(texto, &QTextEdit::cursorPositionChanged, barra, atualiza);
    atualiza();
    return barra;
}
