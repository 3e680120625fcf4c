#pragma once
#include "core/printing/redacao.h"

struct Obito;

/// A stored death as the wording of its prints knows it. A list gives its place, "" without a choice; "pai." and "mae." are empty
/// for a parent without a name, and "o" is the ending that agrees with the person: "o", "a" or "o(a)". A certificate tells the
/// annotations behind the observations.
Valores valoresObito(const Obito &obito, const QString &selos = {}, const QStringList &averbacoes = {});

/// "filho de A, pedreiro, natural de Serra-ES, e de B, falecida"; "" when neither is named.
QString QualificaPais(const Valores &v);
