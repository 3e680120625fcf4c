#pragma once
#include "core/printing/redacao.h"

struct Nascimento;

/// A birth as the values that all its printed texts are filled from: its columns, the marks that choose their cases, its dates
/// and hour in words. It may be a stored one or what a window shows; a missing table gives empty values. `selos` and `averbacoes`
/// are those that the clerk has ticked.
Valores valoresNascimento(const Nascimento &n, const QString &selos = {}, const QStringList &averbacoes = {});

/// False after "Erro na Data!": the registration has no date, or the birth one that is neither a date nor marked as unknown.
bool datasImprimiveis(const Valores &valores);
