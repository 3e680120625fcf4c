#include "fees_seals/clsSelos.h"
#include "fees_seals/frmSelos.h"

void clsSelos::ChamaTeleDeAtivaSelo(const Ato &ato)
{
    const auto f = nova<frmSelos>();
    f->recebe(ato);
    f->mostraModal();
}
