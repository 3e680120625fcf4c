#include "marriage/inclusao.h"
#include "core/sessao.h"
#include "marriage/frmCasamento.h"

void caCadastro_Click() { abreInclusao<frmCasamento>(Acesso.CaIncluiNovo, AcaoRegistro::Novo); }
void itmregespeCA_Click() { abreInclusao<frmCasamento>(Acesso.CaIncluiNovo, AcaoRegistro::Especial); }
