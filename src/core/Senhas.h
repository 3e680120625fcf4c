#pragma once
#include <QString>

/// Passwords of users and of the office are kept as salted hashes. Blanks around a typed one do not count.
namespace Senhas {
QString cifra(const QString &senha);
bool confere(const QString &digitada, const QString &guardada); ///< an empty stored text fits nothing
bool antiga(const QString &guardada); ///< kept by an earlier installation: once it fits, store cifra() in its place
} // namespace Senhas
