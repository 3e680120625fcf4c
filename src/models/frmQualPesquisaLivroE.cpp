#include "models/frmQualPesquisaLivroE.h"

frmQualPesquisaLivroE::frmQualPesquisaLivroE(const QString &codigo) : clsEscolha("frmQualPesquisaLivroE", "Selecione a Pesquisa")
{
    monta(opcoes({{cmdNascimento, "NASCIMENTO", "frmPesquisa", codigo + "NAS"},
                  {cmdCasamentoHomem, "CASAMENTO HOMEM", "frmPesquisaCasamento", codigo + "HO"},
                  {cmdCasamentoMulher, "CASAMENTO MULHER", "frmPesquisaCasamento", codigo + "MU"}}));
    for (QPushButton *casamento : {cmdCasamentoHomem, cmdCasamentoMulher})
        if (codigo == "E") casamento->setEnabled(false); // marriage has emancipated them already
}
