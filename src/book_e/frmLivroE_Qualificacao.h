#pragma once
#include "book_e/curador.h"
#include "platform/clsJanela.h"

/// Asks for the curator of an interdiction or absence. Its buttons only hide it: the next opening shows the last contents.
class frmLivroE_Qualificacao : public clsJanela {
public:
    frmLivroE_Qualificacao();
    std::optional<Curador> pede(QWidget *dono); ///< nothing when the clerk cancels

    CONTROLES(ctlCombo, CmbTipoCurador, cbmsexo, cmbEstCivilPessoa)
    CONTROLES(ctlTexto, txtNome, txtidade, txtNatural, txtuf, txtnacionalidade, txtprofissao, txtRG, txtendereco, txtbairro,
              txtcidade, txtUfEndereco)
    CONTROLES(ctlData, txtdatanascimento)
    CONTROLES(ctlMascara, txtcpf)
    CONTROLES(ctlTextoLongo, txtLimitacoes)
    CONTROLES(QPushButton, cmdGerar, Command2)

private:
    void montaTela();
    void aoAtivar() override;
    void saiDoNascimento();
    void calculaIdade();
    bool VerificaCampos();
    void confirma();

    std::optional<Curador> m_curador;
    bool m_bairroDigitado = false;
};
