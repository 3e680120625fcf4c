#include "fees_seals/clsSelos.h"
#include "core/Functions.h"
#include "platform/clsJanela.h"

void clsSelos::ChamaTeleDeAtivaSelo(const Ato &ato)
{
    const auto frmSelos = janela("frmSelos");
    if (!frmSelos) return;
    preenche(frmSelos.get(),
             {{"txtNuTermo", ato.termo}, {"txtNuLivro", ato.livro}, {"txtNuFolha", ato.folha}, {"txtObs", ato.descricao}});
    if (Functions::Data(ato.data).isValid()) preenche(frmSelos.get(), {{"mskDtRegistro", ato.data}});
    frmSelos->setProperty("CodigoInternoCNO", ato.id);
    frmSelos->setProperty("QuemChamouFRM", ato.quemChamou);
    frmSelos->mostraModal();
}
