#include "clsImpressora.h"
#include "Caminhos.h"
#include "acao.h"
#include "imprimePapel.h"
#include "mensagens.h"
#include "portaBruta.h"
#include <QFile>
#include <QPainter>
#include <QPrinter>
#include <QPrinterInfo>
#include <QRegularExpression>
#include <utility>

// A text-only printer has twelve letters and six lines to the inch; in twips:
static constexpr int colunaDeTexto = 120, linhaDeTexto = 240;
// Courier New, in twips for each point of its size. The line is not the font's own: forms count on this one.
static constexpr double larguraPorPonto = 12, linhaPorPonto = 22.66, basePorPonto = 16;

QList<clsImpressora::Instalada> clsImpressora::instaladas()
{
    if (papelNoTeste) return instaladasNoTeste;
    static const QRegularExpression semGrafico("text.only|\\braw\\b", QRegularExpression::CaseInsensitiveOption);
    QList<Instalada> r;
    for (const QPrinterInfo &i : QPrinterInfo::availablePrinters())
        r << Instalada{i.printerName(), i.location(), i.makeAndModel().contains(semGrafico)};
    return r;
}

void clsImpressora::escolhe(const QString &nome, const QString &lugar)
{
    *this = {};
    m_nome = nome;
    m_lugar = lugar;
}

QString clsImpressora::nome() const
{
    if (!m_nome.isEmpty()) return m_nome;
    const QList<Instalada> todas = instaladas();
    for (const Instalada &i : todas)
        if (i.nome == QPrinterInfo::defaultPrinterName()) return i.nome;
    return todas.isEmpty() ? "" : todas[0].nome;
}

static bool ehPdf(const QString &lugar) { return lugar.endsWith(".pdf", Qt::CaseInsensitive); }

bool clsImpressora::somenteTexto() const
{
    if (!m_somenteTexto) {
        m_somenteTexto = Caminhos::ehPorta(m_lugar);
        const QString qual = nome();
        for (const Instalada &i : instaladas())
            if (i.nome == qual && i.somenteTexto && !ehPdf(m_lugar)) m_somenteTexto = true;
    }
    return *m_somenteTexto;
}

static std::unique_ptr<QPrinter> abre(const QString &nome, const QString &lugar)
{
    auto p = std::make_unique<QPrinter>(QPrinter::HighResolution);
    if (ehPdf(lugar))
        p->setOutputFileName(Caminhos::nativo(lugar));
    else if (QPrinterInfo::availablePrinterNames().contains(nome))
        p->setPrinterName(nome);
    // Qt starts with margins of its own. Places count from the corner of what the printer reaches; a PDF will be printed later.
    const bool pdf = p->outputFormat() == QPrinter::PdfFormat;
    p->setPageMargins(pdf ? QMarginsF(18, 18, 18, 18) : p->pageLayout().minimumMargins(), QPageLayout::Point);
    return p;
}

bool clsImpressora::escolheNoDialogo()
{
    const auto p = abre(nome(), m_lugar);
    if (!dialogoImpressao(p.get())) return false;
    QString arquivo = p->outputFileName();
    if (!arquivo.isEmpty() && !ehPdf(arquivo)) arquivo += ".pdf"; // a file is known by its ending
    escolhe(p->printerName(), arquivo);
    copias = p->copyCount();
    return true;
}

void clsImpressora::comeca()
{
    if (m_itens.isEmpty()) m_folha = abre(nome(), m_lugar)->pageLayout().paintRectPixels(1440).size();
}

void clsImpressora::imprime(const QString &linha)
{
    comeca();
    const bool corre = somenteTexto(); // on continuous paper
    const double altura = corre ? linhaDeTexto : pontos() * linhaPorPonto;
    static const QRegularExpression resto("\\s+$");
    for (const QString &l : QString(linha).remove('\r').split('\n')) {
        if (!corre && y == m_abaixo && y + altura > m_folha.height()) novaPagina();
        m_itens << Item{*this, m_pagina, x, y, QString(l).remove(resto), {}, {}};
        x = 0;
        y += altura;
        m_abaixo = y;
    }
}

