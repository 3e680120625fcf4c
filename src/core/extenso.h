#pragma once
#include <QDate>

// Dates and times in words, for terms, certificates and models. What stands in brackets behind them is the caller's.
QString diaPorExtenso(int dia);              ///< "primeiro", "dois" ...
QString anoPorExtenso(int ano);              ///< "um mil novecentos e setenta", "dois mil e dez"
QString dataPorExtenso(const QDate &data);   ///< "cinco de março de dois mil e dez"
QString dataSabida(const QString &gravada);  ///< a stored date for papers and files: "02/03/19__" is unknown, "IG/IG/IGIG"
QString dataEscrita(const QString &gravada); ///< the same with all its digits: old records hold "5/3/10"
QString dataIgnorada(const QString &data);   ///< "dia ignorado do mês de maio do ano de 2001"; "" for a date that is known
QString dataEmParte(const QString &data);    ///< "... de maio de dois mil e um (2001)"; "" also when no part is known
QString noDia(const QString &gravada);       ///< "no dia 05/03/2001"; "em dia ignorado do mês ...", "em data ignorada"
QString horaPorExtenso(const QString &hora); ///< "quatorze horas e trinta minutos"; "" for no time
