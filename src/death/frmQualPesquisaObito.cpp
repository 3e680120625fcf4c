#include "death/frmQualPesquisaObito.h"

frmQualPesquisaObito::frmQualPesquisaObito() : clsEscolha("frmQualPesquisaObito", "Selecione a Pesquisa")
{
    monta(opcoes({{cmdNascimento, "NASCIMENTO", Banco::NA, "OBI"},
                  {cmdHomem, "CASAMENTO HOMEM", Banco::CA, "OHO"},
                  {cmdMulher, "CASAMENTO MULHER", Banco::CA, "OMU"}}));
}