void clsImpressora::imprimeNaColuna(int coluna, const QString &linha)
{
    x = qMax(0, coluna - 1) * (somenteTexto() ? colunaDeTexto : larguraPorPonto * pontos());
    imprime(linha);
}

void clsImpressora::imprimeEm(double topo, int brancos, const QString &linha, double esquerda)
{
    m_abaixo = -1; // it stands where the form wants it, near the foot too
    x = esquerda;
    y = topo;
    imprime(QString(brancos, ' ') + linha);
}

void clsImpressora::imagem(const QRectF &onde, const QImage &imagem)
{
    comeca();
    QRectF lugar({}, QSizeF(imagem.size()).scaled(onde.size(), Qt::KeepAspectRatio));
    lugar.moveCenter(onde.center());
    m_itens << Item{*this, m_pagina, 0, 0, {}, lugar, imagem};
}

void clsImpressora::novaPagina()
{
    if (m_itens.isEmpty()) return;
    ++m_pagina;
    x = 0;
    y = 0;
    m_abaixo = 0;
}

void clsImpressora::cancela()
{
    m_itens.clear();
    m_pagina = 0;
    copias = 1;
    x = 0;
    y = 0;
    m_abaixo = 0;
}

static QFont fonte(const Letra &letra)
{
    QFont f("Courier New");
    f.setStyleHint(QFont::Monospace);
    f.setPixelSize(qRound(letra.pontos() * 20));
    f.setBold(letra.negrito);
    f.setStretch(letra.expandido ? 200 : 100);
    f.setHintingPreference(QFont::PreferNoHinting);
    return f;
}

Papel clsImpressora::papel() const
{
    Papel p{m_folha, m_itens.isEmpty() ? 0 : m_itens.last().pagina + 1, {}, {}};
    double largura = m_folha.width();
    int pagina = 0;
    for (const Item &i : m_itens) {
        for (; pagina < i.pagina; ++pagina) p.textos << "\f";
        if (i.imagem.isNull()) p.textos << QString(qRound(i.x / larguraPorPonto / i.letra.pontos()), ' ') + i.texto;
        if (encolhe) largura = qMax(largura, i.x + i.texto.size() * i.letra.celula());
    }
    p.pinta = [itens = m_itens, escala = m_folha.width() / largura](QPainter &pintor, int pagina) {
        pintor.scale(escala, escala);
        for (const Item &i : itens) {
            if (i.pagina != pagina) continue;
            pintor.setFont(fonte(i.letra));
            if (i.imagem.isNull())
                pintor.drawText(QPointF(i.x, i.y + basePorPonto * i.letra.pontos()), i.texto);
            else
                pintor.drawImage(i.onde, i.imagem);
        }
    };
    return p;
}

void impressoraNaoRespondeu(const QString &qual) { throw NaoImprimiu(("A impressora não respondeu: " + qual).trimmed()); }

/// Where no printer is installed and no file was chosen, the system's dialog offers one. It keeps the clerk's letters.
/// Gives the copies asked for there: they hold for this document, not for the next.
static int exigeDestino(clsImpressora &impressora)
{
    if (!impressora.nome().isEmpty() || !impressora.porta().isEmpty()) return 1;
    const Letra letra = impressora;
    if (!impressora.escolheNoDialogo()) throw NaoImprimiu("Nenhuma impressora foi escolhida. Nada foi impresso.");
    static_cast<Letra &>(impressora) = letra;
    return std::exchange(impressora.copias, 1);
}

/// A run of letters is several documents. Each takes a file of its own, "cartas (2).pdf", or only the last would be left.
static QString proximoPdf(const QString &escrito)
{
    static const QRegularExpression fim(R"(( \(\d+\))?\.pdf$)", QRegularExpression::CaseInsensitiveOption);
    const QString raiz = QString(escrito).remove(fim);
    for (int n = 2;; ++n) {
        QString livre = raiz + QString(" (%1).pdf").arg(n);
        if (!QFile::exists(Caminhos::nativo(livre))) return livre;
    }
}

