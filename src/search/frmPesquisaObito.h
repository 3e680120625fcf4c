#pragma once
#include "search/clsPesquisa.h"

/// Finds deaths, or stillbirths.
class frmPesquisaObito : public clsPesquisa {
public:
    enum class Tela { Completa, Simplificada };
    /// Opens a record that the caller knows by its key, in the full or the simplified window. The search that found it hides
    /// meanwhile. False: it did not open.
    static bool Abre(qint64 id, Tela tela, QWidget *dono, clsPesquisa *pesquisa = nullptr);

    frmPesquisaObito();
    CONTROLES(QRadioButton, optPessoa, optMae, optPai, optRegistro, optDO, optIndiceRegistro, optDtFalecimento, optDtReg)
    CONTROLES(ctlCombo, cmbTipoObito, cmbSexo)
    CONTROLES(QGroupBox, Frame2)
    CONTROLES(QLabel, Label10)

private:
    Colunas colunas() const override;
    void refina(Condicao &condicao) const override;
    void abre(qint64 id) override;
    std::optional<Pessoa> pessoa(qint64 id, const Entrega &entrega) override;
};
