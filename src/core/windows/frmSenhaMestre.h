#pragma once
#include "platform/clsJanela.h"

/// Asks for the office's master password before a protected operation. The caller shows it modal and reads SenhaCorreta.
class frmSenhaMestre : public clsJanela {
public:
    frmSenhaMestre();
    CONTROLES(QGroupBox, Frame1)
    CONTROLES(ctlTexto, txtSenha)
    CONTROLES(QPushButton, Command1, Command2)
    bool SenhaCorreta = false;

protected:
    void showEvent(QShowEvent *evento) override;
};
