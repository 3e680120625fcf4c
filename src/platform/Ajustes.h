#pragma once
#include <QString>

/// The workstation's settings, C:\Vessora\RegistroCivil\Vessora.ini, over the delivered defaults in dados/ajustes.ini.
namespace Ajustes {
QString le(const QString &chave, const QString &padrao = {}); ///< "Programas/Editor"; padrao: what a missing one reads
bool grava(const QString &chave, const QString &valor);
QString segredo(const QString &nome); ///< the variable VESSORA_<NAME>, else the system's keychain; "" when neither has it
} // namespace Ajustes
