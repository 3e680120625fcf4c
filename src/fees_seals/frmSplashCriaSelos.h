#pragma once
#include "core/windows/clsJanelaCriacao.h"

/// Stores a lot and its seals.
class frmSplashCriaSelos : public clsJanelaCriacao {
public:
    frmSplashCriaSelos() : clsJanelaCriacao("frmSplashCriaSelos", "Aguarde criando selos ...") {}
    QVariantMap lote; ///< its row of SE_LOTES; the caller fills it before the window shows

private:
    int quantidade() const override;
    bool grava(const std::function<void(int)> &andamento) override;
};
