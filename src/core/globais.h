#pragma once
#include "platform/clsBaseRc.h"

/// The variables that windows of several subjects share.
inline QString strFormularioAtivo; ///< the registration window that pickers, charging and number routines write into
inline QString DataCalendario;     ///< the day picked last in the calendar, dd/mm/yyyy

inline QString UsuarioLogado;      ///< the login name as typed
inline QString CodigoServentiaCNJ; ///< the office's national code without leading zeros; "0": not known yet
inline QString AcervoMatricula;    ///< "01" own collection, "02" incorporated
inline QString TipoLivroMatricula; ///< 1 birth, 2 and 3 marriage, 4 death, 5 stillbirth, 6 banns, 7 book E

/// The clerk who signs on the notarial side. Each workstation keeps the code as its preference "CodEscrevente".
inline QString CodEscreventeAtual, NomeEscreventeAtual, CargoEscreventeAtual;
inline QString SexoEscreventeAtual; ///< "M" or "F"

inline double AliquotaISS = 0; ///< service tax as a fraction: 0.05 is 5 %

inline clsBaseRc BaseLivroE; ///< the book E windows' view on bank 6
