#include "book_e/frmQualPesquisaLivroE.h"

frmQualPesquisaLivroE::frmQualPesquisaLivroE(const QString &codigo) : clsEscolha("frmQualPesquisaLivroE", "Selecione a Pesquisa")
{
    monta(opcoes({{cmdNascimento, "NASCIMENTO", Banco::NA, codigo + "NAS"},
                  {cmdCasamentoHomem, "CASAMENTO HOMEM", Banco::CA, codigo + "HO"},
                  {cmdCasamentoMulher, "CASAMENTO MULHER", Banco::CA, codigo + "MU"}}));
    for (QPushButton *casamento : {cmdCasamentoHomem, cmdCasamentoMulher})
        if (codigo == "E") casamento->setEnabled(false); // marriage has emancipated them already
}
