#include "Rtf.h"
#include "clsArquivoTexto.h"
#include <QStringDecoder>
#include <QTextDocument>
#include <QTextDocumentFragment>
#include <QTextTable>
#include <set>
#include <stack>

namespace {
// Measures are in twips. The bounds keep a damaged or hostile document from overflowing a sum or stalling Qt's layout.
constexpr int polegada = 1440;
constexpr int maiorMedida = 22 * polegada;
constexpr int menorAreaDeTexto = polegada / 2;
constexpr int folga = 30; ///< edges of cells that are nearer than this are one
constexpr qsizetype maximoDeColunas = 63, maximoDeLinhasDesiguais = 64;
constexpr size_t maximoDeTabulacoes = 64;

/// The number behind a control word, within what makes sense for that word.
int limitado(const QByteArray &palavra, const QByteArray &digitos)
{
    using Faixa = std::pair<int, int>;
    constexpr Faixa qualquer{0, INT_MAX}, medida{-maiorMedida, maiorMedida}, espaco{0, 4 * polegada};
    static const QHash<QByteArray, Faixa> faixas = {{"bin", qualquer},
                                                    {"f", qualquer},
                                                    {"deff", qualquer},
                                                    {"u", {-32768, 65535}},
                                                    {"uc", {0, 8}},
                                                    {"fs", {4, 400}},
                                                    {"sb", espaco},
                                                    {"sa", espaco},
                                                    {"sl", {-2 * polegada, 2 * polegada}},
                                                    {"margl", {0, maiorMedida}},
                                                    {"margr", {0, maiorMedida}}};
    const auto [menor, maior] = faixas.value(palavra, medida);
    return int(std::clamp<double>(digitos.toDouble(), menor, maior));
}

/// One direction of a page: a paper too small to write on becomes the usual one, and margins that leave no room go.
void deixaLugar(int &papel, int &antes, int &depois, int papelUsual)
{
    if (papel < menorAreaDeTexto) papel = papelUsual;
    if (papel - antes - depois >= menorAreaDeTexto) return;
    antes = 0;
    depois = 0;
}

/// What a group of braces inherits and gives back.
struct Estado {
    enum { Texto, Fontes, Cores, Pulado, Perdido } destino = Texto;
    QTextCharFormat letra;
    QTextBlockFormat paragrafo;
    int fonte = 0, entrelinha = 0, recuo = 0, primeira = 0;
    std::set<int> tabulacoes;
    int substitutos = 1; ///< bytes after \u for readers that do not know it
    bool tabela = false, oculto = false;
};

struct Fonte {
    QByteArray nome;
    int conjunto = 0;
};

/// Where text goes: the document, or the table cell being read.
struct Folha {
    QTextCursor cursor;
    bool novo = false, quebra = false; ///< before the next text: a new paragraph; on a new page
};

struct Linha {
    QList<std::shared_ptr<QTextDocument>> celulas;
    QList<int> limites; ///< right edges, in twips
};

/// The right edges of a table's columns, once a row has added its own.
QList<int> comLimites(QList<int> grade, const Linha &linha)
{
    for (const int limite : linha.limites) {
        const auto vizinho = std::upper_bound(grade.begin(), grade.end(), limite - folga);
        if (vizinho == grade.end() || *vizinho >= limite + folga) grade.insert(vizinho, limite);
    }
    return grade;
}

void pinta(QTextCharFormat &letra, int onde, const QColor &cor)
{
    if (cor.isValid())
        letra.setProperty(onde, QBrush(cor));
    else // colour 0: as if none were said
        letra.clearProperty(onde);
}

class Leitor {
public:
    Leitor(const QByteArray &rtf, QTextDocument *documento) : m_rtf(rtf), m_corpo{QTextCursor(documento)} { m_pilha.emplace(); }

