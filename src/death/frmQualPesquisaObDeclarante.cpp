#include "death/frmQualPesquisaObDeclarante.h"

frmQualPesquisaObDeclarante::frmQualPesquisaObDeclarante() : clsEscolha("frmQualPesquisaObDeclarante", "Selecione o Declarante")
{
    cmdDeclarantes->setText("DECLARANTES");
    monta(coluna(
        {opcoes({{cmdHomem, "CASAMENTO HOMEM", Banco::CA, "DECLOHO"}, {cmdMulher, "CASAMENTO MULHER", Banco::CA, "DECLOMU"}}),
         cmdDeclarantes}));
    ao(cmdDeclarantes, [this] {
        m_cadastro = true;
        descarrega();
    });
}
