#include "models/mescla.h"
#include "core/Functions.h"
#include "core/printing/redacao.h"
#include "core/records/codigos.h"
#include "core/records/listas.h"
#include "core/records/sinais.h"
#include "platform/Rtf.h"
#include "platform/clsArquivoTexto.h"
#include "platform/mensagens.h"
#include <QRegularExpression>
#include <QScopeGuard>

void RegistroModelo::junta(const QString &tabela, const QVariantMap &linha)
{
    for (auto [coluna, valor] : linha.asKeyValueRange()) {
        const QString nome = coluna.toLower();
        colunas[tabela.toLower() + '.' + nome] = valor;
        if (!colunas.contains(nome)) colunas[nome] = valor;
    }
}

QString semTabela(const QString &nome) { return nome.mid(nome.indexOf('.') + 1).toLower(); }

bool RegistroModelo::tem(const QString &nome) const
{
    return colunas.contains(nome.toLower()) || colunas.contains(semTabela(nome));
}

QVariant RegistroModelo::valor(const QString &nome) const
{
    const auto achado = colunas.find(nome.toLower());
    return achado != colunas.end() ? *achado : colunas.value(semTabela(nome));
}

QString RegistroModelo::texto(const QString &nome) const { return semRisco(valor(nome).toString()); }

/// Where a paragraph or a table cell ends: no field goes on behind it.
static const QString fimTrecho = R"(\\(?:par|(?:nest)?(?:cell|row))(?![a-z]))";
/// Control words and signs that are letters of the text.
static const QMap<QString, QChar> sinais{{"tab", '\t'},       {"line", '\n'},      {"bullet", u'•'}, {"endash", u'–'},
                                         {"emdash", u'—'},    {"lquote", u'‘'},    {"rquote", u'’'}, {"~", u'\u00A0'},
                                         {"ldblquote", u'“'}, {"rdblquote", u'”'}, {"-", u'\u00AD'}, {"_", u'\u2011'}};
static const QString fimGrupo = R"((?:[^{}\\]++|\\.|(\{(?:[^{}\\]++|\\.|(?-1))*+\}))*+\})"; // with groups inside
/// No text of its line: a bookmark, a comment, a footnote, a picture.
static const QString anexo = R"(\{\\\*)" + fimGrupo;
/// Deleted while changes were tracked.
static const QString apagado = R"(\{(?:[\r\n]|\\[a-z]++-?\d*+ ?)*?\\deleted(?![a-z]))" + fimGrupo;
/// What word processors put between two letters, a new run above all.
static const QString entreLetras = QString(R"((?:%1|%2|[{}\r\n]|(?!%3|\\(?:%4)(?![a-z]))\\[a-z]+-?\d*[ \r\n]?))")
                                       .arg(anexo, apagado, fimTrecho, sinais.keys().join('|'));

/// Put before a pattern, it keeps that from being found in notes, pictures and deleted text.
static const QString foraDoTexto = QString("(?:%1|%2)(*SKIP)(*F)|").arg(anexo, apagado);

/// A stretch of RTF, parted into its letters and the rest.
struct Pedaco {
    QString texto; ///< as if typed in one go
    QString resto; ///< what the document needs when the text goes: braces, formats of what follows, notes
};

static Pedaco separa(QString rtf)
{
    enum Grupo { Letras = 1, Hexadecimal, Unicode, Simbolo, Comando }; // of the pattern `parte`
    static const QRegularExpression tirado(apagado), vazio(anexo + R"((*SKIP)(*F)|\{[^{}]*\})"),
        parte(R"(([^\\{}\r\n]+)|\\'([0-9a-fA-F]{2})|\\u(-?\d+)\?|\\([^a-z])|\\([a-z]+)-?\d*[ \r\n]?|)" + anexo + "|[{}]");
    Pedaco r;
    for (const auto &m : parte.globalMatch(rtf.remove(tirado)))
        if (m.hasCaptured(Letras))
            r.texto += m.captured();
        else if (m.hasCaptured(Hexadecimal))
            r.texto += de1252(QByteArray::fromHex(m.captured(Hexadecimal).toLatin1()));
        else if (m.hasCaptured(Unicode))
            r.texto += QChar(ushort(m.captured(Unicode).toInt()));
        else if (m.hasCaptured(Simbolo))
            r.texto += sinais.value(m.captured(Simbolo), m.captured(Simbolo)[0]);
        else if (sinais.contains(m.captured(Comando)))
            r.texto += sinais[m.captured(Comando)];
        else if (m.captured(Comando) != u"par") // its paragraph goes, too
            r.resto += m.captured();
    while (r.resto.contains(vazio)) r.resto.remove(vazio);
    if (!r.resto.isEmpty() && r.resto.back().isLetterOrNumber()) r.resto += ' ';
    return r;
}

