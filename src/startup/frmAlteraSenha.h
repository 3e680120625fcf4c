#pragma once
#include "platform/clsJanela.h"

/// The clerk changes her own password.
class frmAlteraSenha : public clsJanela {
public:
    frmAlteraSenha();
    void prepara(const QString &login) { txtUserAtivo->setText(login); }
    CONTROLES(QGroupBox, Frame1)
    CONTROLES(ctlTexto, txtUserAtivo, txtsenhatual, txtNovaSenha, txtConfirma)
    CONTROLES(QPushButton, Command1, Command2)

private:
    void confereAtual();
    void grava();

    QString m_guardada; ///< the stored password that the typed one fits; "" while it was not accepted
};
