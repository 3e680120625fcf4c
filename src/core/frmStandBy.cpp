#include "core/frmStandBy.h"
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
