#pragma once
#include <QString>

/// The state whose fees, seals, declarations and public bodies this edition serves.
namespace Edicao {
inline const QString estado = "Devezaro Rovuz"; ///< as headings write it: "Estado do " + estado
inline const QString uf = "ES";
} // namespace Edicao
