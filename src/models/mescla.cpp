#include "models/mescla.h"
#include "core/Functions.h"
#include "platform/Rtf.h"
#include "platform/mensagens.h"
#include <QRegularExpression>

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

QString RegistroModelo::texto(const QString &nome) const
{
    const QString texto = valor(nome).toString().trimmed();
    return texto == "//" ? QString() : texto;
}

/// One behind the other, each ended by one full stop.
static QString emenda(const QStringList &frases)
{
    QString texto;
    for (const QString &frase : frases) {
        const QString nova = frase.trimmed();
        if (nova.isEmpty() || nova == "//") continue;
        texto += (texto.isEmpty() ? "" : texto.endsWith('.') ? " " : ". ") + nova;
    }
    return texto;
}

/// Where a paragraph or a table cell ends: no field goes on behind it.
static const QString fimTrecho = R"(\\(?:par|(?:nest)?(?:cell|row))(?![a-z]))";
/// Control words that are letters of the text.
static const QString sinal = R"(\\(?:tab|line|bullet|e[nm]dash|[lr](?:dbl)?quote)(?![a-z]))";
/// What word processors put between two letters: a new run, a bookmark where the cursor last stood.
static const QString entreLetras = QString(R"((?:\{\\\*[^{}]*\}|[{}\r\n]|(?!%1|%2)\\[a-z]+-?\d*[ \r\n]?))").arg(fimTrecho, sinal);

/// As if typed in one go.
static QString juntaPartes(QString campo)
{
    static const QRegularExpression aberto('(' + sinal + ")(?! )"); // the run that ended it goes: the next letter would join it
    static const QRegularExpression rtf(R"((\\[{}\\]|\\'..|\\u-?\d+ ?)|)" + entreLetras);
    return campo.replace(aberto, "\\1 ").replace(rtf, "\\1");
}

/// Finds a mark also where a run begins or ends inside it.
static QRegularExpression marca(const QString &texto)
{
    QStringList letras;
    for (const QChar c : texto) letras << QRegularExpression::escape(QString(c));
    return QRegularExpression(letras.join(entreLetras + "*+"));
}

/// The braces that the document misses when this text goes.
static QString chaves(const QString &rtf)
{
    int n = 0;
    for (qsizetype i = 0; i < rtf.size(); ++i) {
        if (rtf[i] == '\\')
            ++i;
        else if (rtf[i] == '{')
            ++n;
        else if (rtf[i] == '}')
            --n;
    }
    return QString(qAbs(n), n > 0 ? '{' : '}');
}

QString saltaLinhas(QString modelo, bool embaixo)
{
    static const QRegularExpression salto(marca("fxSaltaLinha").pattern() +
                                          QString(R"(%1*+.%1*+(\d)(?:%1*+(\d))?)").arg(entreLetras));
    for (auto m = salto.match(modelo); m.hasMatch(); m = salto.match(modelo)) {
        const qsizetype inicio = modelo.lastIndexOf('\n', m.capturedStart()) + 1, fim = modelo.indexOf('\r', m.capturedEnd());
        const int linhas = embaixo ? (m.captured(1) + m.captured(2)).toInt() - 2 : 0;
        const QString tirado = modelo.mid(inicio, fim - inicio);
        modelo.replace(inicio, tirado.size(), QString("\\par\r\n").repeated(std::max(0, linhas)) + chaves(tirado));
    }
    return modelo;
}

/// Capitals for RTF of the model, whose accented letters are codes.
static QString maiusculas(const QString &rtf)
{
    static const QRegularExpression letra(R"(\\u(-?\d+) ?(?:\\'..|[^\\])?|\\'([0-9a-fA-F]{2})|\\[a-z]+)");
    QString r;
    qsizetype fim = 0;
    for (const auto &m : letra.globalMatch(rtf)) {
        r += rtf.mid(fim, m.capturedStart() - fim).toUpper();
        const QChar c(m.hasCaptured(1) ? ushort(m.captured(1).toInt()) : ushort(m.captured(2).toInt(nullptr, 16)));
        // control words stay; 0x80 to 0x9F are signs of the code page, no letters of Portuguese
        r += !m.hasCaptured(1) && c.unicode() < 0xA0 ? m.captured() : escapaRtf(c.toUpper());
        fim = m.capturedEnd();
    }
    return r + rtf.mid(fim).toUpper();
}

