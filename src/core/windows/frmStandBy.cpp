#include "core/windows/frmStandBy.h"
#include "core/Functions.h"

frmStandBy::frmStandBy() : clsJanela("frmStandBy", "Vessora")
{
    ProgressBar1->setMinimumWidth(360);
    monta(coluna({"Aguarde... atualizando cartórios da CRC", ProgressBar1}));
}

void frmStandBy::andamento(int feitos, int total)
{
    ProgressBar1->setMaximum(total);
    ProgressBar1->setValue(feitos);
}

void frmStandBy::aoAtivar()
{
    if (!isModal()) return;
    cedeVez();
    Functions::AtulizaListaCartorioCRC();
    descarrega();
}

void ligaAtualizacaoNacional(clsJanela *janela, QPushButton *botao, std::function<void()> depois)
{
    botao->setText("Atualizar");
    botao->setToolTip("Atualizar cartórios da CRC");
    botao->setFocusPolicy(Qt::ClickFocus); // Enter goes from field to field
    janela->ao(botao, [janela, depois = std::move(depois)] {
        ::janela<frmStandBy>()->mostraModal(janela);
        depois();
    });
}
