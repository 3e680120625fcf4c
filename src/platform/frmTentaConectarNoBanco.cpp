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

bool frmTentaConectarNoBanco::event(QEvent *evento)
{
    if (evento->type() == QEvent::Show && clBase) Timer1->start(qRound(1000 * Estacao::ritmo));
    // Like a message, this window does not count as an active one: a list that reads when it is activated would call it for ever.
    // NOLINTNEXTLINE(bugprone-parent-virtual-call)
    return evento->type() == QEvent::WindowActivate ? QWidget::event(evento) : clsJanela::event(evento);
}
