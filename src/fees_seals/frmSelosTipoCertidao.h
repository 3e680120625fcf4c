#pragma once
#include "platform/clsJanela.h"

/// Asks which kind of record a certificate seal is for.
class frmSelosTipoCertidao : public clsJanela {
public:
    static QString TipoCertidao(bool propoeObito, QWidget *dono); ///< "N" birth, "O" death; "" when the clerk closes it

    frmSelosTipoCertidao();
    CONTROLES(QRadioButton, optNascimento, optObito)
    CONTROLES(QPushButton, cmdConfirma)

private:
    QString F_TIPO_CERTIDAO;
};
