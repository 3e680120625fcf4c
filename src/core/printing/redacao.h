#pragma once
#include <QDate>
#include <QHash>
#include <QStringList>

// The wording of terms and certificates as data: patterns with conditions, filled from values by name.

/// Every name that a table uses is declared here, also when it is empty: an unknown name is a slip of the pen, fatal in tests.
using Valores = QHash<QString, QString>;
inline QString marcaSe(bool vale) { return vale ? "1" : ""; }

/// How a piece of text stands on paper.
struct Arranjo {
    int largura = 0; ///< 0: one line as it is, broken only where the paper ends
    bool justifica = false;
    int minimo = 0;      ///< empty lines fill it up to so many
    int seguintes = 0;   ///< width of the lines after the first, when that differs
    QString inicio = {}; ///< before the first line; like the next two it does not count for the width
    QString recuo = {};  ///< before each further line
    QString fim = {};    ///< behind each line that has text
    int margem = -1;     ///< blanks, in place of the document's margin
    bool negrito = false;
    QString junta = {};  ///< in running text: what stands between it and the text before, such as ", "
    bool avulso = false; ///< printed on lines of its own in running text too
};

/// A piece of text. Every word of `quando` must hold: "name" (is filled), "name>2" (has more characters), "name=1,2" (is one of
/// these), "!word" (does not hold), "word|word" (one holds). In `texto`, "{name}" is a value; "[, {name}]" stands only when its
/// values are filled; "[condition?text]" and "[condition?text|other]" choose. Brackets nest.
struct Trecho {
    QString quando, texto;
    Arranjo arranjo = {};
};
using Trechos = QList<Trecho>;
Trecho se(const QString &quando, Trecho trecho); ///< a piece that several cases share, under one more condition

struct Caso {
    QString quando;
    Trechos trechos;
};
using Casos = QList<Caso>; ///< special ones first

bool vale(const QString &quando, const Valores &valores);
/// A value is put in once, never read as a pattern. "ET" is no state: "{Berco}-{UFBerco}" gives "Lisboa".
QString redige(const QString &texto, const Valores &valores);
QString frase(const Trechos &trechos, const Valores &valores);    ///< those that hold, with nothing between them
Trechos primeiroCaso(const Casos &casos, const Valores &valores); ///< of the first that holds; none when none does

/// Turns the value of `nome`, a stored place in a list, into the word that stands at that place in `palavras`: the wording then
/// asks for "Tipo=religioso". Any other value stays.
void nomeiaLugar(Valores &valores, const QString &nome, const QStringList &palavras);
/// Declares `nome` ("05/03/2024") and, behind `nome` and a dot, dia ("5"), dd ("05"), mm ("03"), mes ("março"), ano ("2024"),
/// diaExtenso ("cinco"; "um" on the first) and anoExtenso. All are empty without a date.
void poeData(Valores &valores, const QString &nome, const QDate &data);
/// Declares `nome` ("14:30"), as ("às", "à"), extenso ("quatorze horas e trinta minutos") and the mark minutos (not "00"). All
/// are empty for what is no time.
void poeHora(Valores &valores, const QString &nome, const QString &hora);
QString numeroComZeros(const QString &numero, int digitos); ///< "7" as "007"; what is no number, like "7 V", is only trimmed
QString comMilhar(const QString &numero);                   ///< "77" as "000.077"

/// The annotations behind the observations, each a sentence. What the observations tell already is not told again.
QString emenda(QString texto, const QStringList &averbacoes);
