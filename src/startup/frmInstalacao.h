#pragma once
#include "platform/clsJanela.h"
#include "startup/instalacao.h"

/// Opens once on each workstation, before its first start.
class frmInstalacao : public clsJanela {
public:
    frmInstalacao();
    CONTROLES(ctlCombo, cmbUnidade)
    CONTROLES(QLabel, lblSituacao)
    CONTROLES(QGroupBox, fraCartorio)
    CONTROLES(ctlTexto, txtNome, txtTitular, txtCidade, txtCns, txtSenha, txtSenha2)
    CONTROLES(QPushButton, cmdConfirma, cmdRetorna)

protected:
    void aoCarregar() override;

private:
    void mostraSituacao(const Instalacao::Situacao &situacao);
    void Confirma();
    QChar unidade() const { return cmbUnidade->dado().toChar(); }

    const QList<std::pair<QString Instalacao::Cartorio::*, ctlTexto *>> campos = {
        {&Instalacao::Cartorio::nome, txtNome},     {&Instalacao::Cartorio::titular, txtTitular},
        {&Instalacao::Cartorio::cidade, txtCidade}, {&Instalacao::Cartorio::cns, txtCns},
        {&Instalacao::Cartorio::senha, txtSenha},
    };
    bool m_entra = false; ///< an office is there: this workstation joins it
};
