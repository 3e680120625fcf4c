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
    const QVariantMap novo = std::exchange(lote, {}); // the window may be activated again meanwhile
    ProgressBar1->setRange(0, novo["selo_final"].toInt() - novo["selo_inicial"].toInt() + 1);
    cedeVez();
    criado = gravaLote(novo, motivo, [this](int selos) { ProgressBar1->setValue(selos); }); // the bar repaints itself
    descarrega();
}