/// Takes the text between two marks out of the field.
static QString recorta(QString &campo, QChar abre, QChar fecha)
{
    const qsizetype inicio = campo.indexOf(abre);
    if (inicio < 0) return {};
    const qsizetype fim = campo.indexOf(fecha, inicio + 1);
    if (fim < 0) throw ErroModelo{campo};
    const QString parte = campo.mid(inicio + 1, fim - inicio - 1);
    campo.remove(inicio, fim - inicio + 1);
    return parte;
}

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
    if (r.sufixo.endsWith('\\')) r.sufixo.chop(1); // of the brace that was typed
    r.alternativa = recorta(campo, '#', '#');
    r.alternativa2 = recorta(campo, '|', '|');
    r.nome = campo.remove('\\').remove('#').remove('|').trimmed();
    return r;
}

namespace {
struct Mescla {
    const FontesModelo &fontes;
    Destino destino;

    QString escapa(const QString &valor) const { return destino == Destino::Rtf ? escapaRtf(valor) : valor; }
    QString cerca(const ContextoCampo &c, const QString &valor) const
    {
        return valor.trimmed().isEmpty() ? QString() : c.prefixo + escapa(valor) + c.sufixo;
    }

    std::optional<QString> AvaliaFuncaoModelo(ContextoCampo c) const
    {
        const FuncaoModelo *f = nullptr; // the longest: some names begin like others
        for (const FuncaoModelo &outra : funcoesModelo())
            if (c.nome.contains(outra.nome) && (!f || outra.nome.size() > f->nome.size())) f = &outra;
        if (!f) return {};
        std::optional<QString> valor = f->calcula(c, fontes);
        if (!valor) return {};
        const bool altas = c.nome.contains("fxMaiusculo(") && f->maiusculas != Maiusculas::Nao;
        const QString texto = escapa(altas ? valor->toUpper() : *valor);
        if (f->enfeite == Enfeite::Nenhum || (f->enfeite == Enfeite::QuandoHa && valor->trimmed().isEmpty())) return texto;
        if (altas && f->maiusculas == Maiusculas::Tudo) return maiusculas(c.prefixo) + texto + maiusculas(c.sufixo);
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
        if (semTabela(c.nome) == "texto") {
            if (!fontes.averbacoes.isEmpty()) texto = emenda({texto, escapa(emenda(fontes.averbacoes))});
            if (const QString cpf = r.texto("nu_cpf"); cpf.size() == 11)
                texto += (texto.isEmpty() ? "CPF: " : " CPF: ") + Functions::FormataCPF(cpf);
        }
        return texto.isEmpty() && !valor.isNull() ? c.alternativa : texto;
    }

    QString casamento(const ContextoCampo &c) const
    {
        const RegistroModelo &r = fontes.casamento;
        const QString coluna = semTabela(c.nome);
        const QVariant valor = r.valor(c.nome);
        QString texto = TextoCodigoCA(c.nome, r).value_or(DataHoraPorExtenso(valor, c.opcao));
        if ((coluna == "no_obs" || coluna == "nome_avb") && !fontes.averbacoes.isEmpty())
            return escapa(emenda(QStringList(texto) + fontes.averbacoes));
        if (valor.isNull()) return {};
        if (coluna == "ho_casamento") texto = DataHoraPorExtenso(valor, {}).left(5);
        if (texto.startsWith("do regime", Qt::CaseInsensitive)) texto.remove("Do Regime de");
        if (coluna == "naturalidade_noivo" || coluna == "naturalidade_noiva") texto = comPais(texto, r.texto("pais_" + coluna));
        if (coluna.startsWith("uf_natural_noiv") && texto.toUpper() == "ET") texto.clear();
        return cerca(c, texto);
    }

    QString obito(const ContextoCampo &c) const
    {
        const RegistroModelo &r = fontes.obito;
        const QString coluna = semTabela(c.nome);
        if (r.texto("cd_tipo") == "1") { // a stillbirth has weeks in place of an age
            if (coluna == "idade_pessoa")
                return r.valor("cd_duracao_gest").isNull() ? "" : *TextoCodigoOB("cd_duracao_gest", r) + " semanas";
            if (coluna.contains("idade_pessoa") || coluna == "tipo_idade") return {};
        }
        const QVariant valor = r.valor(c.nome);
        if (valor.isNull()) return {};
        const auto palavras = coluna == "cd_duracao_gest" ? std::nullopt : TextoCodigoOB(c.nome, r);
        QString texto = palavras ? *palavras : DataHoraPorExtenso(valor, c.opcao);
        if (coluna == "natural_pessoa") texto = comPais(texto, r.texto("no_pais_natural"));
        if (coluna == "est_natural_pessoa" && texto == "ET") return {}; // born abroad
        return texto.isEmpty() ? c.alternativa : cerca(c, texto);
    }

