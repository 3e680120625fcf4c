#pragma once
#include <QDate>
#include <QList>

/// An act as it was charged, in cents: a single act's launch, or one member of a group's launch.
struct AtoLancado {
    qint64 lancamento = 0;
    QDate dia;
    qint64 ticket = 0;
    qint64 grupo = 0; ///< 0: charged by itself
    qint64 ato = 0;
    QString corregedoria; ///< the court's code of the act; it may be empty
    qint64 fiscalizacao = 0, farpen = 0, emol = 0;
};

/// What was launched from the first day to the end of the last, by day and launch. The rows of a launch add up to it.
/// Groups and acts have the same codes: a launch is a group's when it has details. A failed read ends the action.
QList<AtoLancado> atosLancados(QDate de, QDate ate);
