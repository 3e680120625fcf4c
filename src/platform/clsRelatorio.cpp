#include "clsRelatorio.h"
#include "Estacao.h"
#include "acao.h"
#include "clsImpressora.h"
#include "clsTransacao.h"
#include "controles.h"
#include "ctlData.h"
#include "mensagens.h"
#include <QApplication>
#include <QPainter>
#include <QPrintPreviewDialog>
#include <QPrinter>
#include <QToolBar>
#include <QWidgetAction>

static constexpr int margem = 360; // a quarter inch: lists of 160 characters fit, and printers reach it
static constexpr int entreColunas = 60;
static constexpr QSizeF folhaA4(11906, 16838);

static QFont fonteDe(const QString &nome, double tamanho, Estilo estilo)
{
    QFont f(nome);
    f.setPixelSize(qRound(tamanho * 20));
    f.setBold(estilo & EstiloTexto::Negrito);
    f.setItalic(estilo & EstiloTexto::Italico);
    f.setHintingPreference(QFont::PreferNoHinting);
    return f;
}

clsSecao &clsSecao::letra(const QString &nome, double pontos)
{
    fonte = nome;
    tamanho = pontos;
    return *this;
}

int clsSecao::base() const
{
    int b = 0;
    for (const clsItem &i : itens) b = qMax(b, i.topo + i.altura);
    return b;
}

clsSecao &clsSecao::junta(clsItem item)
{
    item.fonte = fonte;
    item.tamanho = tamanho;
    if (!item.larg && item.estilo & (EstiloTexto::Centro | EstiloTexto::Direita)) item.larg = largura - item.esq;
    if (!item.altura) item.altura = qCeil(QFontMetricsF(fonteDe(fonte, tamanho, item.estilo)).height());
    itens << item;
    return *this;
}

clsSecao &clsSecao::rotulo(const QString &nome, const QString &texto, Estilo estilo)
{
    return rotulo(nome, texto, 0, base(), largura, 0, estilo);
}

clsSecao &clsSecao::rotulo(const QString &nome, const QString &texto, int esq, int topo, int larg, int altura, Estilo estilo)
{
    return junta({nome, texto, {}, esq, topo, larg, altura, estilo});
}

clsSecao &clsSecao::campo(const QString &coluna, Estilo estilo) { return campo(coluna, 0, base(), largura, 0, estilo); }

clsSecao &clsSecao::campo(const QString &coluna, int esq, int topo, int larg, int altura, Estilo estilo)
{
    return junta({coluna, {}, coluna, esq, topo, larg, altura, estilo});
}

clsSecao &clsSecao::regua() { return regua(0, base() + 30, largura, 45); }

clsSecao &clsSecao::regua(int esq, int topo, int larg, int altura)
{
    clsItem i{{}, {}, {}, esq, topo, larg, altura};
    i.regua = true;
    itens << i;
    return *this;
}

clsSecao &clsSecao::imagem(const QString &arquivo, int esq, int topo, int larg, int altura)
{
    clsItem i{{}, {}, {}, esq, topo, larg, altura};
    i.imagem = QImage(arquivo);
    if (i.imagem.isNull()) return *this;
    const QSize cabe = i.imagem.size().scaled(larg, altura, Qt::KeepAspectRatio); // undistorted, in the middle of its place
    i.esq += (larg - cabe.width()) / 2;
    i.topo += (altura - cabe.height()) / 2;
    i.larg = cabe.width();
    i.altura = cabe.height();
    itens << i;
    return *this;
}

