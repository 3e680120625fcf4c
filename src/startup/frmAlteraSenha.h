#pragma once
#include "platform/clsJanela.h"

/// The clerk changes her own password. Who opens the window writes her login into txtUserAtivo.
class frmAlteraSenha : public clsJanela {
public:
    frmAlteraSenha();
    CONTROLES(QGroupBox, Frame1)
    CONTROLES(ctlTexto, txtUserAtivo, txtsenhatual, txtNovaSenha, txtConfirma)
    CONTROLES(QPushButton, Command1, Command2)

private:
    void confereAtual();
    void grava();

    QString m_guardada; ///< the stored password that the typed one fits; "" while it was not accepted
};