/// Finds a mark also where a run begins or ends inside it; but not in deleted text, nor in the title, which Word fills with the
/// first words of the text: both may hold half a field.
static QRegularExpression marca(const QString &texto)
{
    static const QString fora = QString(R"((?:\{\\info(?![a-z])%1|%2)(*SKIP)(*F)|)").arg(fimGrupo, apagado);
    QStringList letras;
    for (const QChar c : texto) letras << QRegularExpression::escape(QString(c));
    return QRegularExpression(fora + letras.join(entreLetras + "*+"));
}

/// The next match. Only the first one checks that the text is valid UTF-16: doing so for each takes long in a long model.
static QRegularExpressionMatch seguinte(const QRegularExpression &marca, const QString &texto, qsizetype onde)
{
    return marca.match(texto, onde, QRegularExpression::NormalMatch, QRegularExpression::DontCheckSubjectStringMatchOption);
}

QString saltaLinhas(QString modelo, bool embaixo)
{
    static const QRegularExpression salto(marca("fxSaltaLinha").pattern() +
                                          QString(R"(%1*+.%1*+(?<linhas>\d(?:%1*+\d)?))").arg(entreLetras));
    for (auto m = salto.match(modelo); m.hasMatch();) {
        const qsizetype inicio = modelo.lastIndexOf('\n', m.capturedStart()) + 1, fim = modelo.indexOf('\r', m.capturedEnd());
        const int linhas = embaixo ? separa(m.captured("linhas")).texto.toInt() - 2 : 0;
        const QString tirado = modelo.mid(inicio, fim - inicio);
        const QString posto = QString("\\par\r\n").repeated(std::max(0, linhas)) + separa(tirado).resto;
        modelo.replace(inicio, tirado.size(), posto);
        m = salto.match(modelo, inicio + posto.size()); // a mark in a note or text box has stayed with it
    }
    return modelo;
}

/// Takes the text between two marks out of the field.
static QString recorta(QString &campo, QChar abre, QChar fecha)
{
    const qsizetype inicio = campo.indexOf(abre);
    if (inicio < 0) return {};
    const qsizetype fim = campo.indexOf(fecha, inicio + 1);
    if (fim < 0) throw ErroModelo{campo};
    QString parte = campo.mid(inicio + 1, fim - inicio - 1);
    campo.remove(inicio, fim - inicio + 1);
    return parte;
}

/// "<%name[prefix]{suffix}#alternative#|second alternative|!option!%>"; all but the name may be missing.
static ContextoCampo corta(QString campo)
{
    ContextoCampo r;
    if (const qsizetype opcao = campo.indexOf('!'); opcao >= 0) {
        r.opcao = campo.mid(opcao);
        campo.truncate(opcao);
    }
    campo.remove('%').remove('<').remove('>');
    r.prefixo = recorta(campo, '[', ']');
    r.sufixo = recorta(campo, '{', '}');
    if (r.sufixo.endsWith('\\')) r.sufixo.chop(1); // "{\}" is an empty one, too
    r.alternativa = recorta(campo, '#', '#');
    r.alternativa2 = recorta(campo, '|', '|');
    r.nome = campo.remove('\\').remove('#').remove('|').trimmed();
    return r;
}

