#include "models/documento.h"
#include "platform/Rtf.h"
#include "platform/clsArquivoTexto.h"

static QString mesclaModelo(const QString &caminho, const FontesModelo &fontes, int posicaoNaFolha)
{
    clsArquivoTexto arquivo(caminho, clsArquivoTexto::Le);
    if (!arquivo.aberto()) throw ErroModelo{"o arquivo não pode ser lido"};
    QString modelo;
    for (const QString &linha : arquivo.leLinhas()) modelo += linha + "\r\n";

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
