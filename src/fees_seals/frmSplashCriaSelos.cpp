#include "fees_seals/frmSplashCriaSelos.h"
#include "fees_seals/lotes.h"

frmSplashCriaSelos::frmSplashCriaSelos() : clsJanela("frmSplashCriaSelos", "Aguarde criando selos ...")
{
    ProgressBar1->setMinimumWidth(360);
    monta(coluna({ProgressBar1}));
}

void frmSplashCriaSelos::aoAtivar()
{
    if (lote.isEmpty()) return;
    ProgressBar1->setRange(0, lote["selo_final"].toInt() - lote["selo_inicial"].toInt() + 1);
    cedeVez();
    criado = gravaLote(lote, motivo, [this](int selos) { ProgressBar1->setValue(selos); }); // the bar repaints itself
    descarrega();
}
