#pragma once
#include "fees_seals/clsCancelamento.h"

/// Cancels or deletes a marriage, or annuls its term and keeps the process. Only groups with that right reach it.
class frmAnulaTermoCA : public clsCancelamento {
public:
    frmAnulaTermoCA();
    CONTROLES(ctlTexto, txtNuProcesso)
    CONTROLES(QCheckBox, chkPreserva)

private:
    clsRegistros procura() override;
    std::function<void()> tambemDesfaz() override;
    void Cancela() override;
    void liberaPreserva();

    bool m_peloProcesso = false;
};
