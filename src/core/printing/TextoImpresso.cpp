#include "core/printing/TextoImpresso.h"
#include "core/clsRotinas.h"
#include "platform/mensagens.h"
#include "platform/rotina.h"
#include <QApplication>

static constexpr double larguraA4 = 11186, alturaA4 = 16118; // twips between margins of a quarter inch

static QString semBrancosNoFim(QString texto)
{
    while (texto.endsWith(' ')) texto.chop(1);
    return texto;
}

QString semQuebras(QString texto) { return texto.replace("\r\n", " ").replace('\r', ' ').replace('\n', ' '); }

QStringList quebraLinhas(const QString &texto, int largura, bool justifica, int seguintes)
{
    const QString corrido = semQuebras(texto);
    clsRotinas paragrafo;
    QStringList linhas;
    QString linha = paragrafo.PrimeiraLinha(corrido, largura, justifica);
    do {
        if (!linha.trimmed().isEmpty()) linhas << linha.trimmed();
        linha = paragrafo.ProximaLinha(corrido, seguintes ? seguintes : largura, justifica);
    } while (!linha.isEmpty());
    return linhas;
}

/// A line stays as it is while it fits. A longer one is broken, and all its parts keep its indent.
static QStringList ateABorda(const QString &texto, int colunas)
{
    const QString linha = semBrancosNoFim(semQuebras(texto));
    if (linha.size() <= colunas) return {linha};
    const int recuo = qMin(int(linha.size() - linha.trimmed().size()), colunas / 2);
    QStringList linhas = quebraLinhas(linha.trimmed(), colunas - recuo);
    for (QString &parte : linhas) parte.prepend(QString(recuo, ' '));
    return linhas;
}

void TextoImpresso::poe(const QString &texto, const Arranjo &arranjo)
{
    if (corrido && !arranjo.avulso)
        acumula(semQuebras(texto), arranjo.junta);
    else
        linha(texto, arranjo);
}

void TextoImpresso::poe(const Trechos &trechos, const Valores &valores)
{
    for (const Trecho &trecho : trechos)
        if (vale(trecho.quando, valores)) poe(redige(trecho.texto, valores), trecho.arranjo);
}

void TextoImpresso::acumula(const QString &texto, const QString &junta)
{
    static const QString pontuacao = ",.;:!?)/";
    if (texto.trimmed().isEmpty()) return;
    if (m_corrido.isEmpty()) {
        m_corrido = texto;
        return;
    }
    const QString novo = junta + texto;
    if (pontuacao.contains(novo[0]))
        m_corrido = semBrancosNoFim(m_corrido);
    else if (!m_corrido.endsWith(' ') && !novo.startsWith(' '))
        m_corrido += ' ';
    m_corrido += novo;
}

void TextoImpresso::despeja(const Arranjo &arranjo, int brancos)
{
    if (!corrido) return;
    linha(std::exchange(m_corrido, {}).trimmed(), arranjo);
    branco(brancos);
}

void TextoImpresso::linha(const QString &texto, const Arranjo &arranjo, const QList<Virada> &viradas)
{
    const QString esquerda(arranjo.margem < 0 ? margem : arranjo.margem, ' ');
    const int colunas = int(larguraA4 / celula()) - int(esquerda.size() + arranjo.inicio.size() + arranjo.fim.size());
    const QStringList partes =
        arranjo.largura ? quebraLinhas(texto, arranjo.largura, arranjo.justifica, arranjo.seguintes) : ateABorda(texto, colunas);
    Letra letra = *this;
    letra.negrito = negrito || arranjo.negrito;
    for (int n = 0; n < qMax(1, int(partes.size())); ++n) {
        for (const Virada &virada : viradas)
            if (virada.aposLinhas == n) vira(virada);
        const QString parte = partes.value(n);
        const QString inteira = esquerda + (n ? arranjo.recuo : arranjo.inicio) + parte + (parte.isEmpty() ? "" : arranjo.fim);
        m_itens << Item{Tipo::Linha, semBrancosNoFim(inteira), letra};
    }
    branco(arranjo.minimo - qMax(1, int(partes.size())));
}

void TextoImpresso::vira(const Virada &virada)
{
    linha(virada.rodape);
    fimDaFolha(virada.aviso);
    for (const QString &texto : virada.retomada) linha(texto);
}

void TextoImpresso::centrada(const QString &texto, int largura) { linha(clsRotinas::Centraliza(texto, largura)); }

void TextoImpresso::branco(int linhas)
{
    for (int n = 0; n < linhas; ++n) m_itens << Item{Tipo::Linha, {}, *this};
}

void TextoImpresso::cabecalho(const QString &texto, bool expandido)
{
    Letra letra = *this;
    letra.expandido = expandido;
    constexpr int colunas = 78; // from the headings' first column to the edge of the paper
    for (const QString &parte : quebraLinhas(texto.trimmed(), expandido ? colunas / 2 : colunas))
        m_itens << Item{Tipo::Cabecalho, parte, letra};
    branco();
}

void TextoImpresso::fimDaFolha(const QString &aviso) { m_itens << Item{Tipo::Aviso, aviso}; }

void TextoImpresso::fimDaFolhaEPergunta(const QString &pergunta) { m_itens << Item{Tipo::Pergunta, pergunta}; }

int TextoImpresso::linhasLivres() const
{
    constexpr double porPonto = 22.66; // the printer's line height
    double y = 0;
    for (const Item &item : m_itens) {
        const bool vira = item.tipo == Tipo::Aviso || item.tipo == Tipo::Pergunta;
        y = vira ? 0 : y + item.letra.pontos() * porPonto;
    }
    return qMax(0, int((alturaA4 - y) / (pontos() * porPonto)));
}

QStringList TextoImpresso::linhas() const
{
    QStringList r;
    for (const Item &item : m_itens) r << (item.tipo == Tipo::Aviso || item.tipo == Tipo::Pergunta ? "\f" : item.texto);
    return r;
}

static void imprimeLinha(const QString &texto)
{
    // Text-only printers have no bold letters: they strike the line twice.
    if (Impressora.negrito && Impressora.somenteTexto() && !texto.isEmpty()) {
        const double topo = Impressora.y;
        Impressora.imprime(texto);
        Impressora.y = topo;
    }
    Impressora.imprime(texto);
}

static void avisa(const QString &aviso)
{
    if (aviso.isEmpty()) return;
    QApplication::beep();
    mensagem(aviso);
}

void TextoImpresso::imprime() const
{
    garante(m_corrido.isEmpty(), "running text reaches a print point");
    for (const Item &item : m_itens) {
        static_cast<Letra &>(Impressora) = item.letra;
        switch (item.tipo) {
        case Tipo::Linha: imprimeLinha(item.texto); break;
        case Tipo::Cabecalho: clsRotinas::CabExpand(item.texto, item.letra.expandido); break;
        case Tipo::Aviso:
            Impressora.encerra(); // first, or a spooler would still hold the sheet that the clerk is to turn
            avisa(item.texto);
            break;
        case Tipo::Pergunta:
            Impressora.encerra();
            if (!pergunta(item.texto)) return;
        }
    }
    static_cast<Letra &>(Impressora) = {};
    Impressora.encerra();
}
