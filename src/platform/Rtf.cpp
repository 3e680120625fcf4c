#include "Rtf.h"
#include "clsArquivoTexto.h"
#include <QGuiApplication>
#include <QRegularExpression>
#include <QScreen>
#include <QTextDocument>
#include <QTextList>
#include <QTextTable>

double pixels(double twips) { return twips * QGuiApplication::primaryScreen()->logicalDotsPerInch() / 1440; }
int twips(double pixels) { return qRound(pixels * 1440 / QGuiApplication::primaryScreen()->logicalDotsPerInch()); }

QString escapaRtf(const QString &valor)
{
    QString r;
    for (const QChar c : valor) {
        if (c == '\\' || c == '{' || c == '}')
            r += QString('\\') + c;
        else if (c == '\n')
            r += "\\line ";
        else if (c == '\t')
            r += "\\tab ";
        else if (c >= ' ')
            r += c;
    }
    return r;
}

static QString porNumero(QChar c) { return "\\u" + QString::number(qint16(c.unicode())) + '?'; }

QString comLetras(const QString &rtf)
{
    static const QRegularExpression palavra(R"(^\\u(c?)(-?\d+) ?)"), troca(R"(^[\r\n]*(\\'..|\\?[^{}\r\n]))");
    QList<int> trocas{1}; // for each open group: how many signs follow a number
    QString r;
    r.reserve(rtf.size());
    for (qsizetype i = 0; i < rtf.size(); ++i) {
        r += rtf[i];
        if (rtf[i] == '{') trocas << trocas.last();
        if (rtf[i] == '}' && trocas.size() > 1) trocas.removeLast();
        if (rtf[i] != '\\' || i + 1 == rtf.size()) continue;
        ++i;
        r += rtf[i];
        if (rtf[i] != 'u') continue;
        const auto m = palavra.match(rtf.mid(i - 1, 10)); // each match looks its whole text through
        if (!m.hasMatch()) continue;
        r.chop(2);
        i += m.capturedEnd() - 2;
        const int n = m.captured(2).toInt();
        if (!m.captured(1).isEmpty()) {
            trocas.last() = n;
            r += "\\uc1 ";
            continue;
        }
        const QChar letra = ushort(n); // half a sign stays a number: no regular expression reads a text that holds one
        r += letra.unicode() < 0x80 || letra.isSurrogate() ? porNumero(letra) : QString(letra);
        for (int j = 0; j < trocas.last(); ++j) i += troca.match(rtf.mid(i + 1, 6)).capturedLength();
    }
    return r;
}

/// Accents go by their Unicode number: as a byte, "É" reads as a Japanese letter in the fonts that LibreOffice makes of a .doc.
static QString porNumero(const QString &rtf)
{
    QString r;
    r.reserve(rtf.size());
    for (const QChar c : rtf)
        if (c.unicode() < 0x80)
            r += c;
        else
            r += porNumero(c);
    return r;
}

QString acertaAcentos(const QString &rtf)
{
    static const QRegularExpression fonte("\\\\fcharset1(?!\\d)"), pagina("\\\\ansicpg\\d+");
    return porNumero(rtf).replace(fonte, "\\fcharset0").replace(pagina, "\\ansicpg1252");
}

namespace {
class Escritor {
public:
    QByteArray documento(const QTextDocument *documento, const Pagina &p)
    {
        m_largura = p.largura - p.esquerda - p.direita;
        const QTextFrame *raiz = documento->rootFrame();
        for (auto i = raiz->begin(), seguinte = i; !i.atEnd(); i = seguinte) {
            ++seguinte;
            if (const auto *tabela = qobject_cast<QTextTable *>(i.currentFrame()))
                escreve(tabela);
            else if (i.currentBlock().length() != 1 || !seguinte.currentFrame()) // Qt hides an empty paragraph before a table
                for (const QTextBlock &b : blocos(i, seguinte)) escreve(b, "\\pard", "\\par\r\n");
        }

        QByteArray r = "{\\rtf1\\ansi\\ansicpg1252\\deff0{\\fonttbl";
        for (int i = 0; i < m_fontes.size(); ++i)
            r += "{\\f" + numero(i) + "\\fnil\\fcharset0 " + porNumero(escapaRtf(m_fontes[i])).toLatin1() + ";}";
        r += "}{\\colortbl;";
        for (const QColor &c : m_cores)
            r += "\\red" + numero(c.red()) + "\\green" + numero(c.green()) + "\\blue" + numero(c.blue()) + ';';
        r += "}\r\n\\paperw" + numero(p.largura) + "\\paperh" + numero(p.altura) + "\\margl" + numero(p.esquerda) + "\\margr" +
             numero(p.direita) + "\\margt" + numero(p.topo) + "\\margb" + numero(p.base) + "\r\n";
        return r + m_corpo + "}\r\n";
    }

private:
    static QByteArray numero(double n) { return QByteArray::number(qRound(n)); }
    static QByteArray medida(const char *palavra, double pixels)
    {
        return pixels ? palavra + numero(twips(pixels)) : QByteArray();
    }

    static const char *alinhamento(Qt::Alignment lado)
    {
        if (lado & Qt::AlignRight) return "\\qr";
        if (lado & Qt::AlignHCenter) return "\\qc";
        return lado & Qt::AlignJustify ? "\\qj" : "\\ql";
    }

    /// Paragraphs from one place to another; those of frames and inner tables follow one another.
    static QList<QTextBlock> blocos(QTextFrame::iterator i, const QTextFrame::iterator &fim)
    {
        QList<QTextBlock> r;
        for (; i != fim; ++i)
            if (const QTextFrame *f = i.currentFrame())
                r += blocos(f->begin(), f->end());
            else
                r += i.currentBlock();
        return r;
    }

