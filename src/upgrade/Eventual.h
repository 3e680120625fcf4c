#pragma once
#include <QStringList>

/// Brings the banks of an earlier installation to what this program expects.
namespace Eventual {
bool AtualizaVersaoBanco(); ///< at the start, before the login; false: the clerk starts the program anew

// Rows that a new office gets as well. Each runs inside its caller's bracket.
void CriaTabelaCidadeIbge();       ///< SISTEMA_CIDADE_IBGE
void CriaImpressoras();            ///< SISTEMA_IMPRESSORA, from the printers of this workstation
QStringList ImpressorasComPapel(); ///< this workstation's, without those that print into files
} // namespace Eventual