    void executa()
    {
        m_corpo.cursor.beginEditBlock();
        while (m_onde < m_rtf.size()) {
            const char c = m_rtf[m_onde++];
            if (c == '{') {
                escreve();
                m_pilha.push(m_pilha.top());
            } else if (c == '}') {
                escreve();
                if (m_pilha.size() > 1) m_pilha.pop();
            } else if (c == '\\')
                controle();
            else if (c != '\r' && c != '\n')
                byte(c);
        }
        escreve();
        montaTabela();
        m_corpo.cursor.endEditBlock();
        deixaLugar(pagina.largura, pagina.esquerda, pagina.direita, Pagina().largura);
        deixaLugar(pagina.altura, pagina.topo, pagina.base, Pagina().altura);
    }

    Pagina pagina;
    bool perdas = false;

private:
    using Acao = void (*)(Leitor &, Estado &, int);
    static const QHash<QByteArray, Acao> palavras;

    char aqui() const { return m_onde < m_rtf.size() ? m_rtf[m_onde] : '\0'; }

    void controle()
    {
        const auto letra = [this] { return (aqui() | 32) >= 'a' && (aqui() | 32) <= 'z'; };
        const auto digito = [this] { return aqui() >= '0' && aqui() <= '9'; };
        if (!letra()) return simbolo(aqui());
        const qsizetype inicio = m_onde;
        while (letra()) ++m_onde;
        const QByteArray nome = m_rtf.mid(inicio, m_onde - inicio);
        const qsizetype numero = m_onde;
        if (aqui() == '-') ++m_onde;
        while (digito()) ++m_onde;
        const int n = limitado(nome, m_onde > numero ? m_rtf.mid(numero, m_onde - numero) : "1");
        if (aqui() == ' ') ++m_onde;
        palavra(nome, n);
    }

    void simbolo(char c)
    {
        ++m_onde;
        if (c == '\'') {
            byte(char(m_rtf.mid(m_onde, 2).toInt(nullptr, 16)));
            m_onde += 2;
        } else if (c == '*')
            m_estrela = true;
        else if (c == '~')
            sinal(QChar::Nbsp);
        else if (c == '_')
            sinal(u'\u2011');
        else if (c == '-')
            sinal(QChar::SoftHyphen);
        else if (c == '\r' || c == '\n')
            palavra("par", 1);
        else
            byte(c);
    }

    void palavra(const QByteArray &nome, int n)
    {
        static const QSet<QByteArray> perdidas = {"pict",    "object", "header",   "headerl",   "headerr",
                                                  "headerf", "footer", "footerl",  "footerr",   "footerf",
                                                  "shpinst", "do",     "footnote", "annotation"};
        static const QSet<QByteArray> puladas = {"stylesheet", "info", "fldinst", "nonesttables", "xe", "tc"};
        static const QHash<QByteArray, char16_t> sinais = {
            {"tab", u'\t'},           {"line", u'\u2028'},   {"bullet", u'\u2022'}, {"endash", u'\u2013'},
            {"emdash", u'\u2014'},    {"lquote", u'\u2018'}, {"rquote", u'\u2019'}, {"ldblquote", u'\u201C'},
            {"rdblquote", u'\u201D'}, {"nestcell", u'\t'}};

        if (nome == "bin") { // raw bytes, braces among them
            m_onde += n;
            perdas |= m_pilha.top().destino == Estado::Perdido;
        }
        if (nome == "u") {
            sinal(n == -3913 ? u'\u2022' : char16_t(n)); // the bullet of the font Symbol
            m_pula = m_pilha.top().substitutos;
            return;
        }
        if (const auto s = sinais.find(nome); s != sinais.end()) return sinal(*s);

        escreve();
        Estado &e = m_pilha.top();
        const auto acao = palavras.find(nome);
        if (perdidas.contains(nome))
            e.destino = Estado::Perdido;
        else if (e.destino != Estado::Perdido && (m_estrela || puladas.contains(nome)))
            e.destino = Estado::Pulado;
        else if (acao != palavras.end() && e.destino <= Estado::Cores)
            (*acao)(*this, e, n);
        m_estrela = false;
    }

