#pragma once
#include "platform/clsJanela.h"
#include <QTextBrowser>

/// What the clerk must know about the certificate models.
class frmInformativoVersao : public clsJanela {
public:
    frmInformativoVersao();
    CONTROLES(QTextBrowser, txtInforma)
};
