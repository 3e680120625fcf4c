#include "models/documento.h"
#include "platform/Rtf.h"
#include "platform/clsArquivoTexto.h"
#include "platform/clsBaseRc.h"

const TipoModelo *tipoModelo(const QString &tipo)
{
    static const QList<TipoModelo> tipos{
        {"NA",
         "Nascimento",
         1,
         "ID",
         {"NASCIMENTO", "NA_PAIS", "NA_DECLARANTE", "NA_AVOS", "NA_TESTEMUNHA", "NA_ANOAVE"},
         &FontesModelo::nascimento},
    };
    const auto achado = std::ranges::find_if(tipos, [&](const TipoModelo &t) { return tipo == t.tipo; });
    return achado == tipos.end() ? nullptr : &*achado;
}

bool carregaRegistro(const TipoModelo &tipo, qint64 id, FontesModelo &fontes)
{
    clsBaseRc base;
    if (!base.Conecta(tipo.banco)) return false;
    RegistroModelo registro;
    for (const char *tabela : tipo.tabelas) {
        // a missing satellite row still gives its columns, empty: their fields print nothing instead of staying in the document
        const auto r =
            base.Executa(QString("SELECT t.* FROM (SELECT 1) LEFT JOIN %1 t ON t.%2 = ?").arg(tabela, tipo.chave), {id});
        if (!r.RecordCount() || (tabela == tipo.tabelas.first() && r.valor(tipo.chave).isNull())) return false;
        QVariantMap linha;
        const QStringList colunas = r.colunas();
        for (int i = 0; i < colunas.size(); ++i) linha[colunas[i]] = r.valor(0, i);
        registro.junta(tabela, linha);
    }
    fontes.*tipo.fonte = registro;
    return true;
}

/// Two terms share a sheet: on its lower half the model's text begins further down.
static QStringList saltaLinhas(const QString &linha, int posicaoNaFolha)
{
    static const QString marca = "fxSaltaLinha";
    const int linhas = linha.mid(linha.indexOf(marca) + marca.size() + 1, 2).toInt();
    const bool embaixo = posicaoNaFolha == 2 || posicaoNaFolha == 4;
    return embaixo && linhas > 2 ? QStringList(linhas - 2, "\\par") : QStringList();
}

static QStringList mesclaModelo(const QString &caminho, const FontesModelo &fontes, int posicaoNaFolha)
{
    clsArquivoTexto modelo(caminho, clsArquivoTexto::Le);
    if (!modelo.aberto()) throw ErroModelo{"o arquivo não pode ser lido"};
    QStringList documento, paragrafo;
    const auto termina = [&] {
        if (paragrafo.isEmpty()) return;
        for (const QString &linha : MesclaLinhaModelo(paragrafo.join('\n'), fontes, Destino::Rtf).split('\n'))
            documento << acertaAcentos(linha);
        paragrafo.clear();
    };
    while (const auto linha = modelo.leLinha()) {
        const bool titulo = linha->contains("{\\info{\\title"), salto = linha->contains("fxSaltaLinha");
        if (titulo || salto || linha->startsWith("\\par")) termina();
        if (titulo)
            documento << acertaAcentos(*linha);
        else if (salto)
            documento << saltaLinhas(*linha, posicaoNaFolha) << chaves(*linha); // LibreOffice ends its run on this line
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
        }
        documento << modelo;
        if (quebraPagina) documento << R"(\par\page\pard\fi0\li0\ql\ri0\sb0\sa0\itap0 \plain \f0\fs20)";
    }
    return documento << "}";
}
