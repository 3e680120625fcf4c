#pragma once
#include "core/records/listas.h"
#include <QDate>

struct Obito;

/// The deaths' reports.
namespace classObi {
/// A book's index by names, of the terms registered between two days. A text-only current printer gets it as a listing.
void ChamaRelatIndice(const QString &livro, const QDate &inicio, const QDate &fim);
/// The book page in a report layout's preview. False: it does not fit, and the clerk does not want it so.
bool ChamaLivroObZelbra(const Obito &obito);
QString RetornaIdadeFalecido(int idade, Ob::TipoIdade tipo); ///< "74 anos de idade"
} // namespace classObi
