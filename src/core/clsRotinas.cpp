#include "core/clsRotinas.h"
#include "core/Functions.h"
#include "platform/Caminhos.h"
#include "platform/Estacao.h"
#include "platform/clsArquivoTexto.h"
#include "platform/clsImpressora.h"
#include "platform/gravaArquivo.h"
#include "platform/mensagens.h"
#include <QFileInfo>
#include <QRegularExpression>

int brancoAntes(const QString &texto, int fim, int inicio)
{
    while (fim > inicio && fim < texto.size() && texto[fim] != ' ') --fim;
    return fim;
}

static QString estica(const QString &linha, int largura) // blanks go to the gaps in turn, from the left
{
    const int vaos = int(linha.count(' ')), faltam = largura - int(linha.size());
    if (!vaos || faltam <= 0) return linha;
    QString r;
    for (int i = 0, vao = 0; i < linha.size(); ++i) {
        r += linha[i];
        if (linha[i] != ' ') continue;
        r += QString(faltam / vaos + (vao < faltam % vaos), ' ');
        ++vao;
    }
    return r.trimmed();
}

QString clsRotinas::PrimeiraLinha(const QString &texto, int largura, bool justifica)
{
    Posicao = 0;
    if (largura < 1) return {};
    // The blank at the end counts too: the first line holds one character less than the others.
    const int fim = brancoAntes(texto, largura - 1, -1) + 1;
    Posicao = fim ? fim : largura; // a word longer than the line is cut
    const QString inteira = texto.left(Posicao), linha = inteira.trimmed();
    constexpr int porCentoParaEsticar = 80; // a shorter first line is left as it is
    if (justifica) return linha.size() * 100 > largura * porCentoParaEsticar ? estica(linha, largura) : linha;
    return texto.size() == largura && Posicao == largura ? inteira : linha;
}

QString clsRotinas::ProximaLinha(const QString &texto, int largura, bool justifica)
{
    if (largura < 1) return {};
    const int inicio = Posicao, cheio = inicio + largura, fim = brancoAntes(texto, cheio, inicio);
    if (fim == inicio && texto[fim] == ' ') { // an empty line would tell the caller that the text is used up
        ++Posicao;
        return ProximaLinha(texto, largura, justifica);
    }
    if (fim == inicio) { // a word longer than the line is cut
        Posicao = cheio;
        return texto.mid(inicio, largura);
    }
    Posicao = fim + 1;
    const QString linha = texto.mid(inicio, fim - inicio);
    return justifica && fim < cheio ? estica(linha, largura) : linha; // the last line of a paragraph is full, too
}

QString clsRotinas::Centraliza(const QString &texto, int largura)
{
    const QString t = texto.trimmed();
    if (largura < 1 || t.isEmpty()) return {};
    return QString(qMax(1, (largura - int(t.size()) + 1) / 2), ' ') + t;
}

QString semAcentos(QString texto)
{
    static const QString acentuadas = "ÁÉÍÓÚÀÈÌÒÙÂÊÎÔÛÄËÏÖÜÃÕÇáéíóúàèìòùâêîôûäëïöüãõç";
    for (QChar &c : texto)
        if (acentuadas.contains(c)) c = c.decomposition()[0];
    return texto;
}

bool nomesIguais(const QString &um, const QString &outro)
{
    return semAcentos(um).simplified().compare(semAcentos(outro).simplified(), Qt::CaseInsensitive) == 0;
}

bool prenomesIguais(const QString &um, const QString &outro)
{
    const auto prenome = [](const QString &nome) { return semAcentos(nome).trimmed().section(' ', 0, 0).toUpper(); };
    const QString primeiro = prenome(um);
    return !primeiro.isEmpty() && primeiro == prenome(outro);
}

QString clsRotinas::TiraAcento(const QString &texto, const QString &tipo)
{
    if (tipo == "P") return semAcentos(texto).replace(u'º', 'o').replace(u'ª', 'a');
    if (tipo != "L" && !tipo.trimmed().isEmpty()) return {};
    return texto.size() == 1 ? letraSobreposta(texto[0]) : texto;
}

void clsRotinas::CabConden(const QString &texto)
{
    const Letra antes = Impressora;
    Impressora.condensado = true;
    Impressora.sobrepoe = true;
    Impressora.imprime(texto.left(168));
    static_cast<Letra &>(Impressora) = antes;
}

