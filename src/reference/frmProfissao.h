#pragma once
#include "core/windows/clsLista.h"

/// The professions, and their picker.
class frmProfissao : public clsLista {
public:
    enum class Outra { Digitada, ComoNaLista }; ///< what the entry for all other professions gives
    explicit frmProfissao(Outra outra = Outra::Digitada);
    CONTROLES(QPushButton, cmdImporta)

private:
    QVariantMap novaLinha(const QString &nome) const override;
    QStringList valores(const clsRegistros::Linha &linha) const override;

    const Outra m_outra;
};
