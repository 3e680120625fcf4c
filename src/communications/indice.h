#pragma once
#include <QDate>
#include <functional>
#include <optional>

/// The index of the office's records as three XML files, for a search kept outside this program.
namespace IndiceWeb {
enum class Alcance { Tudo, Novos }; ///< new ones, and those altered since they were given
using Andamento = std::function<void(const QString &livro, int porCento)>;

QString pasta();
/// Writes a file for each book that has records to give, in place of the former ones. Tells how many; nothing: the clerk has been
/// told.
std::optional<int> sbGeraIndice(Alcance alcance, const Andamento &andamento = {});
QDate ultimaExportacao();
} // namespace IndiceWeb