    static QString comPais(const QString &lugar, const QString &pais)
    {
        if (pais.isEmpty() || pais.toUpper() == "BRASIL") return lugar;
        return lugar.isEmpty() ? pais : lugar + " - " + pais;
    }

    std::optional<QString> resolve(const ContextoCampo &c) const
    {
        if (c.nome.contains("fx")) return AvaliaFuncaoModelo(c);
        if (!c.nome.contains('.')) return {};
        const QString tabela = c.nome.left(c.nome.indexOf('.'));
        if (const RegistroModelo r = fontes.livroE.value(tabela.toLower()); r.tem(c.nome)) {
            const QVariant valor = r.valor(c.nome);
            if (valor.isNull()) return {};
            const QString texto = cerca(c, DataHoraPorExtenso(valor, c.opcao));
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

    QString escolhas(const QString &texto, const QRegularExpression &inicio, const RegistroModelo &r, const QString &coluna,
                     int masculino) const
    {
        if (!r.tem(coluna)) return texto;
        QString saida;
        qsizetype fim = 0;
        static const QRegularExpression fecha("\\)|" + fimTrecho);
        for (auto m = inicio.match(texto); m.hasMatch(); m = inicio.match(texto, fim)) {
            const auto ultimo = fecha.match(texto, m.capturedEnd());
            const QString escrita = texto.mid(m.capturedStart(), ultimo.capturedEnd() - m.capturedStart());
            QString partes = destino == Destino::Rtf ? juntaPartes(escrita) : escrita;
            if (ultimo.captured() != u")" || !partes.contains(';')) throw ErroModelo{partes.left(100)};
            partes = partes.mid(partes.indexOf('(') + 1).chopped(1);
            const QVariant sexo = r.valor(coluna);
            saida += texto.mid(fim, m.capturedStart() - fim);
            if (!sexo.isNull() && sexo.toInt() == masculino) saida += partes.section(';', 0, 0);
            if (!sexo.isNull() && sexo.toInt() == masculino + 1) saida += partes.section(';', 1);
            if (destino == Destino::Rtf) saida += chaves(escrita);
            fim = ultimo.capturedEnd();
        }
        return saida + texto.mid(fim);
    }
};
} // namespace

QString MesclaLinhaModelo(QString modelo, const FontesModelo &fontes, Destino destino)
{
    static const QRegularExpression obito = marca("SeMFob("), nascimento = marca("SeMFna("), abre = marca("<%"),
                                    fecha(marca("%>").pattern() + '|' + fimTrecho);
    const Mescla mescla{fontes, destino};
    modelo = mescla.escolhas(modelo, obito, fontes.obito, "obito.cd_sexo", 1);
    modelo = mescla.escolhas(modelo, nascimento, fontes.nascimento, "nascimento.cd_sexo", 0);

    QString saida;
    qsizetype fim = 0;
    for (auto m = abre.match(modelo); m.hasMatch(); m = abre.match(modelo, fim)) {
        saida += modelo.mid(fim, m.capturedStart() - fim);
        const auto ultimo = fecha.match(modelo, m.capturedEnd());
        if (!ultimo.captured().startsWith('%')) {
            mensagem("Não existe '%>' na linha " + modelo.mid(m.capturedStart(), 1000), Icone::Critico);
            saida += m.captured().replace('%', '!');
            fim = m.capturedEnd();
            continue;
        }
        fim = ultimo.capturedEnd();
        const QString escrito = modelo.mid(m.capturedStart(), fim - m.capturedStart());
        const QString campo = destino == Destino::Rtf ? juntaPartes(escrito) : escrito;
        if (campo.contains("autor")) {
            saida += escrito;
            continue;
        }
        try {
            const auto valor = mescla.resolve(corta(campo));
            if (!valor)
                saida += QString(escrito).replace('%', '!');
            else
                saida += *valor + (destino == Destino::Rtf ? chaves(escrito) : QString());
        } catch (const ErroModelo &) {
            throw ErroModelo{campo};
        }
    }
    return saida + modelo.mid(fim);
}
