#pragma once
#include <QString>

/// Whether the clerk has a right: `direito` is its value in Acesso, `coluna` its column in SISTEMA_PERMISSOES. A right that no
/// group holds binds nobody.
bool temDireito(const QString &direito, const char *coluna);
