#pragma once
#include <QString>

/// An "S" of the group's rights. One that no group holds binds nobody.
bool temDireito(const QString &direito, const char *coluna);
