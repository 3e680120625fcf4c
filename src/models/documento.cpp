#include "models/documento.h"
#include "platform/Caminhos.h"
#include "platform/Rtf.h"
#include "platform/clsArquivoTexto.h"
#include <QFile>
#include <QRegularExpression>

/// A picture may stand in the model as bytes, which are no text and have no lines. It becomes the digits that most models have.
static QByteArray semBytesCrus(const QByteArray &rtf)
{
    static const QRegularExpression marca(R"((?<!\\)(?:\\\\)*+\K\\bin(\d+) ?)");
    const QString letras = QString::fromLatin1(rtf); // one for each byte
    QByteArray saida;
    qsizetype fim = 0;
    for (auto m = marca.match(letras); m.hasMatch(); m = marca.match(letras, fim)) {
        const qsizetype bytes = std::min(m.captured(1).toLongLong(), rtf.size() - m.capturedEnd());
        saida += rtf.mid(fim, m.capturedStart() - fim) + ' ' + rtf.mid(m.capturedEnd(), bytes).toHex();
        fim = m.capturedEnd() + bytes;
    }
    return saida + rtf.mid(fim);
}

static QString leModelo(const QString &caminho)
{
    QFile arquivo(Caminhos::nativo(caminho));
    if (!arquivo.open(QIODevice::ReadOnly)) throw ErroModelo{"o arquivo não pode ser lido"};
    static const QRegularExpression fimDeLinha("\r\n|\r|\n");
    const QString texto = de1252(semBytesCrus(arquivo.readAll())).replace(fimDeLinha, "\r\n");
    return texto.endsWith('\n') ? texto : texto + "\r\n";
}

static QString mesclaModelo(const QString &caminho, const FontesModelo &fontes, int posicaoNaFolha)
{
    QString modelo = leModelo(caminho);

    const bool embaixo = posicaoNaFolha == 2 || posicaoNaFolha == 4; // each side of a sheet holds two terms
    if (embaixo && caminho.section('\\', -1).toLower() == u"livro de óbito e nati morto.rtf") {
        const QString avanco = R"(\par\pard\fi0\li0\ql\ri0\sb0\sa0\itap0 \plain \f1\lang1033\fs20 )"
                               "\r\n";
        constexpr int linhasDeMeiaFolha = 37;
        // This model has no mark for saltaLinhas(). Its text begins behind "\uc0", which stays: it says how accents are written.
        modelo.replace("\n\\uc0\r\n", "\n\\uc0\r\n" + avanco.repeated(linhasDeMeiaFolha));
    }
    return MesclaLinhaModelo(saltaLinhas(comLetras(modelo), embaixo), fontes, Destino::Rtf);
}

QString mesclaModelos(const QStringList &caminhos, const FontesModelo &fontes, int posicaoNaFolha, bool quebraPagina,
                      bool quebraNoFim)
{
    const QString quebra = R"(\par\page\pard\fi0\li0\ql\ri0\sb0\sa0\itap0 \plain \f0\fs20)"
                           "\r\n";
    QString documento;
    for (const QString &caminho : caminhos) {
        QString modelo;
        try {
            modelo = mesclaModelo(caminho, fontes, posicaoNaFolha);
        } catch (const ErroModelo &erro) {
            throw ErroModelo{caminho.section('\\', -1) + ": " + erro.campo};
        }
        if (documento.isEmpty()) // the others go inside the first one's braces
            modelo = modelo.left(modelo.lastIndexOf('}')) + "\r\n";
        else if (quebraPagina)
            documento += quebra;
        documento += modelo;
    }
    if (quebraNoFim) documento += quebra;
    return acertaAcentos(documento + "}\r\n");
}
