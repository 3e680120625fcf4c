#pragma once
#include "search/clsPesquisa.h"

/// Finds births.
class frmPesquisa : public clsPesquisa {
public:
    enum class Tela { Completa, Simplificada };
    /// Opens a birth that the caller knows by its key, in the full or the simplified window. The search that found it
    /// hides meanwhile. False: it did not open.
    static bool Abre(qint64 id, Tela tela, QWidget *dono, clsPesquisa *pesquisa = nullptr);

    frmPesquisa();
    CONTROLES(QRadioButton, optPessoa, optMae, optPai, optPaiPai, optMaePai, optPaiMae, optMaeMae, optRegistro, optDN,
              optIndiceRegistro, optDtNasc, optDtReg)
    CONTROLES(ctlCombo, cmbSexo)
    CONTROLES(QGroupBox, Frame2)
    CONTROLES(ctlLista, lstListaGemeo)
    CONTROLES(QLabel, Label10)

private:
    void aoCarregar() override;
    Colunas colunas() const override;
    void Exibe() override;
    void abre(qint64 id) override;
    std::optional<Pessoa> pessoa(qint64 id, const Entrega &entrega) override;
};
