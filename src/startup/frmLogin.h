#pragma once
#include "platform/clsJanela.h"

/// Who works here, and with which rights.
class frmLogin : public clsJanela {
public:
    frmLogin();
    CONTROLES(ctlTexto, txtNoUsuario, txtSenha)
    CONTROLES(QPushButton, cmdConfirmaLogin, cmdRetornaLogin)
    CONTROLES(QLabel, lblVersao, Label3, Label4, Label5, Label6, feliznatal, Picture1)
    CONTROLES(QTimer, Timer1)

private:
    void aoCarregar() override;
    void aoAtivar() override;
    void aoDescarregar(bool &cancela) override;
    bool eventFilter(QObject *controle, QEvent *evento) override;
    void Confirma();
    bool m_entrou = false;
};
