#pragma once
#include <QStringList>
#include <functional>

/// Brings the databases of an earlier installation to what this program expects.
namespace Eventual {
using Aviso = std::function<void(const QString &passo)>; ///< shows the clerk what she waits for; "": nothing
/// At the start, before the login. False: the clerk starts the program anew.
bool AtualizaVersaoBanco(const Aviso &avisa = [](const QString &) {});

// Rows that a new office gets as well. Each runs inside its caller's transaction.
void CriaTabelaCidadeIbge();       ///< SISTEMA_CIDADE_IBGE
void CriaImpressoras();            ///< SISTEMA_IMPRESSORA, from the printers of this workstation
QStringList ImpressorasComPapel(); ///< this workstation's, without those that print into files
} // namespace Eventual
