#pragma once
class QString;
class clsJanela;

// The menu's ways into the registration windows: each sets the window's mode, fills what the settings know and shows it.
// The birth and death windows call the first of their kind again after a confirmed record.
void na_cadastro_Click(); ///< a new birth
void itmSimpli_Click();   ///< an old birth, for its second copy
void itmRegEspNa_Click(); ///< a birth whose term the clerk types

void caCadastro_Click();   ///< a new marriage process
void itmsegvia_Click();    ///< an old marriage, for its second copy
void itmregespeCA_Click(); ///< an old marriage, typed in full

void itmNovo_Click();                ///< a new death
void itmSimpliObito_Click();         ///< an old death, for its second copy
void itmAntigo_Click();              ///< an old death, typed in full
void na_cadnati_Click();             ///< a new stillbirth
void itmSegundaViaNatimorto_Click(); ///< an old stillbirth

/// Closes and opens what differs for a stillborn child. The death search calls it, too, for a stored one.
void ConfigTelaParaNatimorto(clsJanela *frmObito);

/// "Termo: 200, Livro:004 A, ...": the term before the next one, for the caption; "" after the clerk was told that there is none.
QString ultimoNascimento();
QString ultimoObito();
