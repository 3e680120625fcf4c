#include "marriage/inclusao.h"
#include "core/sessao.h"
#include "marriage/frmCasamento.h"
#include "marriage/frmSegundaViaCasamento.h"

void caCadastro_Click() { abreInclusao<frmCasamento>(Acesso.CaIncluiNovo, AcaoRegistro::Novo); }
void itmregespeCA_Click() { abreInclusao<frmCasamento>(Acesso.CaIncluiNovo, AcaoRegistro::Especial); }
void itmsegvia_Click() { abreInclusao<frmSegundaViaCasamento>(Acesso.CaInclui2Via, AcaoRegistro::Novo); }
