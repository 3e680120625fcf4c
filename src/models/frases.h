#pragma once
#include "core/printing/redacao.h"
#include "models/mescla.h"

// Sentences that the delivered models take whole: "<%fxFrase(declarante)%>". Whether they say a thing, and in which words,
// depends on several columns: no home of a person without a name, no "nascido(a)" of one whose sex is known.

/// The sentences for one kind of record.
struct FrasesModelo {
    Valores (*valores)(const FontesModelo &); ///< none: the record is of another kind
    QMap<QString, QString> padroes;           ///< each sentence by its name, in the patterns of redacao.h
    QMap<QString, QString> recusas = {};      ///< in place of a sentence: why the record must not be printed on this paper yet
};
FrasesModelo frasesNascimento();
FrasesModelo frasesCasamento();
FrasesModelo frasesObito();
FrasesModelo frasesLivroE();
FrasesModelo frasesTermoLivro(); ///< of a book's opening and closing terms

/// The record's columns, with and without their table, as they read in a sentence: a date as "05 de março de 2010", nothing for
/// what the clerk struck out, no state for a place abroad.
Valores palavras(const RegistroModelo &registro);

/// `valores` under these names, as they read within a sentence: "Brasileira" as "brasileira", "TI" as it is.
void emMinusculas(Valores &valores, const QStringList &nomes);
QString noMeioDaFrase(const QString &texto);
/// "IGNORADO", "PAIS IGNORADOS" and "DESCONHECIDA" stand for nobody: the nationality and the home proposed beside them go.
void calaIgnorado(Valores &valores, const QString &nome, const QStringList &propostas);
/// "brasileira" and "solteira" with the ending of the person whom they describe; other words stay.
QString concorda(const QString &palavra, const QString &fim);
/// "Hospital São José", "Rua A, 1 (domicílio)": the kind stands behind a place that does not name it.
QString lugarComTipo(const QString &lugar, const QString &tipo);
/// Lines that were typed one below the other, as one: "LIA, 20 anos; CAIO, 18 anos".
QString emUmaLinha(const QString &texto);
/// "05/03/2010", "05/2019 (dia ignorado)", "15/2019 (mês não informado)"
QString diaEmAlgarismos(const QString &gravado);
/// When a parent died or was last seen, as the clerk typed it: "há 10 anos", "em 2010". Nothing for "IGNORADO".
QString quandoFoi(const QString &digitado);
/// "Comunhão" or "Participação": the couple chose it, so that no paper calls it compulsory, whatever was answered before.
bool regimeEscolhido(const QString &regime);
/// Where an earlier record stands: "1º Ofício, Serra - ES, termo 7, livro 2 A, folha 9".
struct LugarDoAssento {
    const char *cartorio, *cidade, *uf, *termo, *livro, *folha; ///< names of the values; "" for one that it has not
};
QString assento(const Valores &valores, const LugarDoAssento &lugar);

/// What is said of an answer "sim", "nao" or "ignorado": "Deixou bens", "Não deixou bens", "deixou bens".
struct Declaracao {
    QString resposta, sim, nao, ignorado;
};
/// A sentence for each answer that was given, and one for all that nobody knew.
QString declara(const QList<Declaracao> &declaracoes);

/// A pattern for one of several persons: `%` stands for him or her in the names of the columns, `@` for the ending of words.
QString de(const QString &pessoa, const QString &fim, QString padrao);
/// ", com domicílio em Serra - ES, no endereço Rua A, 1"
QString domicilio(const char *cidade, const char *uf, const char *endereco);