/// "\fs20" needs no blank before "<%", but would swallow a value that takes the field's place.
static bool terminaEmComando(const QString &rtf)
{
    static const QRegularExpression comando(R"((?<!\\)(?:\\\\)*\\[a-z]+-?\d*\z)");
    return !rtf.isEmpty() && rtf.back().isLetterOrNumber() && rtf.right(40).contains(comando);
}

namespace {
/// Gives the fields of a model their values. Each book has its own rules for Null, alternatives and coded columns.
struct Mescla {
    const FontesModelo &fontes;
    Destino destino;

    Pedaco le(const QString &escrito) const { return destino == Destino::Rtf ? separa(escrito) : Pedaco{escrito, {}}; }
    QString escreve(QString valor) const
    {
        if (destino != Destino::Rtf) return valor;
        // A typed apostrophe is stored as an acute accent, before which word processors break the line: "D´ÁVILA".
        static const QRegularExpression apostrofo(R"((?<=\p{L})´(?=\p{L}))");
        return escapaRtf(valor.replace(apostrofo, "’"));
    }
    /// The value between the field's prefix and suffix, which an empty one does not get.
    static QString cerca(const ContextoCampo &c, const QString &valor)
    {
        if (valor.trimmed().isEmpty()) return {};
        const bool repete = valor.endsWith('.') && c.sufixo.startsWith('.') && !c.sufixo.startsWith("..");
        return c.prefixo + valor + (repete ? c.sufixo.mid(1) : c.sufixo);
    }

    std::optional<QString> AvaliaFuncaoModelo(const ContextoCampo &c) const
    {
        const FuncaoModelo *f = nullptr; // the longest: some names begin like others
        for (const FuncaoModelo &outra : funcoesModelo())
            if (c.nome.contains(outra.nome) && (!f || outra.nome.size() > f->nome.size())) f = &outra;
        if (!f) return {};
        std::optional<QString> valor = f->calcula(c, fontes);
        if (!valor) return {};
        const bool altas = c.nome.contains("fxMaiusculo(") && f->maiusculas != Maiusculas::Nao;
        const QString texto = altas ? valor->toUpper() : *valor;
        if (f->enfeite == Enfeite::Nenhum || (f->enfeite == Enfeite::QuandoHa && valor->trimmed().isEmpty())) return texto;
        if (altas && f->maiusculas == Maiusculas::Tudo) return (c.prefixo + texto + c.sufixo).toUpper();
        return c.prefixo + texto + c.sufixo;
    }

    QString nascimento(const ContextoCampo &c) const
    {
        const RegistroModelo &r = fontes.nascimento;
        const QVariant valor = r.valor(c.nome);
        QString texto;
        if (!valor.isNull()) {
            const auto palavras = TextoCodigoNA(c.nome, r);
            texto = cerca(c, palavras ? *palavras : DataHoraPorExtenso(valor, c.opcao));
        }
        // In capitals this field adds the marked annotations and the CPF to the column; in small letters it is the column alone.
        const bool completo = c.nome.endsWith(".TEXTO");
        if (completo) texto = emenda(texto, fontes.averbacoes);
        if (texto.isEmpty() && !valor.isNull()) texto = c.alternativa;
        if (const QString cpf = completo ? r.texto("nu_cpf") : QString(); cpf.size() == 11)
            texto += (texto.isEmpty() ? "CPF: " : " CPF: ") + Functions::FormataCPF(cpf);
        return texto;
    }

    QString casamento(const ContextoCampo &c) const
    {
        const RegistroModelo &r = fontes.casamento;
        const QString coluna = semTabela(c.nome);
        const QVariant valor = r.valor(c.nome);
        QString texto = TextoCodigoCA(c.nome, r).value_or(DataHoraPorExtenso(valor, c.opcao));
        if ((coluna == "no_obs" || coluna == "nome_avb") && !fontes.averbacoes.isEmpty()) return emenda(texto, fontes.averbacoes);
        if (valor.isNull()) return {};
        if (coluna == "ho_casamento") texto = DataHoraPorExtenso(valor, {}).left(5);
        if (texto.startsWith("do regime", Qt::CaseInsensitive)) texto.remove("Do Regime de");
        if (coluna == "naturalidade_noivo" || coluna == "naturalidade_noiva") texto = comPais(texto, r.texto("pais_" + coluna));
        if (coluna.startsWith("uf_natural_noiv")) texto = semExterior(texto);
        return cerca(c, texto);
    }

