#pragma once
#include "platform/clsRegistros.h"
#include <QDate>

/// The files that tell the national registry of security paper the use or loss of each sheet.
namespace Certuni {
constexpr int porArquivo = 500;
QString pasta();
clsRegistros movimentos(const QDate &de = {}, const QDate &ate = {}); ///< all of them without a period
/// Writes all files, and only then deletes those of the export before. False: the clerk has been told, and the older ones stay.
bool exporta(const clsRegistros &movimentos, const std::function<void(int)> &andamento = {});
} // namespace Certuni
