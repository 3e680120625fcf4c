#pragma once
#include <QDate>

/// The deaths' reports.
namespace classObi {
/// A book's index by names, of the terms registered between two days. A text-only current printer gets it as a listing.
void ChamaRelatIndice(const QString &livro, const QDate &inicio, const QDate &fim);
} // namespace classObi
