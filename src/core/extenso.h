#pragma once
#include <QDate>

// Dates and times in words, for terms, certificates and models. What stands in brackets behind them is the caller's.
QString diaPorExtenso(int dia);              ///< "primeiro", "dois" ...
QString anoPorExtenso(int ano);              ///< "um mil novecentos e setenta", "dois mil e dez"
QString dataPorExtenso(const QDate &data);   ///< "cinco de março de dois mil e dez"
QString dataIgnorada(const QString &data);   ///< for "IG/05/2001", "IG/IG/2001" and "IG/IG/IGIG"; "" for any other
QString noDia(const QString &data);          ///< "no dia 05/03/2001"; "em data ignorada" for one that is unknown or known in part
QString horaPorExtenso(const QString &hora); ///< "quatorze horas e trinta minutos"; "" for no time
