#pragma once
#include "core/windows/clsLista.h"

/// The property regimes, and their picker. A combo that takes the choice gets the names that it lacks, too.
class frmRegime : public clsLista {
public:
    frmRegime() : frmRegime("frmRegime", "Regime de Casamento ") {}

protected:
    frmRegime(const char *nome, const QString &legenda);

private:
    QVariantMap novaLinha(const QString &nome) const override;
    void Exclui() override;
    void preparaCampo(QWidget *campo) override;
};
