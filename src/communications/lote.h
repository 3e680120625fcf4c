#pragma once
#include "core/records/destinos.h"

namespace Comunicacao {
/// The acts of a period that concern one office of the address book, as a file that is handed on outside this program.
enum class Lote { Religioso, Civil, Obito };

QString prefixoDoLote(Lote lote);
clsRegistros selecionaLote(Lote lote, qint64 cartorio, const QDate &inicio, const QDate &fim);
QString linhaDoLote(Lote lote, const Linha &registro);
} // namespace Comunicacao
