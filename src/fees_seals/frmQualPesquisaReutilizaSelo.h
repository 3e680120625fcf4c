#pragma once
#include "platform/clsJanela.h"

/// Asks which kind of record a reused seal goes to.
class frmQualPesquisaReutilizaSelo : public clsJanela {
public:
    static QString TipoDoAto(QWidget *dono); ///< "TN": another act of the notary; "" when the clerk closes it

    frmQualPesquisaReutilizaSelo();
    CONTROLES(QPushButton, cmdNascimento, cmdCasamento, cmdObito, cmdOutros, cmdRecFirma, cmdAutenticacao)

private:
    QString FLAG_TIPO_ATO;
};
