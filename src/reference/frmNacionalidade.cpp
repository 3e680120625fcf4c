#include "reference/frmNacionalidade.h"
#include "reference/frmConsultaTabela.h"

frmNacionalidade::frmNacionalidade() : clsCadastro("frmNacionalidade", "Nacionalidade", Banco::Lavratura, "LAV_NACIONALIDADE")
{
    monta(gridNacionalidade,
          {{"NAC_CO_NACIONALIDADE", txtNAC_CO_NACIONALIDADE, "Código:", 700, "O código deve ser informado."},
           {"NAC_DE_NACIONALIDADE", txtNAC_DE_NACIONALIDADE, "Descrição:", 3400, "A descrição deve ser informada."},
           {"NAC_DE_NACIONALIDADE_F", txtNAC_DE_NACIONALIDADE_F, "Desc. Feminino:", 3400,
            "A descrição feminina deve ser informada."}});
    gridNacionalidade->legenda(1, "Descrição Mascolino:");
    gridNacionalidade->legenda(2, "Descrição Feminino:");
    pesquisaPor([this] {
        return frmConsultaTabela::PesquisaTabela(
            this, "Consulta de Nacionalidade",
            {Banco::Lavratura, "LAV_NACIONALIDADE", "NAC_CO_NACIONALIDADE", "NAC_DE_NACIONALIDADE"});
    });
}