    void byte(char c)
    {
        if (uchar(c) < ' ' && c != '\t') return;
        if (m_pula > 0) {
            --m_pula;
            return;
        }
        const Estado &e = m_pilha.top();
        if (e.destino == Estado::Texto)
            m_bytes += c;
        else if (e.destino == Estado::Fontes && c != ';')
            m_fontes[e.fonte].nome += c;
        else if (e.destino == Estado::Cores && c == ';')
            m_cores << std::exchange(m_cor, QColor());
        else if (e.destino == Estado::Perdido && c != ' ')
            perdas = true;
    }

    void sinal(QChar c)
    {
        decodifica();
        if (m_pilha.top().destino == Estado::Texto && (c >= ' ' || c == '\t')) m_texto += c;
    }

    void decodifica()
    {
        static const QHash<int, const char *> paginas = {
            {128, "Shift_JIS"},    {129, "EUC-KR"},       {134, "GB18030"},      {136, "Big5"},         {161, "windows-1253"},
            {162, "windows-1254"}, {163, "windows-1258"}, {177, "windows-1255"}, {178, "windows-1256"}, {186, "windows-1257"},
            {204, "windows-1251"}, {222, "windows-874"},  {238, "windows-1250"}};
        const int conjunto = m_fontes.value(m_pilha.top().fonte).conjunto;
        const QByteArray bytes = std::exchange(m_bytes, {});
        if (conjunto == 2) // a font of signs
            for (const char c : bytes) m_texto += c == '\xB7' ? u'\u2022' : c == ' ' ? u' ' : char16_t(0xF000 + uchar(c));
        else if (QStringDecoder pagina(paginas.value(conjunto, "")); pagina.isValid())
            m_texto += pagina(bytes);
        else
            m_texto += de1252(bytes);
    }

    void escreve() // what was read since the format last changed
    {
        decodifica();
        m_pula = 0;
        const QString texto = std::exchange(m_texto, {});
        if (texto.isEmpty()) return;
        if (m_pilha.top().oculto)
            perdas = true;
        else
            folha().cursor.insertText(texto, m_pilha.top().letra);
    }

    Folha &folha()
    {
        const Estado &e = m_pilha.top();
        const bool celula = e.tabela || m_linhaAberta;
        if (!celula) montaTabela();
        if (celula && !m_celula) {
            m_celula = std::make_shared<QTextDocument>();
            m_folhaCelula = {QTextCursor(m_celula.get())};
        }
        Folha &f = celula ? m_folhaCelula : m_corpo;
        if (f.novo) {
            f.cursor.insertBlock();
            f.novo = false;
            f.quebra = false;
        }
        QTextBlockFormat formato = e.paragrafo;
        formato.setLeftMargin(pixels(e.recuo));
        formato.setTextIndent(pixels(e.primeira));
        std::set<int> paradas;
        for (const int t : e.tabulacoes) paradas.insert(t - e.recuo - e.primeira); // Qt counts from the line's beginning
        if (e.primeira < 0) paradas.insert(-e.primeira);                           // "1." and a tab: the text hangs
        QList<QTextOption::Tab> tabulacoes;
        for (const int p : paradas) tabulacoes << QTextOption::Tab(pixels(p), QTextOption::LeftTab);
        formato.setTabPositions(tabulacoes);
        if (f.quebra) formato.setPageBreakPolicy(QTextFormat::PageBreak_AlwaysBefore);
        f.cursor.setBlockFormat(formato);
        return f;
    }

    void paragrafo()
    {
        Folha &f = folha();
        f.cursor.setBlockCharFormat(m_pilha.top().letra);
        f.novo = true;
    }

    void novaPagina()
    {
        Folha &f = folha();
        if (f.cursor.block().length() > 1) f.cursor.insertBlock();
        f.quebra = true;
        folha();
    }

    void fimCelula()
    {
        m_linhaAberta = true;
        paragrafo();
        const bool ultima = m_linha.celulas.size() + 1 == maximoDeColunas; // it takes the text of all further cells
        if (!ultima) m_linha.celulas << std::exchange(m_celula, {});
    }

    void acrescentaLimite(int limite)
    {
        QList<int> &limites = m_linha.limites;
        const int anterior = limites.isEmpty() ? m_esquerda : limites.last();
        if (limites.size() < maximoDeColunas) limites << std::max(limite, anterior + 2 * folga); // each has a column of its own
    }