clsSecao &clsSecao::linha(const QList<std::pair<QString, QString>> &pares)
{
    const QFontMetricsF medidas(fonteDe(fonte, tamanho, {}));
    const auto espaco = [&](QString titulo) {
        titulo.replace("%d", "00/00/0000").replace("%t", "00:00:00").replace("%p", "000").replace("%P", "000");
        return titulo.isEmpty() ? 0 : qCeil(medidas.horizontalAdvance(titulo + "  "));
    };
    int livre = largura, valores = 0;
    for (const auto &[titulo, nome] : pares) {
        livre -= espaco(titulo);
        if (!nome.isEmpty()) ++valores;
    }
    const int topo = base();
    int esq = 0;
    for (const auto &[titulo, nome] : pares) {
        const bool ultimo = nome.isEmpty() && &titulo == &pares.last().first && pares.size() > 1;
        if (!titulo.isEmpty()) rotulo({}, titulo, esq, topo, 0, 0, ultimo ? EstiloTexto::Direita : EstiloTexto::Normal);
        esq += espaco(titulo);
        if (nome.isEmpty()) continue;
        campo(nome, esq, topo, livre / valores);
        esq += livre / valores;
    }
    return *this;
}

clsRelatorio::clsRelatorio(const QString &legenda, bool paisagem) : m_legenda(legenda), m_folha(folhaA4)
{
    if (paisagem) m_folha.transpose();
    for (clsSecao *s : {&abertura, &cabecalho, &detalhe, &rodape, &fecho}) s->largura = int(m_folha.width()) - 2 * margem;
}

clsItem &clsRelatorio::operator[](const QString &nome)
{
    for (clsSecao *s : {&abertura, &cabecalho, &detalhe, &rodape, &fecho})
        for (clsItem &i : s->itens)
            if (!i.nome.compare(nome, Qt::CaseInsensitive)) return i;
    m_nenhum = {};
    return m_nenhum;
}

void clsRelatorio::colunas(const QList<Coluna> &quais)
{
    int esq = 0, titulos = cabecalho.base(), campos = detalhe.base();
    for (const Coluna &c : quais) {
        if (esq + c.larg > cabecalho.largura) {
            esq = 0;
            titulos = cabecalho.base();
            campos = detalhe.base();
        }
        cabecalho.rotulo({}, c.titulo, esq, titulos, c.estilo ? c.larg - entreColunas : 0, 0, c.estilo);
        detalhe.campo(c.coluna, esq, campos, c.larg - entreColunas, 0, c.estilo);
        esq += c.larg;
    }
    cabecalho.regua();
}

/// The pages of a report: which section stands where, for which row.
struct Composicao {
    struct Pronto {
        clsItem item;
        QFont fonte;
        QFontMetricsF medidas;
        int coluna;
    };
    struct Bloco {
        const QList<Pronto> *itens;
        int linha;
        double y, escala;
    };
    clsRegistros dados;
    int esq;
    QDateTime agora = Estacao::agora();
    QList<Pronto> abertura, cabecalho, detalhe, rodape, fecho;
    QList<QList<Bloco>> paginas;

    explicit Composicao(const clsRelatorio &r) : dados(r.m_dados), esq(r.margemEsq)
    {
        for (const auto &[de, para] :
             {std::pair(&r.abertura, &abertura), std::pair(&r.cabecalho, &cabecalho), std::pair(&r.detalhe, &detalhe),
              std::pair(&r.rodape, &rodape), std::pair(&r.fecho, &fecho)}) {
            for (const clsItem &i : de->itens)
                if (i.visivel) {
                    const QFont f = fonteDe(i.fonte, i.tamanho, i.estilo);
                    para->append({i, f, QFontMetricsF(f), dados.posicao(i.coluna)});
                }
            std::stable_sort(para->begin(), para->end(),
                             [](const Pronto &a, const Pronto &b) { return a.item.topo < b.item.topo; });
        }
        distribui(r);
    }

    QString texto(const Pronto &p, int linha, int pagina) const
    {
        QString t = p.item.texto;
        if (t.isEmpty()) {
            const QVariant v = dados.valor(linha, p.coluna); // a line of a list keeps its leading blanks
            t = v.typeId() == QMetaType::QString ? v.toString() : dados.texto(linha, p.coluna);
        } else if (t.contains('%')) {
            t.replace("%d", textoData(agora.date())).replace("%t", agora.toString("HH:mm:ss"));
            t.replace("%p", QString::number(pagina + 1)).replace("%P", QString::number(paginas.size()));
        }
        return t.remove('\r');
    }

