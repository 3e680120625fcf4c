#include "marriage/banns/frmImprimeRemessa.h"
#include "core/printing/frmImpressora.h"
#include "core/printing/listagem.h"
#include "marriage/banns/clsFaixaProcessos.h"
#include "marriage/banns/listas.h"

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
