#include "marriage/frmImprimeRemessa.h"
#include "core/frmImpressora.h"
#include "core/indice.h"
#include "marriage/clsFaixaProcessos.h"
#include "marriage/listas.h"

frmImprimeRemessa::frmImprimeRemessa()
    : clsJanela("frmImprimeRemessa", "Imprime Remessa para Promotor"),
      m_faixa(this, {{optData, "&Data do Envio", "dt_envio_promotor", mskDtRegistro[1], mskDtRegistro[2]}},
              clsFaixaProcessos::recusas)
{
    cmdConfirmar->setText("&Confirmar");
    cmdRetornar->setText("&Retornar");
    monta(coluna({m_faixa.disposicao(), botoes({cmdConfirmar, cmdRetornar})}));
    ao(cmdConfirmar, [this] { imprime(); });
    ao(cmdRetornar, [this] { descarrega(); });
}

void frmImprimeRemessa::imprime()
{
    if (!m_faixa.confere()) return;
    const QDate inicio = mskDtRegistro[1]->data(), fim = mskDtRegistro[2]->data();
    const clsRegistros processos = enviadosAoPromotor(inicio, fim);
    if (achouRegistros(processos) && escolheImpressora(this)) remessaAoPromotor(processos, inicio, fim).imprime();
}
