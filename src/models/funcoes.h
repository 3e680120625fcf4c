#pragma once
#include "core/textos.h"
#include "models/mescla.h"

// The functions of each subject, for funcoesModelo().
QList<FuncaoModelo> funcoesCartorio();   ///< office, clerk, day, payer, annotations
QList<FuncaoModelo> funcoesLivros();     ///< labels and terms of registry books, free acts
QList<FuncaoModelo> funcoesNascimento(); ///< parents, grandparents, twins
QList<FuncaoModelo> funcoesCasamento();  ///< the parents of the spouses, dates
QList<FuncaoModelo> funcoesObito();      ///< deaths and their transcriptions
QList<FuncaoModelo> funcoesTaxas();      ///< fee summaries and seals
QList<FuncaoModelo> funcoesFrases();     ///< the sentences of frases.h

/// The record that a function speaks of. Without it the model does not fit the act, and the merge ends.
const RegistroModelo &registroAberto(const RegistroModelo &registro);

int codigoModelo(const QString &coluna, const RegistroModelo &registro); ///< -1: no answer
QString data(const QVariant &dia);                                       ///< "05/03/2024"
QStringList nomesDosDeclarantes(const RegistroModelo &nascimento);       ///< two where both parents declare
QString nomesDosGemeos(const RegistroModelo &nascimento);                ///< with their numbers; "" where none is listed
bool difere(const QString &dele, const QString &dela);                   ///< both are known, and not the same
/// "JOSÉ (falecido) e EVA"
QString casal(const QString &ele, bool falecido, const QString &ela, bool falecida);
