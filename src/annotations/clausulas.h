#pragma once
#include <QMap>
#include <QString>

/// Adds to the values of single boxes, by placeholder, the clauses of the delivered texts: "<%PorSentenca%>" gives ", por
/// sentença de 10/05/2019, no processo nº 7". A clause brings its own words along, and without a value it is empty.
void poeClausulas(QMap<QString, QString> &valores);