void clsImpressora::encerra()
{
    const Papel p = papel();
    const QList<Item> itens = m_itens;
    const int pedidas = copias;
    cancela();
    if (!p.paginas) return;
    acao::exigeViva();
    const int vezes = std::max(pedidas, exigeDestino(*this));
    if (papelNoTeste) return papelNoTeste(p);
    const QString qual = nome();
    bool saiu = true;
    if (somenteTexto())
        for (int copia = 0; copia < vezes; ++copia)
            saiu = saiu && enviaPorta(m_lugar.isEmpty() ? qual : m_lugar, textoBruto(itens));
    else
        saiu = p.imprime(*abre(qual, m_lugar), vezes);
    if (!saiu) impressoraNaoRespondeu((qual + ' ' + m_lugar).trimmed());
    if (ehPdf(m_lugar)) m_lugar = proximoPdf(m_lugar);
}

QString letraSobreposta(QChar letra)
{
    static const QString acentuadas = "ÃãÀàÁáÂâÊêÈèÉéËëÎîÌìÍíÏïÔôÕõÓóÒòÖöÛûÚúÙùÜüÇç";
    static const QMap<QChar, QChar> marcas = {{u'\u0300', '`'}, {u'\u0301', '\''}, {u'\u0302', '^'},
                                              {u'\u0303', '~'}, {u'\u0308', u'¨'}, {u'\u0327', ','}};
    if (!acentuadas.contains(letra)) return letra;
    const QString partes = letra.decomposition();
    return QString(partes[0]) + '\b' + marcas[partes[1]];
}

/// A text between the control codes that switch its kind of letter on and off.
static QString comCodigos(const QString &original, const Letra &letra)
{
    static const QString esc = "\x1b";
    QString texto;
    for (const QChar c : original) texto += letra.sobrepoe ? letraSobreposta(c) : QString(c);
    if (letra.condensado) return esc + '\x0f' + texto + '\x12';
    if (letra.expandido) return esc + "W1" + texto + esc + "W0";
    return texto;
}

static int colunasOcupadas(int letras, const Letra &letra)
{
    if (letra.expandido) return 2 * letras;
    if (letra.condensado) return qCeil(letras * 10 / 17.0); // 17 of them stand in the place of 10
    return letras;
}

QString clsImpressora::textoBruto(QList<Item> itens)
{
    std::stable_sort(itens.begin(), itens.end(),
                     [](const Item &a, const Item &b) { return std::tie(a.pagina, a.y, a.x) < std::tie(b.pagina, b.y, b.x); });
    QString r;
    int pagina = 0, linha = 0, coluna = 0;
    double y = 0; // texts of one height share a row, others get the next free one
    for (const Item &i : itens) {
        if (i.texto.isEmpty()) continue;
        if (i.pagina > pagina) {
            r += "\r\n" + QString(i.pagina - pagina, '\f');
            pagina = i.pagina;
            linha = 0;
            coluna = 0;
            y = 0;
        }
        if (i.y != y) {
            const int desce = qMax(1, qRound(i.y / linhaDeTexto) - linha);
            for (int n = 0; n < desce; ++n) r += "\r\n";
            linha += desce;
            coluna = 0;
            y = i.y;
        }
        const int inicio = qRound(i.x / colunaDeTexto);
        if (inicio < coluna) { // printed over the first: bold
            r += '\r';
            coluna = 0;
        }
        r += QString(inicio - coluna, ' ') + comCodigos(i.texto, i.letra);
        coluna = inicio + colunasOcupadas(int(i.texto.size()), i.letra);
    }
    return r + "\r\n\f";
}

void imprimePapel(const Papel &papel)
{
    acao::exigeViva();
    const int vezes = exigeDestino(Impressora);
    if (papelNoTeste) return papelNoTeste(papel);
    const QString qual = Impressora.nome(), lugar = Impressora.porta();
    if (!papel.imprime(*abre(qual, lugar), vezes)) impressoraNaoRespondeu((qual + ' ' + lugar).trimmed());
    if (ehPdf(lugar)) Impressora.escolhe(qual, proximoPdf(lugar));
}