    QString obito(const ContextoCampo &c) const
    {
        const RegistroModelo &r = fontes.obito;
        const QString coluna = semTabela(c.nome);
        if (Ob::Tipo(r.texto("cd_tipo").toInt()) == Ob::Tipo::Natimorto) { // a stillbirth has weeks in place of an age
            if (coluna == "idade_pessoa") {
                const QString semanas = TextoCodigoOB("cd_duracao_gest", r).value_or("");
                return semanas.isEmpty() ? semanas : semanas + " semanas";
            }
            if (coluna.contains("idade_pessoa") || coluna == "tipo_idade") return {};
        }
        const QVariant valor = r.valor(c.nome);
        if (valor.isNull()) return {};
        const auto palavras = coluna == "cd_duracao_gest" ? std::nullopt : TextoCodigoOB(c.nome, r);
        QString texto = palavras ? *palavras : DataHoraPorExtenso(valor, c.opcao);
        if (coluna == "natural_pessoa") texto = comPais(texto, r.texto("no_pais_natural"));
        if (coluna == "est_natural_pessoa" && texto == exterior) return {};
        return texto.isEmpty() ? c.alternativa : cerca(c, texto);
    }

    static QString comPais(const QString &lugar, const QString &pais)
    {
        if (pais.isEmpty() || pais.toUpper() == "BRASIL") return lugar;
        return lugar.isEmpty() ? pais : lugar + " - " + pais;
    }

    /// The field inside "fxSeVazio( )". Unlike a plain one it gives its alternative for Null and for a function's empty text,
    /// too.
    std::optional<QString> seVazio(ContextoCampo c) const
    {
        c.nome = c.nome.mid(c.nome.indexOf('(') + 1).chopped(1).trimmed();
        const std::optional<QString> valor = resolve(c);
        return valor && valor->trimmed().isEmpty() ? c.alternativa : valor;
    }

    /// Nothing: no source knows the field, and it stays in the document.
    std::optional<QString> resolve(const ContextoCampo &c) const
    {
        if (c.nome.startsWith("fxSeVazio(") && c.nome.endsWith(')')) return seVazio(c);
        if (c.nome.contains("fx")) return AvaliaFuncaoModelo(c);
        if (!c.nome.contains('.')) return {};
        const QString tabela = c.nome.left(c.nome.indexOf('.'));
        if (const RegistroModelo r = fontes.livroE.value(tabela.toLower()); r.tem(c.nome)) {
            static const QRegularExpression abertura("^do +regime +d[ae] +", QRegularExpression::CaseInsensitiveOption);
            const QVariant valor = r.valor(c.nome);
            const QString texto = valor.isNull() ? QString() : cerca(c, DataHoraPorExtenso(valor, c.opcao).remove(abertura));
            return texto.isEmpty() ? c.alternativa : texto;
        }
        if (tabela.startsWith("na") && fontes.nascimento.tem(c.nome)) return nascimento(c);
        if (tabela.startsWith("ca")) {
            if (fontes.casamento.tem(c.nome)) return casamento(c);
            const bool qualifica = c.nome.endsWith("qualif_testemunhas", Qt::CaseInsensitive);
            const RegistroModelo &r = qualifica ? fontes.testemunhas : fontes.testemunhasProcesso;
            if (r.tem(c.nome)) return cerca(c, DataHoraPorExtenso(r.valor(c.nome), c.opcao));
        }
        if (tabela.startsWith("ob") && fontes.obito.tem(c.nome)) return obito(c);
        if (const RegistroModelo r = fontes.cartorios.value(tabela); r.tem(c.nome))
            return cerca(c, DataHoraPorExtenso(r.valor(c.nome), c.opcao));
        return {};
    }

