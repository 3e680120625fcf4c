#pragma once
#include "platform/clsBaseRc.h"

/// Puts the variables of this file and of sessao.h back to what they are before the login. These two files hold all that
/// windows of several subjects share; an answer is a return value, never a further variable.
void reiniciaGlobais();

inline QString UsuarioLogado;      ///< the login name as typed
inline QString CodigoServentiaCNJ; ///< the office's national code without leading zeros; "0": not known yet

/// The clerk who signs on the notarial side. Each workstation keeps the code as its preference "CodEscrevente".
inline QString CodEscreventeAtual, NomeEscreventeAtual, CargoEscreventeAtual;
inline QString SexoEscreventeAtual; ///< "M" or "F"

inline QString FonteDaImpressora; ///< "1": labels keep the printer's own letters, "0": not; "" before the first choice

inline double AliquotaISS = 0; ///< service tax as a fraction: 0.05 is 5 %
