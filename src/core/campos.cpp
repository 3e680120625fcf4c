#include "core/campos.h"
#include "core/extenso.h"
#include "core/mdFuncoes.h"
#include "core/records/sinais.h"
#include "platform/clsArquivoTexto.h"
#include "platform/mensagens.h"

/// The column of the name that a spouse had before, beside the one of the name after the marriage.
static const char *nomeAnterior(QByteArrayView coluna)
{
    if (coluna == "no_noivo_casado") return "no_noivo";
    return coluna == "no_noiva_casada" ? "no_noiva" : nullptr;
}

QString campoDe(const clsRegistros::Linha &linha, const char *coluna)
{
    static const QRegularExpression mascaraVazia("^_[_/.: -]*$");
    QString texto = semRisco(linha[coluna]);
    if (const char *anterior = nomeAnterior(coluna)) texto = nomeDeCasado(texto, linha[anterior]);
    if (texto == u"0" && linha.valor(coluna).isNull()) return {};
    if (texto.startsWith('_') && mascaraVazia.match(texto).hasMatch()) return {};
    return dataSabida(texto);
}

QString textoDeCampo(const QString &valor)
{
    const auto simples = [](QChar c) { return c >= u' ' && c <= u'~'; };
    if (std::ranges::all_of(valor, simples)) return valor;
    QString texto;
    const QString numaLinha = QString(valor).replace("\r\n", " ");
    for (const QChar c : numaLinha) {
        const bool quebra = c.category() == QChar::Other_Control || c == QChar::LineSeparator || c == QChar::ParagraphSeparator;
        if (!c.isLowSurrogate()) texto += quebra ? QChar(' ') : c;
    }
    return de1252(para1252(texto));
}

LinhaFixa &LinhaFixa::texto(const QString &valor, int largura)
{
    m_linha += textoDeCampo(valor).leftJustified(largura, ' ', true);
    return *this;
}

LinhaFixa &LinhaFixa::aDireita(const QString &valor, int largura, QChar enchimento)
{
    m_linha += textoDeCampo(valor).rightJustified(largura, enchimento, true);
    return *this;
}

LinhaFixa &LinhaFixa::numero(const QString &valor, int largura) { return aDireita(mdFuncoes::SoNumeros(valor), largura, '0'); }

LinhaSeparada &LinhaSeparada::campo(const QString &valor, int maximo)
{
    m_linha += textoDeCampo(valor).replace(';', ' ').trimmed().left(maximo) + ';';
    return *this;
}

bool gravaArquivo(const QString &caminho, const QStringList &linhas)
{
    clsArquivoTexto arquivo(caminho, clsArquivoTexto::Cria);
    for (const QString &linha : linhas) arquivo.linha(linha);
    return arquivo.fecha();
}

bool gravaLinhas(const QString &caminho, const QStringList &linhas)
{
    if (gravaArquivo(caminho, linhas)) return true;
    avisaArquivoNaoGravado(caminho);
    return false;
}

void avisaArquivoNaoGravado(const QString &caminho) { mensagem("Não foi possível gravar o arquivo " + caminho, Icone::Critico); }
