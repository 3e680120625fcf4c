#include "models/frases.h"
#include "core/extenso.h"
#include "core/records/sinais.h"
#include "models/funcoes.h"
#include "platform/ctlData.h"
#include <QRegularExpression>

Valores palavras(const RegistroModelo &registro)
{
    Valores v;
    for (const QString &coluna : registro.nomes()) {
        const QVariant valor = registro.valor(coluna);
        const QString nome = semTabela(coluna), texto = registro.texto(coluna);
        const bool dia = valor.typeId() == QMetaType::QDate || nome.startsWith("dt_");
        v[coluna] = semExterior(texto).isEmpty() ? QString() : DataHoraPorExtenso(valor, dia ? "!2!" : "");
        if (v[coluna].contains('\n')) v[coluna] = emUmaLinha(v[coluna]); // justified, short lines would be stretched
        if (nome.contains("ender")) v[coluna] = semPontoFinal(v[coluna]);
    }
    return v;
}

QString noMeioDaFrase(const QString &texto)
{
    constexpr int maiorSigla = 3;
    if (texto.size() > maiorSigla && texto == texto.toUpper()) return texto.toLower();
    const bool sigla = texto.size() > 1 && texto[1].isUpper();
    return sigla ? texto : texto.left(1).toLower() + texto.mid(1);
}

void emMinusculas(Valores &valores, const QStringList &nomes)
{
    for (const QString &nome : nomes) valores[nome] = noMeioDaFrase(valores.value(nome));
}

void calaIgnorado(Valores &valores, const QString &nome, const QStringList &propostas)
{
    if (!desconhecido(valores.value(nome))) return;
    for (const QString &proposta : propostas) valores[proposta].clear();
}

QString concorda(const QString &palavra, const QString &fim)
{
    static const QRegularExpression comGenero(
        R"(^(brasileir|solteir|casad|viúv|divorciad|desquitad|separad)(?:o\(a\)|[oa])(?=\W|$))",
        QRegularExpression::CaseInsensitiveOption | QRegularExpression::UseUnicodePropertiesOption);
    return QString(palavra).replace(comGenero, "\\1" + fim);
}

QString lugarComTipo(const QString &lugar, const QString &tipo)
{
    if (lugar.isEmpty() || tipo.isEmpty()) return lugar + tipo;
    return lugar.contains(tipo, Qt::CaseInsensitive) ? lugar : lugar + " (" + tipo + ')';
}

QString emUmaLinha(const QString &texto)
{
    QString r;
    for (const QString &linha : texto.split('\n')) {
        const QString trecho = linha.simplified();
        if (trecho.isEmpty()) continue;
        const bool emenda = r.isEmpty() || QString(",;.:-").contains(r.back()) || r.endsWith(" e");
        r += (emenda ? "" : ";") + QString(r.isEmpty() ? "" : " ") + trecho;
    }
    return r;
}

QString diaEmAlgarismos(const QString &gravado)
{
    const QString dia = gravado.trimmed().toUpper();
    const bool naoInformado = dia.contains("NI");
    if (!naoInformado && !dia.contains("IG")) return gravado.trimmed();
    if (dataIgnorada(dia).isEmpty() || dia == u"IG/IG/IGIG") return naoInformado ? "data não informada" : "data ignorada";

    const QStringList partes = dia.split('/'), nomes{"dia", "mês", "ano"};
    QStringList sabidas, faltas;
    for (const QString &parte : partes)
        if (parte[0].isDigit()) sabidas << parte;
    for (const auto &[marca, como] : {std::pair("IG", " ignorado"), {"NI", " não informado"}}) {
        QStringList destas;
        for (int i = 0; i < partes.size(); ++i)
            if (partes[i].startsWith(marca)) destas << nomes[i];
        if (!destas.isEmpty()) faltas << destas.join(" e ") + como + (destas.size() > 1 ? "s" : "");
    }
    return sabidas.join('/') + " (" + faltas.join(" e ") + ')';
}

QString quandoFoi(const QString &digitado)
{
    constexpr auto semCaixa = QRegularExpression::CaseInsensitiveOption | QRegularExpression::UseUnicodePropertiesOption;
    static const QRegularExpression ha(R"(^h[aá]\s+)", semCaixa), ligado(R"(^(em|no|na|aos|desde|cerca)\b)", semCaixa),
        ano(R"(^\d{4}$)");
    const QString tempo = digitado.trimmed();
    if (tempo.isEmpty() || desconhecido(tempo)) return {};
    if (tempo.contains(ha)) return "há " + QString(tempo).remove(ha);
    if (tempo.contains(ligado)) return noMeioDaFrase(tempo);
    return (tempo.contains('/') || tempo.contains(ano) ? "em " : "há ") + tempo;
}

QString assento(const Valores &v, const LugarDoAssento &lugar)
{
    const auto valor = [&](const char *nome) { return v.value(nome); };
    const QString termo = valor(lugar.termo) == u"0" ? QString() : valor(lugar.termo); // an empty box of numbers
    return juntaPreenchidas({valor(lugar.cartorio), valor(lugar.cidade) + seHa(" - ", valor(lugar.uf)), seHa("termo ", termo),
                             seHa("livro ", valor(lugar.livro)), seHa("folha ", valor(lugar.folha))},
                            ", ");
}

QString declara(const QList<Declaracao> &declaracoes)
{
    QStringList frases, ignorados;
    for (const auto &[resposta, sim, nao, ignorado] : declaracoes) {
        if (resposta == u"sim") frases << sim + '.';
        if (resposta == u"nao") frases << nao + '.';
        if (resposta == u"ignorado") ignorados << "se " + ignorado;
    }
    if (ignorados.isEmpty()) return frases.join(' ');
    const QString ultimo = ignorados.takeLast();
    frases << "Ignora-se " + ignorados.join(", ") + (ignorados.isEmpty() ? "" : " e ") + ultimo + '.';
    return frases.join(' ');
}

QString de(const QString &pessoa, const QString &fim, QString padrao) { return padrao.replace('%', pessoa).replace('@', fim); }

QString domicilio(const char *cidade, const char *uf, const char *endereco)
{
    return QString("[, com domicílio em {%1}[ - {%2}]][, no endereço {%3}]").arg(cidade, uf, endereco);
}

/// Values and patterns end in full stops of their own: "Antônio Jr.."
static QString pontua(QString texto)
{
    static const QRegularExpression repetido(R"((?<!\.)\.(?:\s*\.)(?!\.))");
    return texto.replace(repetido, ".").trimmed();
}

static std::optional<QString> frase(const ContextoCampo &campo, const FontesModelo &f)
{
    static const QList<FrasesModelo> todas{frasesNascimento(), frasesCasamento(), frasesObito(), frasesLivroE(),
                                           frasesTermoLivro()};
    const QString nome = campo.nome.section("fxFrase(", 1).section(')', 0, 0).trimmed();
    for (const FrasesModelo &frases : todas) {
        if (!frases.padroes.contains(nome) && !frases.recusas.contains(nome)) continue;
        if (!f.palavras.contains(&frases)) f.palavras[&frases] = frases.valores(f);
        const Valores valores = f.palavras[&frases];
        if (valores.isEmpty()) continue;
        if (const QString motivo = redige(frases.recusas.value(nome), valores); !motivo.isEmpty()) throw RecusaModelo{motivo};
        return pontua(redige(frases.padroes.value(nome), valores));
    }
    return {};
}

QList<FuncaoModelo> funcoesFrases() { return {{"fxFrase(", frase}}; }
