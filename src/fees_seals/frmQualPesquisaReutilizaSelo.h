#pragma once
#include "search/clsEscolha.h"

/// Asks which kind of record a reused seal goes to. A birth, marriage or death is chosen in its search, which hands it over.
class frmQualPesquisaReutilizaSelo : public clsEscolha {
public:
    static QString TipoDoAto(QWidget *dono); ///< "TN": another act of the notary; "": no more to do

    frmQualPesquisaReutilizaSelo();
    CONTROLES(QPushButton, cmdNascimento, cmdCasamento, cmdObito, cmdOutros, cmdRecFirma, cmdAutenticacao)

private:
    QString FLAG_TIPO_ATO;
};
