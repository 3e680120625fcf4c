#pragma once
#include "platform/clsTransacao.h"
#include <QSet>
#include <QStringList>

/// The commands that make what a database lacks of dados/esquema.tsv as it was at a version; all of it for a new one.
///
/// The shared databases go by the version of the settings, the workstation's by its own. `tem` holds the names of tables,
/// "tabela.coluna" and indexes, in capitals.
QStringList comandosDoEsquema(Banco banco, int versao = 9999, const QSet<QString> &tem = {});

/// Adds to an attached database what it lacks of the list. One that was completed by the same list is left alone.
void completaEsquema(Banco banco, int versao = 9999);