    void escreve(const QTextTable *tabela)
    {
        const QTextTableFormat formato = tabela->format();
        const auto larguras = formato.columnWidthConstraints();
        for (int l = 0; l < tabela->rows(); ++l) {
            m_corpo += "\\trowd\\trgaph60" + medida("\\trleft", formato.leftMargin());
            int limite = twips(formato.leftMargin());
            for (int c = 0; c < tabela->columns(); ++c) {
                const QTextLength largura = larguras.value(c);
                limite += largura.type() == QTextLength::FixedLength ? twips(largura.rawValue()) : m_largura / tabela->columns();
                if (c + 1 < tabela->columns() && tabela->cellAt(l, c + 1) == tabela->cellAt(l, c)) continue; // one cell
                if (formato.border() > 0)
                    for (const char lado : {'t', 'l', 'b', 'r'}) m_corpo += QByteArray("\\clbrdr") + lado + "\\brdrs\\brdrw10";
                m_corpo += "\\cellx" + numero(limite);
            }
            m_corpo += "\r\n";
            for (int c = 0; c < tabela->columns(); c += tabela->cellAt(l, c).columnSpan()) {
                const QTextTableCell celula = tabela->cellAt(l, c);
                const auto textos = celula.row() == l ? blocos(celula.begin(), celula.end()) : QList<QTextBlock>();
                if (textos.isEmpty()) m_corpo += "\\pard\\intbl\\cell\r\n"; // below one that spans several rows
                for (const QTextBlock &b : textos) escreve(b, "\\pard\\intbl", b == textos.last() ? "\\cell\r\n" : "\\par\r\n");
            }
            m_corpo += "\\row\r\n";
        }
    }

    void escreve(const QTextBlock &bloco, const QByteArray &inicio, const QByteArray &fim)
    {
        const QTextBlockFormat f = bloco.blockFormat();
        double recuo = f.leftMargin() + f.indent() * bloco.document()->indentWidth();
        if (const QTextList *lista = bloco.textList()) recuo += lista->format().indent() * bloco.document()->indentWidth();

        m_corpo += inicio;
        if (f.pageBreakPolicy() & QTextFormat::PageBreak_AlwaysBefore) m_corpo += "\\pagebb";
        m_corpo += alinhamento(f.alignment());
        m_corpo += medida("\\li", recuo) + medida("\\ri", f.rightMargin()) + medida("\\fi", f.textIndent());
        m_corpo += medida("\\sb", f.topMargin()) + medida("\\sa", f.bottomMargin());
        if (f.lineHeightType() == QTextBlockFormat::ProportionalHeight)
            m_corpo += "\\sl" + numero(f.lineHeight() * 2.4) + "\\slmult1";
        else if (f.lineHeightType() == QTextBlockFormat::MinimumHeight || f.lineHeightType() == QTextBlockFormat::FixedHeight)
            m_corpo += medida(f.lineHeightType() == QTextBlockFormat::FixedHeight ? "\\sl-" : "\\sl", f.lineHeight());
        for (const QTextOption::Tab &t : f.tabPositions()) m_corpo += medida("\\tx", t.position + recuo + f.textIndent());

        if (bloco.length() == 1 || bloco.textList()) escreve(bloco.charFormat());
        if (const QTextList *lista = bloco.textList()) m_corpo += texto(lista->itemText(bloco) + ' ');
        for (auto i = bloco.begin(); !i.atEnd(); ++i) {
            const QTextCharFormat letra = i.fragment().charFormat();
            const bool grupo = letra.verticalAlignment() != QTextCharFormat::AlignNormal;
            if (grupo) m_corpo += '{'; // without braces LibreOffice drops the text that follows \super
            escreve(letra);
            m_corpo += texto(i.fragment().text());
            if (grupo) m_corpo += '}';
        }
        m_corpo += fim;
    }

    void escreve(const QTextCharFormat &f)
    {
        const QFont fonte = f.font();
        m_corpo += "\\plain\\f" + numero(posicao(m_fontes, fonte.family()));
        m_corpo += "\\fs" + numero(fonte.pointSizeF() > 0 ? fonte.pointSizeF() * 2 : twips(fonte.pixelSize()) / 10.0);
        if (fonte.bold()) m_corpo += "\\b";
        if (fonte.italic()) m_corpo += "\\i";
        if (fonte.underline()) m_corpo += "\\ul";
        if (fonte.strikeOut()) m_corpo += "\\strike";
        if (f.verticalAlignment() == QTextCharFormat::AlignSuperScript) m_corpo += "\\super";
        if (f.verticalAlignment() == QTextCharFormat::AlignSubScript) m_corpo += "\\sub";
        const auto cor = [&](const char *palavra, const QBrush &tinta) { // web pages give "transparent" as a colour
            if (tinta.style() != Qt::NoBrush && tinta.color().alpha())
                m_corpo += palavra + numero(1 + posicao(m_cores, tinta.color()));
        };
        cor("\\cf", f.foreground());
        cor("\\highlight", f.background());
        m_corpo += ' ';
    }

    static QByteArray texto(QString t)
    {
        return porNumero(escapaRtf(t.replace(QChar::LineSeparator, '\n').remove(QChar::ObjectReplacementCharacter))).toLatin1();
    }

    template <class T>
    static qsizetype posicao(QList<T> &lista, const T &valor)
    {
        if (!lista.contains(valor)) lista << valor;
        return lista.indexOf(valor);
    }

    QByteArray m_corpo;
    QList<QString> m_fontes;
    QList<QColor> m_cores;
    int m_largura = 0;
};
} // namespace

QByteArray Rtf::grava(const QTextDocument *documento, const Pagina &pagina) { return Escritor().documento(documento, pagina); }
