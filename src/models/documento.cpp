#include "models/documento.h"
#include "platform/Rtf.h"
#include "platform/clsArquivoTexto.h"

static const QString marcaSalto = "fxSaltaLinha";

/// What a line of the model says of the lower half of the sheet, where a second term begins; nothing: it is a line like others.
static std::optional<QStringList> saltaLinhas(const QString &linha, const QString &modelo)
{
    if (const qsizetype marca = linha.indexOf(marcaSalto); marca >= 0)
        return QStringList(std::max(0, linha.mid(marca + marcaSalto.size() + 1, 2).toInt() - 2), "\\par");
    if (linha == u"\\uc0" && modelo.toLower() == u"livro de óbito e nati morto.rtf")
        return QStringList{linha} + QStringList(37, R"(\par\pard\fi0\li0\ql\ri0\sb0\sa0\itap0 \plain \f1\lang1033\fs20 )");
    return {};
}

static QStringList mesclaModelo(const QString &caminho, const FontesModelo &fontes, int posicaoNaFolha)
{
    clsArquivoTexto modelo(caminho, clsArquivoTexto::Le);
    if (!modelo.aberto()) throw ErroModelo{"o arquivo não pode ser lido"};
    const QString nome = caminho.section('\\', -1);
    const bool embaixo = posicaoNaFolha == 2 || posicaoNaFolha == 4;
    QStringList documento, paragrafo;
    const auto termina = [&] {
        if (paragrafo.isEmpty()) return;
        for (const QString &linha : MesclaLinhaModelo(paragrafo.join('\n'), fontes, Destino::Rtf).split('\n'))
            documento << acertaAcentos(linha);
        paragrafo.clear();
    };
    while (const auto linha = modelo.leLinha()) {
        const bool titulo = linha->contains(u"{\\info{\\title");
        const auto salto = saltaLinhas(*linha, nome);
        if (titulo || salto || linha->startsWith(u"\\par")) termina();
        if (titulo)
            documento << acertaAcentos(*linha);
        else if (salto)
            documento << (embaixo ? *salto : QStringList()) << chaves(*linha); // LibreOffice ends its run on this line
        else
            paragrafo << *linha;
    }
    termina();
    return documento;
}

QStringList mesclaModelos(const QStringList &caminhos, const FontesModelo &fontes, int posicaoNaFolha, bool quebraPagina)
{
    QStringList documento;
    for (const QString &caminho : caminhos) {
        QStringList modelo;
        try {
            modelo = mesclaModelo(caminho, fontes, posicaoNaFolha);
        } catch (const ErroModelo &erro) {
            throw ErroModelo{caminho.section('\\', -1) + ": " + erro.campo};
        }
        if (documento.isEmpty()) { // the others go inside the first one's braces
            while (!modelo.isEmpty() && !modelo.last().contains('}')) modelo.removeLast();
            if (!modelo.isEmpty()) modelo.last().truncate(modelo.last().lastIndexOf('}'));
        } else if (quebraPagina) { // after the last one it would feed an empty sheet
            documento << R"(\par\page\pard\fi0\li0\ql\ri0\sb0\sa0\itap0 \plain \f0\fs20)";
        }
        documento << modelo;
    }
    return documento << "}";
}
