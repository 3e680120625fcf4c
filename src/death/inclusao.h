#pragma once
class QString;

// The ways into the windows that include deaths. Each asks for the group's right.
void itmNovo_Click();                ///< a new death
void itmSimpliObito_Click();         ///< an old death, for its second copy
void itmAntigo_Click();              ///< an old death, typed in full
void na_cadnati_Click();             ///< a new stillbirth
void itmSegundaViaNatimorto_Click(); ///< an old stillbirth

/// "Termo: 200, Livro:004 C, ...": the term before the next one, for the caption; "" after the clerk was told that there is none.
QString ultimoObito();
