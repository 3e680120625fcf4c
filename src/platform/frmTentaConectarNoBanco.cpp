#include "frmTentaConectarNoBanco.h"
#include "Estacao.h"
#include "clsBaseRc.h"

frmTentaConectarNoBanco::frmTentaConectarNoBanco() : clsJanela("frmTentaConectarNoBanco", "Conexão com o Banco de Dados")
{
    lblTentando->setText("Tentando conexão ........");
    ProgressBar1->setMaximum(50);
    ProgressBar1->setTextVisible(false);
    ProgressBar1->setMinimumWidth(300);
    cmdCancelar->setText("Cancelar");
    monta(coluna({lblTentando, ProgressBar1, botoes({cmdCancelar})}));

    ao(Timer1, [this] {
        const int tentativa = std::max(0, ProgressBar1->value()) + 1;
        ProgressBar1->setValue(tentativa);
        if (clBase() || tentativa == 5) descarrega();
    });
    ao(cmdCancelar, [this] {
        Timer1->stop();
        if (desisteDaConexao) desisteDaConexao();
        descarrega();
    });
}

void frmTentaConectarNoBanco::aoAtivar()
{
    if (clBase && !Timer1->isActive()) Timer1->start(qRound(1000 * Estacao::ritmo));
}
