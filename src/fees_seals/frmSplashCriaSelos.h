#pragma once
#include "core/clsJanelaCriacao.h"

/// Stores a lot and its seals.
class frmSplashCriaSelos : public clsJanelaCriacao {
public:
    frmSplashCriaSelos() : clsJanelaCriacao("frmSplashCriaSelos", "Aguarde criando selos ...") {}
    QVariantMap lote;

private:
    int quantidade() const override;
    bool grava(const std::function<void(int)> &andamento) override;
};
