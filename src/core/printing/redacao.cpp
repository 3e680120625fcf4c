#include "core/printing/redacao.h"
#include "core/clsRotinas.h"
#include "core/extenso.h"
#include "core/records/sinais.h"
#include "platform/ctlData.h"
#include "platform/rotina.h"

static QString valor(const QString &nome, const Valores &valores)
{
    const auto achado = valores.constFind(nome);
    if (achado != valores.cend()) return *achado;
    garante(false, qPrintable("the wording names a value that nobody declares: " + nome));
    return {};
}

static bool valeTermo(const QString &termo, const Valores &valores)
{
    if (termo.startsWith('!')) return !valeTermo(termo.mid(1), valores);
    if (const qsizetype sinal = termo.indexOf('>'); sinal > 0)
        return valor(termo.left(sinal), valores).size() > termo.mid(sinal + 1).toInt();
    if (const qsizetype sinal = termo.indexOf('='); sinal > 0)
        return termo.mid(sinal + 1).split(',').contains(valor(termo.left(sinal), valores));
    return !valor(termo, valores).isEmpty();
}

bool vale(const QString &quando, const Valores &valores)
{
    for (const QString &palavra : quando.split(' ', Qt::SkipEmptyParts)) {
        const QStringList termos = palavra.split('|');
        if (std::none_of(termos.begin(), termos.end(), [&](const QString &t) { return valeTermo(t, valores); })) return false;
    }
    return true;
}

Trecho se(const QString &quando, Trecho trecho)
{
    trecho.quando += ' ' + quando;
    return trecho;
}

/// Where `sinal` stands outside all brackets, from `inicio` on; the text's size when nowhere.
static qsizetype foraDeColchetes(const QString &texto, QChar sinal, qsizetype inicio = 0)
{
    int abertos = 0;
    for (qsizetype i = inicio; i < texto.size(); ++i) {
        const QChar c = texto[i];
        if (c == sinal && !abertos) return i;
        if (c == '[') ++abertos;
        if (c == ']') --abertos;
    }
    return texto.size();
}

static QString entreColchetes(const QString &texto, const Valores &valores);

static QString preenchido(const QString &texto, const Valores &valores, bool &faltaValor)
{
    QString r;
    for (qsizetype i = 0; i < texto.size(); ++i) {
        const QChar c = texto[i];
        if (c != '{' && c != '[') {
            r += c;
            continue;
        }
        const qsizetype fim = foraDeColchetes(texto, c == '{' ? '}' : ']', i + 1);
        garante(fim < texto.size(), "a bracket of the wording is closed");
        const QString dentro = texto.mid(i + 1, fim - i - 1);
        const QString parte = c == '{' ? valor(dentro, valores) : entreColchetes(dentro, valores);
        i = fim;
        if (c == '{' && parte.isEmpty()) faltaValor = true;
        if (c == '{' && parte == exterior) { // the sign that parts it from its town goes, too
            static const QRegularExpression separador("[-, ]+$");
            r.remove(separador);
        } else {
            r += parte;
        }
    }
    return r;
}

static QString entreColchetes(const QString &texto, const Valores &valores)
{
    const qsizetype pergunta = foraDeColchetes(texto, '?');
    if (pergunta == texto.size()) {
        bool faltaValor = false;
        const QString r = preenchido(texto, valores, faltaValor);
        return faltaValor ? QString() : r;
    }
    const qsizetype senao = foraDeColchetes(texto, '|', pergunta);
    const bool sim = vale(texto.left(pergunta), valores);
    return redige(sim ? texto.mid(pergunta + 1, senao - pergunta - 1) : texto.mid(senao + 1), valores);
}

QString redige(const QString &texto, const Valores &valores)
{
    bool faltaValor = false;
    return preenchido(texto, valores, faltaValor);
}

QString frase(const Trechos &trechos, const Valores &valores)
{
    QString r;
    for (const Trecho &trecho : trechos)
        if (vale(trecho.quando, valores)) r += redige(trecho.texto, valores);
    return r;
}

Trechos primeiroCaso(const Casos &casos, const Valores &valores)
{
    for (const Caso &caso : casos)
        if (vale(caso.quando, valores)) return caso.trechos;
    return {};
}

void nomeiaLugar(Valores &valores, const QString &nome, const QStringList &palavras)
{
    const QString gravado = valor(nome, valores);
    bool numero = false;
    const int lugar = gravado.toInt(&numero);
    if (numero) valores[nome] = palavras.value(lugar, gravado);
}

void poeData(Valores &valores, const QString &nome, const QDate &data)
{
    valores[nome] = textoData(data);
    valores[nome + ".dia"] = data.toString("d");
    valores[nome + ".dd"] = data.toString("dd");
    valores[nome + ".mm"] = data.toString("MM");
    valores[nome + ".mes"] = clsRotinas::mes(data.month());
    valores[nome + ".ano"] = data.toString("yyyy");
    valores[nome + ".diaExtenso"] = clsRotinas::Executa(data.day(), "M");
    valores[nome + ".anoExtenso"] = clsRotinas::Executa(data.year(), "M");
}

void poeHora(Valores &valores, const QString &nome, const QString &hora)
{
    const QTime quando = QTime::fromString(hora.trimmed().left(5), "HH:mm");
    valores[nome] = quando.toString("HH:mm");
    const QString as = quando.hour() > 1 ? "às" : "à";
    valores[nome + ".as"] = quando.isValid() ? as : "";
    valores[nome + ".extenso"] = horaPorExtenso(quando.toString("HH:mm"));
    valores[nome + ".minutos"] = marcaSe(quando.minute() > 0);
}

static bool ehNumero(const QString &texto)
{
    return !texto.isEmpty() && std::all_of(texto.begin(), texto.end(), [](QChar c) { return c.isDigit(); });
}

QString numeroComZeros(const QString &numero, int digitos)
{
    const QString texto = numero.trimmed();
    return ehNumero(texto) ? QString::number(texto.toLongLong()).rightJustified(digitos, '0') : texto;
}

QString comMilhar(const QString &numero)
{
    QString texto = numeroComZeros(numero, 6);
    if (!ehNumero(texto)) return texto;
    for (qsizetype i = texto.size() - 3; i > 0; i -= 3) texto.insert(i, '.');
    return texto;
}

/// Whole sentences: "Casou com ANA." does not tell that he married ANA REIS, nor the other way round.
static bool conta(const QString &texto, const QString &averbacao)
{
    const auto frases = [](const QString &trecho) {
        const QString corrido = trecho.simplified();
        return ". " + corrido + (corrido.endsWith('.') ? " " : ". ");
    };
    return frases(texto).contains(frases(averbacao), Qt::CaseInsensitive);
}

QString emenda(QString texto, const QStringList &averbacoes)
{
    if (averbacoes.isEmpty()) return texto;
    while (texto.endsWith(' ')) texto.chop(1);
    if (riscado(texto)) texto.clear();
    const QString observacao = texto;
    for (const QString &averbacao : averbacoes) {
        const QString nova = semRisco(averbacao);
        if (nova.isEmpty() || conta(observacao, nova)) continue;
        if (!texto.isEmpty()) texto += texto.endsWith('.') ? " " : ". ";
        texto += nova;
    }
    return texto;
}
