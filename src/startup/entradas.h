#pragma once
class QString;
class clsJanelaRegistro;

// The menu's ways into the marriage and death windows: each sets the window's mode, fills what the settings know and shows it.
// The death window calls itmNovo_Click again after a confirmed record.

void itmNovo_Click();                ///< a new death
void itmSimpliObito_Click();         ///< an old death, for its second copy
void itmAntigo_Click();              ///< an old death, typed in full
void na_cadnati_Click();             ///< a new stillbirth
void itmSegundaViaNatimorto_Click(); ///< an old stillbirth

/// Closes and opens what differs for a stillborn child. The death search calls it, too, for a stored one.
void ConfigTelaParaNatimorto(clsJanelaRegistro *frmObito);

/// "Termo: 200, Livro:004 C, ...": the term before the next one, for the caption; "" after the clerk was told that there is none.
QString ultimoObito();
