#pragma once
#include "security_paper/papel.h"

// The printed lists of a period, both days included. Each shows its preview, or tells that nothing was found.
namespace PapelSeguranca {
void MostraRelatorioPapelSeguranca(Situacao situacao, const QDate &de, const QDate &ate);
void MostraRelatorioConsumoPapel(const QDate &de, const QDate &ate); ///< every sheet that was changed, with its last reason
} // namespace PapelSeguranca