QString clsRotinas::CabExpand(const QString &texto, bool expandido)
{
    const QString linha = texto.trimmed().left(100);
    if (linha.isEmpty()) return {}; // the caller's empty line is all that comes
    const Letra antes = Impressora;
    const int largura = int(linha.size()) * (expandido ? 2 : 1);
    Impressora.expandido = expandido;
    Impressora.sobrepoe = true;
    Impressora.imprimeNaColuna(15 + qMax(0, (70 - largura + 1) / 2), linha);
    static_cast<Letra &>(Impressora) = antes;
    return {};
}

QString clsRotinas::RetiraCaracteresEspeciais(QString &texto)
{
    static const QString de = "ÀÁÂÃÄÅÇÈÉÊËÌÍÎÏÐÑÒÓÔÕÖÙÚÛÜ", para = "AAAAAACEEEEIIIIONOOOOOUUUU";
    static const QRegularExpression fora("[-,/;\\[\\\\\\]^_`{|}~’\\x{A0}-\\x{BF}]");
    texto = texto.trimmed().toUpper();
    QString r = texto;
    for (QChar &c : r)
        if (const qsizetype i = de.indexOf(c); i >= 0) c = para[i];
    return r.remove(fora);
}

QString centenaPorExtenso(int numero, bool feminino)
{
    static const char *const ate19[] = {"",         "um",     "dois",      "três",      "quatro",  "cinco",   "seis",
                                        "sete",     "oito",   "nove",      "dez",       "onze",    "doze",    "treze",
                                        "quatorze", "quinze", "dezesseis", "dezessete", "dezoito", "dezenove"};
    static const char *const dezenas[] = {"",          "",         "vinte",   "trinta",  "quarenta",
                                          "cinquenta", "sessenta", "setenta", "oitenta", "noventa"};
    static const char *const centenas[] = {"",         "cento",    "duzent",   "trezent",  "quatrocent",
                                           "quinhent", "seiscent", "setecent", "oitocent", "novecent"};
    if (numero == 100) return "cem ";
    QStringList palavras;
    const int resto = numero % 100;
    const QString terminacao = feminino ? "as" : "os";
    if (numero >= 100) palavras << centenas[numero / 100] + (numero < 200 ? QString() : terminacao);
    if (resto >= 20) palavras << dezenas[resto / 10];
    const int unidade = resto < 20 ? resto : resto % 10;
    if (unidade) palavras << (feminino && unidade < 3 ? QStringList{"uma", "duas"}[unidade - 1] : QString(ate19[unidade]));
    return palavras.isEmpty() ? "" : palavras.join(" e ") + ' ';
}

QString clsRotinas::Executa(int numero, const QString &sexo)
{
    if (numero < 1 || numero > 999999999) return {};
    const bool feminino = sexo == "F";
    const int milhoes = numero / 1000000, milhares = numero / 1000 % 1000, unidades = numero % 1000;
    QString r;
    if (milhoes) r = centenaPorExtenso(milhoes, false) + (milhoes > 1 ? "milhões" : "milhão");
    if (milhoes && (milhares || unidades)) r += milhares && unidades ? ", " : " e ";
    if (milhares) r += (milhares > 1 ? centenaPorExtenso(milhares, feminino) : "") + "mil ";
    if (milhares > 1 && unidades) r += "e ";
    return (r + centenaPorExtenso(unidades, feminino)).trimmed();
}

QString clsRotinas::mes(int mes)
{
    static const QStringList meses = {"janeiro", "fevereiro", "março",    "abril",   "maio",     "junho",
                                      "julho",   "agosto",    "setembro", "outubro", "novembro", "dezembro"};
    return meses.value(mes - 1);
}

bool clsRotinas::Copy(const QString &origem, const QString &destino)
{
    const QString de = Caminhos::nativo(origem), para = Caminhos::nativo(destino);
    if (QFileInfo(de).canonicalFilePath() == QFileInfo(para).canonicalFilePath())
        return false; // a file is no copy of itself: the caller may go on to delete the source
    QFile fonte(de);
    QSaveFile copia(para); // an earlier file stays until the new one is whole
    if (!fonte.open(QIODevice::ReadOnly) || !copia.open(QIODevice::WriteOnly)) return false;
    while (!fonte.atEnd()) {
        const QByteArray bloco = fonte.read(1 << 20);
        if (bloco.isEmpty() || copia.write(bloco) != bloco.size()) return false;
        cedeVez();
    }
    return conclui(copia);
}

void clsRotinas::SaveFileText(const QString &caminho, const QString &dados)
{
    clsArquivoTexto arquivo(caminho, clsArquivoTexto::Cria);
    arquivo.linha(dados);
    arquivo.fecha();
}

QString clsRotinas::LeNomeComputador() { return Estacao::nome(); }
