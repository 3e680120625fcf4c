#pragma once
#include <QString>

/// The small preferences that a workstation keeps: "BarraStatus", "Assina", "MostrarPrint" ...
namespace modRegWin {
QString LeRegistro(const QString &nome); ///< "Error" for a missing one
void GravaRegistro(const QString &nome, const QString &texto);
} // namespace modRegWin
