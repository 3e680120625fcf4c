#pragma once
/// The menu's ways into the registration windows: each sets the window's mode, fills what the settings know and shows it.
/// The birth and death windows call the first of their kind again after a confirmed record.
void na_cadastro_Click(); ///< a new birth
void itmSimpli_Click();   ///< an old birth, for its second copy
void itmRegEspNa_Click(); ///< a birth with a term typed by the clerk

void caCadastro_Click(); ///< a new marriage process
void itmsegvia_Click();
void itmregespeCA_Click();

void itmNovo_Click(); ///< a new death
void itmSimpliObito_Click();
void itmAntigo_Click();
void na_cadnati_Click(); ///< a new stillbirth
void itmSegundaViaNatimorto_Click();
