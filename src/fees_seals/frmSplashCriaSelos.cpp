#include "fees_seals/frmSplashCriaSelos.h"
#include "fees_seals/lotes.h"

int frmSplashCriaSelos::quantidade() const
{
    return lote.isEmpty() ? 0 : lote["selo_final"].toInt() - lote["selo_inicial"].toInt() + 1;
}

bool frmSplashCriaSelos::grava(const std::function<void(int)> &andamento) { return gravaLote(lote, motivo, andamento); }
