#pragma once
#include "core/printing/redacao.h"
#include "core/records/registro.h"

/// A marriage as the values that all its papers are filled from, with the office's settings and the marks of its layout. The
/// tables are stored ones or what a window shows; a missing one gives empty values. `selos` and `averbacoes` are the ticked ones.
///
/// A spouse's values stand behind "noivo." and "noiva.", a parent's behind "noivo.pai.". Besides what poeData() declares, a date
/// has "longa" ("05 de março de 2024") and "mascara"; without a date these two are lines to fill in by hand.
Valores valoresCasamento(const TabelasRegistro &tabelas, const QString &selos = {}, const QStringList &averbacoes = {});

enum class Nubente { Noivo, Noiva };
inline constexpr Nubente nubentes[] = {Nubente::Noivo, Nubente::Noiva};
/// The same values, and that spouse's without their prefix too: one table words both. "o" is the ending, "ele" marks the groom.
Valores doNubente(const Valores &valores, Nubente quem);

QString nomeDoRegime(const QString &regime); ///< "Comunhão Parcial de Bens", whether or not "Do Regime de" stood before it