    static int modo(const clsItem &i)
    {
        const int quebra = (i.larg ? Qt::TextWordWrap : 0) | Qt::TextDontClip;
        if (i.estilo & EstiloTexto::Centro) return quebra | Qt::AlignHCenter;
        if (i.estilo & EstiloTexto::Direita) return quebra | Qt::AlignRight;
        return quebra | Qt::AlignLeft;
    }

    double alturaTexto(const Pronto &p, const QString &t) const
    {
        const bool umaLinha = !t.contains('\n') && (!p.item.larg || p.medidas.horizontalAdvance(t) <= p.item.larg);
        return umaLinha ? p.medidas.height() : p.medidas.boundingRect(QRectF(0, 0, p.item.larg, 0), modo(p.item), t).height();
    }

    /// How far each item moves down, since texts above it need more lines than planned; last the height of them all.
    QList<double> desce(const QList<Pronto> &itens, int altura, int linha) const
    {
        QList<double> desce, cresce;
        double base = altura, maior = 0;
        for (const Pronto &p : itens) {
            const clsItem &i = p.item;
            double d = 0;
            for (int j = 0; j < desce.size(); ++j)
                if (cresce[j] + desce[j] > d && i.topo >= itens[j].item.topo + itens[j].item.altura / 2) d = desce[j] + cresce[j];
            const bool comTexto = !i.regua && i.imagem.isNull();
            desce << d;
            cresce << (comTexto ? qMax(0., alturaTexto(p, texto(p, linha, 0)) - i.altura) : 0);
            maior = qMax(maior, d + cresce.last());
            base = qMax(base, i.topo + i.altura + d + cresce.last());
        }
        return desce << qMax(base, altura + maior);
    }

    void distribui(const clsRelatorio &r)
    {
        const double fim = r.m_folha.height() - margem - desce(rodape, r.rodape.altura, 0).last();
        double y = 0, topo = 0;
        const auto poe = [&](const QList<Pronto> &itens, int altura, int linha) {
            const double h = desce(itens, altura, linha).last();
            const double escala = qMin(1., (fim - y) / h);
            paginas.last() << Bloco{&itens, linha, y, escala};
            y += h * escala;
        };
        const auto comeca = [&](int linha) {
            paginas << QList<Bloco>();
            y = margem;
            if (paginas.size() == 1 && !abertura.isEmpty()) poe(abertura, r.abertura.altura, linha);
            if (!cabecalho.isEmpty()) poe(cabecalho, r.cabecalho.altura, linha);
            paginas.last() << Bloco{&rodape, linha, fim, 1};
            topo = y;
        };
        const int grupo = dados.posicao(r.grupo);
        comeca(0);
        for (int l = 0; l < dados.RecordCount(); ++l) {
            const bool outro = l && grupo >= 0 && dados.valor(l, grupo) != dados.valor(l - 1, grupo);
            if (outro || (y > topo && y + desce(detalhe, r.detalhe.altura, l).last() > fim)) comeca(l);
            poe(detalhe, r.detalhe.altura, l);
        }
        if (fecho.isEmpty()) return;
        const int ultima = qMax(0, dados.RecordCount() - 1);
        if (y > topo && y + desce(fecho, r.fecho.altura, ultima).last() > fim) comeca(ultima);
        poe(fecho, r.fecho.altura, ultima);
    }

