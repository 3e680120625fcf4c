#pragma once
#include "death/clsJanelaObito.h"

/// An old death, with the few data that the second copy of its certificate needs.
class frmObitoSimplificado : public clsJanelaObito {
public:
    frmObitoSimplificado();
    CONTROLES(QGroupBox, fraPessoa, fraFalecimento)
    CONTROLES(QTabWidget, SSTab1)

    void prepara(AcaoRegistro acao) override;

private:
    void monta();
    void ajustaBotoes() override;
    bool Valida() override;
    bool confirmado() override;
    bool grava(Obito &obito, const TabelasRegistro &antes) override;
    void imprimeCertidao();
};
