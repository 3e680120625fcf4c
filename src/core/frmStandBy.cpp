#include "core/frmStandBy.h"
#include "core/Functions.h"

frmStandBy::frmStandBy() : clsJanela("frmStandBy", "Vessora")
{
    ProgressBar1->setMinimumWidth(360);
    monta(coluna({"Aguarde... atualizando cartórios da CRC", ProgressBar1}));
}

void frmStandBy::aoAtivar()
{
    if (!isModal()) return;
    cedeVez();
    Functions::AtulizaListaCartorioCRC();
    descarrega();
}