    void pinta(QPainter &pintor, int pagina) const
    {
        pintor.setPen(QPen(Qt::black, 10));
        for (const Bloco &b : paginas[pagina]) {
            pintor.save();
            pintor.translate(esq, b.y);
            pintor.scale(b.escala, b.escala);
            const QList<double> d = desce(*b.itens, 0, b.linha);
            for (int n = 0; n < b.itens->size(); ++n) {
                const Pronto &p = b.itens->at(n);
                const clsItem &i = p.item;
                const QRectF onde(i.esq, i.topo + d[n], i.larg, i.altura);
                if (i.regua)
                    pintor.drawLine(onde.topLeft(), i.larg ? onde.topRight() : onde.bottomLeft());
                else if (!i.imagem.isNull())
                    pintor.drawImage(onde, i.imagem);
                else {
                    pintor.setFont(p.fonte);
                    pintor.drawText(onde, modo(i), texto(p, b.linha, pagina));
                }
            }
            pintor.restore();
        }
    }
};

Papel clsRelatorio::papel() const
{
    const auto c = std::make_shared<const Composicao>(*this);
    Papel p{m_folha, int(c->paginas.size()), [c](QPainter &pintor, int pagina) { c->pinta(pintor, pagina); }, {}};
    for (int pagina = 0; pagina < p.paginas; ++pagina) {
        if (pagina) p.textos << "\f";
        for (const Composicao::Bloco &b : c->paginas[pagina])
            for (const Composicao::Pronto &i : *b.itens)
                if (const QString t = c->texto(i, b.linha, pagina); !t.isEmpty()) p.textos << t;
    }
    return p;
}

/// The preview's buttons have no names, so they are known by their order. With another set of buttons Qt's pictures stay.
static void arrumaBotoes(const QPrintPreviewDialog *janela)
{
    static const QStringList nomes{"largura",    "inteira",      "menos",         "mais",    "retrato",
                                   "paisagem",   "primeira",     "anterior",      "proxima", "ultima",
                                   "uma_pagina", "duas_paginas", "todas_paginas", "margens", "imprimir"};
    auto *barra = janela->findChild<QToolBar *>();
    QList<QAction *> botoes = barra ? barra->actions() : QList<QAction *>();
    botoes.removeIf([](QAction *a) { return a->isSeparator() || qobject_cast<QWidgetAction *>(a); });
    if (botoes.size() != nomes.size()) return;
    barra->setMovable(false);
    barra->setIconSize({20, 20});
    for (int i = 0; i < nomes.size(); ++i) botoes[i]->setIcon(icone(nomes[i]));
    botoes.last()->setShortcut(QKeySequence::Print); // no other key reaches the toolbar
}

static void previa(const Papel &papel, const QString &legenda, bool modal)
{
    acao::exigeViva();
    confereSemTransacao();
    if (papelNoTeste) return papelNoTeste(papel);
    const auto impressora = std::make_shared<QPrinter>(QPrinter::HighResolution);
    if (!Impressora.somenteTexto()) impressora->setPrinterName(Impressora.nome()); // the one that the clerk chose last
    impressora->setPageSize(QPageSize(QPageSize::A4)); // one by one: a layout without margins is refused by real printers
    impressora->setPageOrientation(papel.folha.width() > papel.folha.height() ? QPageLayout::Landscape : QPageLayout::Portrait);
    auto *janela = new QPrintPreviewDialog(impressora.get(), QApplication::activeWindow(), Qt::Window);
    janela->setAttribute(Qt::WA_DeleteOnClose);
    janela->setWindowTitle(legenda);
    QObject::connect(janela, &QPrintPreviewDialog::paintRequested, [papel, impressora](QPrinter *p) {
        p->setFullPage(true);
        if (!papel.imprime(*p)) mensagem("A impressora não respondeu: " + p->printerName(), Icone::Critico);
    });
    janela->setWindowState(Qt::WindowMaximized);
    arrumaBotoes(janela);
    // Beside a modal window the clerk could not reach the preview, or would lose it unprinted when that window closes.
    if (modal || QApplication::activeModalWidget())
        janela->exec();
    else
        janela->show();
}

void clsRelatorio::mostraModal() const { previa(papel(), m_legenda, true); }
void clsRelatorio::mostra() const { previa(papel(), m_legenda, false); }