    void fimLinha()
    {
        if (m_celula) m_linha.celulas << std::exchange(m_celula, {});
        m_linhaAberta = false;
        if (m_linha.celulas.isEmpty()) return;
        while (m_linha.limites.size() < m_linha.celulas.size())
            acrescentaLimite(m_linha.limites.value(m_linha.limites.size() - 1) + polegada);
        m_linhas << m_linha;
        m_linha.celulas.clear(); // the next row may keep the edges
    }

    /// Rows divide their width as they like: a table gets a column for each edge, and cells span several. Qt goes through the
    /// whole table for each such cell, so the rows go on in a new table before it grows too large.
    void montaTabela()
    {
        fimLinha();
        if (m_linhas.isEmpty()) return;
        QList<Linha> linhas;
        QList<int> grade;
        for (const Linha &linha : std::exchange(m_linhas, {})) {
            const qsizetype colunas = comLimites(grade, linha).size();
            const bool desigual = colunas > grade.size() || colunas > linha.limites.size();
            if (colunas > maximoDeColunas || (desigual && linhas.size() >= maximoDeLinhasDesiguais))
                poeTabela(std::exchange(linhas, {}), std::exchange(grade, {}));
            grade = comLimites(grade, linha);
            linhas << linha;
        }
        poeTabela(linhas, grade);
        m_bordas = false;
    }

    QTextTableFormat formatoDaTabela(const QList<int> &grade) const
    {
        QTextTableFormat formato;
        QList<QTextLength> larguras;
        for (int c = 0; c < grade.size(); ++c)
            larguras << QTextLength(QTextLength::FixedLength,
                                    pixels(std::max(grade[c] - (c ? grade[c - 1] : m_esquerda), folga)));
        formato.setColumnWidthConstraints(larguras);
        formato.setLeftMargin(pixels(m_esquerda));
        formato.setCellSpacing(0);
        formato.setCellPadding(pixels(60));
        formato.setBorder(m_bordas);
        formato.setBorderStyle(QTextFrameFormat::BorderStyle_Solid);
        formato.setBorderBrush(Qt::black);
        formato.setBorderCollapse(true);
        return formato;
    }

    void poeTabela(const QList<Linha> &linhas, const QList<int> &grade)
    {
        // The paragraph before ends where the table begins. Qt hides an empty one there, so that a blank line needs another.
        if (m_corpo.cursor.block().length() == 1 && (m_corpo.novo || m_corpo.quebra)) m_corpo.cursor.insertBlock({});
        m_corpo.novo = false;
        m_corpo.quebra = false;
        QTextTable *tabela = m_corpo.cursor.insertTable(int(linhas.size()), int(grade.size()), formatoDaTabela(grade));
        for (int l = 0; l < linhas.size(); ++l)
            for (int i = 0, c = 0; i < linhas[l].celulas.size(); ++i) {
                const auto limite = std::upper_bound(grade.begin(), grade.end(), linhas[l].limites[i] - folga);
                const int fim = int(limite - grade.begin()) + 1;
                if (fim > c + 1) tabela->mergeCells(l, c, 1, fim - c);
                const QTextDocument *texto = linhas[l].celulas[i].get();
                QTextCursor cursor = tabela->cellAt(l, c).lastCursorPosition();
                // A fragment leaves the formats of its first paragraph behind. The cell's own also tells how far it spans: merge.
                cursor.setBlockFormat(texto->firstBlock().blockFormat());
                cursor.mergeBlockCharFormat(texto->firstBlock().charFormat());
                cursor.insertFragment(QTextDocumentFragment(texto));
                c = fim;
            }
        m_corpo.cursor = tabela->lastCursorPosition();
        m_corpo.cursor.movePosition(QTextCursor::NextBlock);
    }

    const QByteArray &m_rtf;
    qsizetype m_onde = 0;
    std::stack<Estado> m_pilha;
    bool m_estrela = false; ///< after \*: a group that older readers skip
    int m_pula = 0;
    QByteArray m_bytes;
    QString m_texto;