    /// Replaces each gender choice, "SeMFna(filho;filha)", by the word for the record's sex, or by nothing where that is unknown.
    template <class Sexo>
    QString escolhas(const QString &texto, const QRegularExpression &inicio, const RegistroModelo &r, const QString &coluna) const
    {
        if (!r.tem(coluna)) return texto;
        QString saida;
        qsizetype fim = 0;
        static const QRegularExpression fecha(foraDoTexto + "\\)|" + fimTrecho);
        for (auto m = inicio.match(texto); m.hasMatch(); m = seguinte(inicio, texto, fim)) {
            const auto ultimo = seguinte(fecha, texto, m.capturedEnd());
            const QString escrita = texto.mid(m.capturedStart(), ultimo.capturedEnd() - m.capturedStart());
            auto [partes, resto] = le(escrita);
            if (ultimo.captured() != u")" || !partes.contains(';')) throw ErroModelo{partes.left(100)};
            partes = partes.mid(partes.indexOf('(') + 1).chopped(1);
            const QVariant sexo = r.valor(coluna);
            saida += texto.mid(fim, m.capturedStart() - fim);
            if (!sexo.isNull() && Sexo(sexo.toInt()) == Sexo::Masculino) saida += escreve(partes.section(';', 0, 0));
            if (!sexo.isNull() && Sexo(sexo.toInt()) == Sexo::Feminino) saida += escreve(partes.section(';', 1));
            saida += resto;
            fim = ultimo.capturedEnd();
        }
        return saida + texto.mid(fim);
    }
};
} // namespace

QString MesclaLinhaModelo(QString modelo, const FontesModelo &fontes, Destino destino)
{
    static const QRegularExpression obito = marca("SeMFob("), nascimento = marca("SeMFna("), abre = marca("<%"),
                                    fecha(foraDoTexto + marca("%>").pattern() + '|' + abre.pattern() + '|' + fimTrecho);
    fontes.palavras.clear();
    const auto esquece = qScopeGuard([&] { fontes.palavras.clear(); }); // the caller may change the sources
    const Mescla mescla{fontes, destino};
    modelo = mescla.escolhas<Ob::Sexo>(modelo, obito, fontes.obito, "obito.cd_sexo");
    modelo = mescla.escolhas<SexoNoRegistro>(modelo, nascimento, fontes.nascimento, "nascimento.cd_sexo");

    QString saida;
    bool pontoDoValor = false; // the last thing written is a value's own full stop, which also ends the model's sentence
    enum Origem { DoModelo, DeCampo };
    const auto acrescenta = [&](const QString &texto, Origem origem) {
        if (texto.isEmpty()) return;
        const bool repete = pontoDoValor && texto.startsWith('.') && !texto.startsWith("..");
        saida += repete ? texto.mid(1) : texto;
        pontoDoValor = origem == DeCampo && texto.endsWith('.');
    };
    qsizetype fim = 0;
    for (auto m = abre.match(modelo); m.hasMatch(); m = seguinte(abre, modelo, fim)) {
        acrescenta(modelo.mid(fim, m.capturedStart() - fim), DoModelo);
        const auto ultimo = seguinte(fecha, modelo, m.capturedEnd());
        if (!ultimo.captured().startsWith('%')) {
            mensagem("Não existe '%>' na linha " + modelo.mid(m.capturedStart(), 1000), Icone::Critico);
            acrescenta(m.captured().replace('%', '!'), DoModelo);
            fim = m.capturedEnd();
            continue;
        }
        fim = ultimo.capturedEnd();
        const QString escrito = modelo.mid(m.capturedStart(), fim - m.capturedStart());
        const auto [campo, resto] = mescla.le(escrito);
        if (campo.contains("autor")) { // such a field is not ours to fill, and stays as it is written
            acrescenta(escrito, DoModelo);
            continue;
        }
        try {
            const auto valor = mescla.resolve(corta(campo));
            if (valor && destino == Destino::Rtf && terminaEmComando(saida)) saida += ' ';
            acrescenta(valor ? mescla.escreve(*valor) + resto : QString(escrito).replace('%', '!'), DeCampo);
        } catch (const ErroModelo &) {
            throw ErroModelo{campo};
        }
    }
    acrescenta(modelo.mid(fim), DoModelo);
    return saida;
}
