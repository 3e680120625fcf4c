#include "signature_cards/etiqueta.h"
#include "core/clsRotinas.h"
#include "core/globais.h"
#include "core/printing/frmImpressora.h"
#include "platform/Caminhos.h"
#include "platform/acao.h"
#include "platform/clsArquivoTexto.h"
#include "platform/clsImpressora.h"
#include "platform/gravaArquivo.h"
#include "platform/imprimePapel.h"
#include "platform/portaBruta.h"
#include "signature_cards/firmas.h"
#include <QDir>

namespace Firmas {
static bool copiaMatriz(const QFileInfo &entregue, const QString &destino, int largura)
{
    QFile arquivo(entregue.filePath());
    if (!arquivo.open(QIODevice::ReadOnly | QIODevice::Text)) return false;
    QStringList linhas = QString::fromUtf8(arquivo.readAll()).trimmed().split('\n');
    linhas[0] = ".QC=" + QString::number(largura);
    clsArquivoTexto copia(destino, clsArquivoTexto::Cria);
    for (const QString &linha : linhas) copia.linha(linha);
    return copia.fecha();
}

bool copiaMatrizes()
{
    const QFileInfoList entregues = QDir(":/dados/etiquetas").entryInfoList();
    for (const Tamanho &tamanho : tamanhos) {
        const QString pasta = QString(pastaDasMatrizes) + '\\' + tamanho.pasta + '\\';
        if (!Caminhos::criaPasta(pasta)) return false;
        for (const QFileInfo &entregue : entregues) {
            const QString destino = pasta + entregue.fileName();
            if (faltaArquivo(destino) && !copiaMatriz(entregue, destino, tamanho.largura)) return false;
        }
    }
    return true;
}

std::optional<Matriz> LeMatrizEtiqueta(const QString &pasta, const QString &arquivo)
{
    if (!Caminhos::existe(pasta + arquivo)) {
        mensagem("Não foi encontrado as matrizes das etiquetas no diretório:\n" + pasta +
                     "\nInforme o diretório das etiquetas no programa de Parâmetros de firmas.",
                 Icone::Critico);
        return {};
    }
    clsArquivoTexto texto(pasta + arquivo, clsArquivoTexto::Le);
    const QStringList linhas = texto.leLinhas();
    constexpr int linhasDoCabecalho = 4, maiorLargura = 999;
    const auto valor = [&](int linha, const char *codigo) { return linhas.value(linha).toUpper().remove(codigo).toInt(); };
    Matriz matriz{valor(0, ".QC="), 1, linhas.mid(linhasDoCabecalho)};
    if (matriz.largura <= 0 || matriz.largura > maiorLargura) {
        const QString erro = texto.aberto() ? "5 - Largura inválida" : "75 - Erro de acesso ao arquivo";
        mensagem("Ocorreu o erro: " + erro + " ao ler as configurações das etiquetas: \n" + pasta + arquivo, Icone::Critico);
        return {};
    }
    while (!matriz.corpo.isEmpty() && matriz.corpo.last().isEmpty()) matriz.corpo.removeLast();
    int acima = 0; // empty lines above the text count against the nine, not against the template's height
    while (acima < matriz.corpo.size() && matriz.corpo[acima].isEmpty()) ++acima;
    const int altura = std::min(std::min(valor(1, ".QL="), linhasDaEtiqueta) + acima, linhasDaEtiqueta);
    matriz.livres = std::max(1, altura - int(matriz.corpo.size() - 1));
    return matriz;
}

QString SubstituiAcentos(const QString &texto)
{
    return semAcentos(texto).replace("º", "o.").replace("ª", "a.").replace("ñ", "n").replace("Ñ", "N");
}

static QString impresso(const QString &texto) { return SubstituiAcentos(texto).remove('?'); }

/// In a value a control character would be a command to the label printer.
static QString semControles(QString valor)
{
    for (QChar &c : valor)
        if (c.category() == QChar::Other_Control) c = ' ';
    return valor;
}

static qsizetype PosicaoQuebra(const QString &nome, qsizetype espaco) { return espaco > 0 ? nome.lastIndexOf(' ', espaco) : -1; }

/// The lines with one more name behind them, over as many as it needs.
static QStringList comNome(QStringList linhas, QString nome, int largura)
{
    const QString virgula = ", ";
    QString separador = linhas.last().isEmpty() ? "" : virgula;
    for (bool inicio = true;; inicio = false) {
        QString &linha = linhas.last();
        const qsizetype espaco = largura - linha.size() - separador.size();
        if (nome.size() <= espaco) {
            linha += separador + nome;
            return linhas;
        }
        qsizetype cabe = PosicaoQuebra(nome, inicio ? largura - linha.size() - virgula.size() : espaco);
        if (cabe <= 0 && linha.isEmpty()) cabe = PosicaoQuebra(nome, espaco);
        if (cabe <= 0) cabe = linha.isEmpty() ? std::max<qsizetype>(espaco, 0) : 0; // a word longer than a whole line is cut
        if (espaco >= 0) linha += separador + nome.left(cabe);
        if (espaco >= 0 || linha.isEmpty()) separador.clear();
        nome = nome.mid(cabe).trimmed();
        linhas << "";
    }
}

QList<BlocoDeNomes> distribuiNomes(const QStringList &nomes, const Matriz &matriz)
{
    QList<BlocoDeNomes> blocos;
    for (int i = 0; i < nomes.size(); ++i) {
        const QString nome = impresso(semControles(nomes[i])).simplified();
        const bool cabe = !blocos.isEmpty() && blocos.last().nomes > 0 &&
                          comNome(blocos.last().linhas, nome, matriz.largura).size() <= matriz.livres;
        if (!cabe) blocos << BlocoDeNomes{{""}, i};
        const QStringList linhas = comNome(blocos.last().linhas, nome, matriz.largura);
        blocos.last().linhas = linhas.mid(0, matriz.livres);
        ++blocos.last().nomes;
        for (int resto = matriz.livres; resto < linhas.size(); resto += matriz.livres)
            blocos << BlocoDeNomes{linhas.mid(resto, matriz.livres), i};
    }
    for (BlocoDeNomes &bloco : blocos)
        for (QString &linha : bloco.linhas) linha = linha.leftJustified(matriz.largura, '*');
    return blocos;
}

QStringList MontaEtiqueta(const Matriz &matriz, const CamposEtiqueta &campos, const QStringList &nomes)
{
    static const QRegularExpression marca(
        "<(NOCA|ENCA|CICA|UFCA|DTEM|HOEM|CLCA|NOEM|ESCA|FUCA|NOE1|NOE2|VREM|VRTF|VRTR|SLDG):[^>\n]*>");
    const QString corpo = matriz.corpo.join('\n');
    QString texto;
    qsizetype lido = 0;
    for (const QRegularExpressionMatch &achada : marca.globalMatch(corpo)) {
        const QString codigo = achada.captured(1);
        texto += corpo.mid(lido, achada.capturedStart() - lido);
        texto += codigo == "CLCA" ? nomes.join('\n') : semControles(campos.value(codigo)).trimmed();
        lido = achada.capturedEnd();
    }
    QStringList linhas = impresso(texto + corpo.mid(lido)).split('\n');
    linhas.resize(linhasDaEtiqueta);
    return linhas;
}

static QString registrosArgox(const QStringList &etiqueta)
{
    static const char *const alturas[linhasDaEtiqueta] = {"0230", "0200", "0170", "0140", "0110", "0080", "0050", "0020", "0000"};
    QStringList registros{"\002L", "D1000", "H12", "D11"};
    for (int i = linhasDaEtiqueta - 1; i >= 0; --i) registros << QString("1911000") + alturas[i] + "0030   " + etiqueta[i];
    registros << "E";
    const QString fim = "\r\r\n"; // the printer's own end of a record, then that of the line
    return registros.join(fim) + fim;
}

static void naPorta(const QList<QStringList> &etiquetas)
{
    QString texto;
    for (const QStringList &etiqueta : etiquetas)
        texto += ImpressoraArgox() ? registrosArgox(etiqueta) : etiqueta.join("\r\n") + "\r\n";
    if (!enviaPorta(Impressora.porta(), texto)) impressoraNaoRespondeu(Impressora.porta());
}

static void naInstalada(const QList<QStringList> &etiquetas, const Brancos &brancos)
{
    constexpr int tamanhoDaLetra = 8;
    if (FonteDaImpressora == "0") Impressora.tamanho = tamanhoDaLetra;
    const auto vazias = [](int quantas) { return QStringList(quantas, " "); };
    for (const QStringList &etiqueta : etiquetas) {
        const QStringList linhas =
            vazias(brancos.antes) + etiqueta.mid(0, 1) + vazias(brancos.aposPrimeira) + etiqueta.mid(1) + vazias(brancos.depois);
        for (const QString &linha : linhas) Impressora.imprime(linha);
    }
    Impressora.encerra();
}

bool ImprimeEtiquetas(const QList<QStringList> &etiquetas, const Brancos &brancos)
{
    acao::exigeViva();
    try {
        const Ampulheta ampulheta;
        if (Impressora.porta().startsWith("LPT"))
            naPorta(etiquetas);
        else
            naInstalada(etiquetas, brancos);
        return true;
    } catch (const std::runtime_error &erro) {
        mensagem(QString("Ocorreu o erro: 482 - ") + erro.what(), Icone::Critico);
        return false;
    }
}
} // namespace Firmas