    QHash<int, Fonte> m_fontes;
    QList<QColor> m_cores;
    QColor m_cor;
    int m_fontePadrao = 0;

    Folha m_corpo, m_folhaCelula;
    std::shared_ptr<QTextDocument> m_celula;
    Linha m_linha;
    QList<Linha> m_linhas;
    int m_esquerda = 0;
    bool m_linhaAberta = false, m_definicao = false, m_bordas = false;
};

const QHash<QByteArray, Leitor::Acao> Leitor::palavras = {
    {"fonttbl", [](Leitor &, Estado &e, int) { e.destino = Estado::Fontes; }},
    {"colortbl", [](Leitor &l, Estado &e, int) { e.destino = Estado::Cores; l.m_cores.clear(); }},
    {"fcharset", [](Leitor &l, Estado &e, int n) { l.m_fontes[e.fonte].conjunto = n; }},
    {"red", [](Leitor &l, Estado &, int n) { l.m_cor.setRgb(uchar(n), 0, 0); }},
    {"green", [](Leitor &l, Estado &, int n) { l.m_cor.setGreen(uchar(n)); }},
    {"blue", [](Leitor &l, Estado &, int n) { l.m_cor.setBlue(uchar(n)); }},
    {"deff", [](Leitor &l, Estado &, int n) { l.m_fontePadrao = n; }},
    {"paperw", [](Leitor &l, Estado &, int n) { l.pagina.largura = n; }},
    {"paperh", [](Leitor &l, Estado &, int n) { l.pagina.altura = n; }},
    {"margl", [](Leitor &l, Estado &, int n) { l.pagina.esquerda = n; }},
    {"margr", [](Leitor &l, Estado &, int n) { l.pagina.direita = n; }},
    {"margt", [](Leitor &l, Estado &, int n) { l.pagina.topo = qAbs(n); }},
    {"margb", [](Leitor &l, Estado &, int n) { l.pagina.base = qAbs(n); }},

    {"par", [](Leitor &l, Estado &, int) { l.paragrafo(); }},
    {"page", [](Leitor &l, Estado &, int) { l.novaPagina(); }},
    {"sect", [](Leitor &l, Estado &, int) { l.novaPagina(); }},
    {"sbknone", [](Leitor &l, Estado &, int) { l.m_corpo.quebra = false; }}, // the section goes on on the same page
    {"cell", [](Leitor &l, Estado &, int) { l.fimCelula(); }},
    {"row", [](Leitor &l, Estado &, int) { l.fimLinha(); }},
    {"nestrow", [](Leitor &l, Estado &, int) { l.perdas = true; l.paragrafo(); }},
    {"trowd", [](Leitor &l, Estado &, int) {
         l.m_linhaAberta = true; l.m_definicao = true;
         l.m_linha.limites.clear();
         l.m_esquerda = 0;
     }},
    {"trleft", [](Leitor &l, Estado &, int n) { l.m_esquerda = n; }},
    {"cellx", [](Leitor &l, Estado &, int n) { l.acrescentaLimite(n); }},
    {"brdrw", [](Leitor &l, Estado &, int n) { l.m_bordas |= l.m_definicao && n > 0; }},
    {"intbl", [](Leitor &, Estado &e, int) { e.tabela = true; }},

    {"pard", [](Leitor &l, Estado &e, int) {
         e.paragrafo = {};
         e.recuo = 0; e.primeira = 0;
         e.tabulacoes.clear();
         e.tabela = false; l.m_definicao = false;
     }},
    {"pagebb", [](Leitor &, Estado &e, int) { e.paragrafo.setPageBreakPolicy(QTextFormat::PageBreak_AlwaysBefore); }},
    {"ql", [](Leitor &, Estado &e, int) { e.paragrafo.setAlignment(Qt::AlignLeft); }},
    {"qr", [](Leitor &, Estado &e, int) { e.paragrafo.setAlignment(Qt::AlignRight); }},
    {"qc", [](Leitor &, Estado &e, int) { e.paragrafo.setAlignment(Qt::AlignHCenter); }},
    {"qj", [](Leitor &, Estado &e, int) { e.paragrafo.setAlignment(Qt::AlignJustify); }},
    {"li", [](Leitor &, Estado &e, int n) { e.recuo = n; }},
    {"ri", [](Leitor &, Estado &e, int n) { e.paragrafo.setRightMargin(pixels(n)); }},
    {"fi", [](Leitor &, Estado &e, int n) { e.primeira = n; }},
    {"sb", [](Leitor &, Estado &e, int n) { e.paragrafo.setTopMargin(pixels(n)); }},
    {"sa", [](Leitor &, Estado &e, int n) { e.paragrafo.setBottomMargin(pixels(n)); }},
    {"sl", [](Leitor &, Estado &e, int n) {
         e.entrelinha = n;
         e.paragrafo.setLineHeight(pixels(qAbs(n)), n < 0 ? QTextBlockFormat::FixedHeight : QTextBlockFormat::MinimumHeight);
     }},
    {"slmult", [](Leitor &, Estado &e, int n) {
         if (n && e.entrelinha > 0) e.paragrafo.setLineHeight(e.entrelinha / 2.4, QTextBlockFormat::ProportionalHeight);
     }},
    {"tx", [](Leitor &, Estado &e, int n) { if (e.tabulacoes.size() < maximoDeTabulacoes) e.tabulacoes.insert(n); }},

    {"plain", [](Leitor &l, Estado &e, int) {
         e.letra = {};
         e.letra.setFontPointSize(12);
         e.oculto = false;
         palavras["f"](l, e, l.m_fontePadrao);
     }},
    {"f", [](Leitor &l, Estado &e, int n) {
         e.fonte = n;
         if (e.destino == Estado::Fontes)
             l.m_fontes[n] = {};
         else if (const QByteArray nome = l.m_fontes.value(n).nome.trimmed(); !nome.isEmpty())
             e.letra.setFontFamilies({de1252(nome)});
     }},
    {"fs", [](Leitor &, Estado &e, int n) { e.letra.setFontPointSize(n / 2.0); }},
    {"b", [](Leitor &, Estado &e, int n) { e.letra.setFontWeight(n ? QFont::Bold : QFont::Normal); }},
    {"i", [](Leitor &, Estado &e, int n) { e.letra.setFontItalic(n); }},
    {"ul", [](Leitor &, Estado &e, int n) { e.letra.setFontUnderline(n); }},
    {"ulnone", [](Leitor &, Estado &e, int) { e.letra.setFontUnderline(false); }},
    {"strike", [](Leitor &, Estado &e, int n) { e.letra.setFontStrikeOut(n); }},
    {"super", [](Leitor &, Estado &e, int) { e.letra.setVerticalAlignment(QTextCharFormat::AlignSuperScript); }},
    {"sub", [](Leitor &, Estado &e, int) { e.letra.setVerticalAlignment(QTextCharFormat::AlignSubScript); }},
    {"nosupersub", [](Leitor &, Estado &e, int) { e.letra.setVerticalAlignment(QTextCharFormat::AlignNormal); }},
    {"cf", [](Leitor &l, Estado &e, int n) { pinta(e.letra, QTextFormat::ForegroundBrush, l.m_cores.value(n)); }},
    {"highlight", [](Leitor &l, Estado &e, int n) { pinta(e.letra, QTextFormat::BackgroundBrush, l.m_cores.value(n)); }},
    {"uc", [](Leitor &, Estado &e, int n) { e.substitutos = n; }},
    {"v", [](Leitor &, Estado &e, int n) { e.oculto = n; }},
    {"deleted", [](Leitor &, Estado &e, int n) { e.oculto = n; }},
};
} // namespace

bool Rtf::le(const QByteArray &rtf, QTextDocument *documento, Pagina *pagina, bool *perdas)
{
    if (!rtf.startsWith("{\\rtf")) return false;
    documento->clear();
    Leitor leitor(rtf, documento);
    leitor.executa();
    if (pagina) *pagina = leitor.pagina;
    if (perdas) *perdas = leitor.perdas;
    return true;
}
