#include "startup/entradas.h"

void na_cadastro_Click() {}
void itmSimpli_Click() {}
void itmRegEspNa_Click() {}
void caCadastro_Click() {}
void itmsegvia_Click() {}
void itmregespeCA_Click() {}
void itmNovo_Click() {}
void itmSimpliObito_Click() {}
void itmAntigo_Click() {}
void na_cadnati_Click() {}
void itmSegundaViaNatimorto_Click() {}
