#pragma once
#include "core/windows/clsJanelaCriacao.h"
#include "security_paper/papel.h"

/// Stores a batch and its sheets.
class frmSplashCriaPapel : public clsJanelaCriacao {
public:
    frmSplashCriaPapel() : clsJanelaCriacao("frmSplashCriaPapel", "Aguarde criando papéis ...") {}
    PapelSeguranca::Lote lote;

private:
    int quantidade() const override { return lote.numero ? lote.folhas() : 0; }
    bool grava(const std::function<void(int)> &andamento) override { return PapelSeguranca::gravaLote(lote, motivo, andamento); }
};
