#include "reference/frmEscrevente.h"
#include "reference/frmConsultaTabela.h"

frmEscrevente::frmEscrevente() : clsCadastro("frmEscrevente", "Escrevente", Banco::Notas, "FIR_ESCREVENTE")
{
    txtESC_NO_ESCREVENTE->setMaxLength(70);
    txtESC_CARGO->setMaxLength(50);
    cmbESC_SEXO->acrescenta("Masculino", "M");
    cmbESC_SEXO->acrescenta("Feminino", "F");
    txtESC_CO_ESCREVENTE->setToolTip("Informe o código do escrevente");
    txtESC_NO_ESCREVENTE->setToolTip("Informe o nome do escrevente");
    txtESC_CARGO->setToolTip("Informe o cargo do escrevente");
    cmbESC_SEXO->setToolTip("Informe o sexo do escrevente");
    monta(gridEscrevente, {{"ESC_CO_ESCREVENTE", txtESC_CO_ESCREVENTE, "Código:", 700, "O código deve ser informado."},
                           {"ESC_NO_ESCREVENTE", txtESC_NO_ESCREVENTE, "Nome:", 3000, "O nome deve ser informado."},
                           {"ESC_CARGO", txtESC_CARGO, "Cargo:", 3000, "O cargo deve ser informado."},
                           {"ESC_SEXO", cmbESC_SEXO, "Sexo:", 800}});
    pesquisaPor([this] { return frmConsultaTabela::PesquisaTabela(this, "Consulta de Escrevente", escreventes); });
}
