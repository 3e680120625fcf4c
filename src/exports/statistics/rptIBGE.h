#pragma once
#include "exports/statistics/trimestre.h"

class QWidget;

namespace Ibge {
/// The preview of a quarter's acts of one kind, with their codes as they are stored.
void mostraLista(Tipo tipo, const Trimestre &trimestre);

enum class Saida { Relatorio, Impressora };
/// The institute's sheet for the officer's signature, from the summary file of the last run. `trimestre` heads an empty one.
void imprimeFolhaRC10(Leiaute leiaute, Trimestre trimestre, Saida saida, QWidget *dono);
} // namespace Ibge
