#pragma once
#include "core/clsLista.h"

/// The professions, and their picker.
class frmProfissao : public clsLista {
public:
    frmProfissao();
    CONTROLES(QPushButton, cmdImporta)

private:
    QVariantMap novaLinha(const QString &nome) const override;
    QStringList valores(const clsRegistros::Linha &linha) const override;
};
