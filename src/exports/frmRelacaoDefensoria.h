#pragma once
#include "platform/clsJanela.h"
#include <QTextBrowser>

/// Tells where the public defender takes a report on paper.
class frmRelacaoDefensoria : public clsJanela {
public:
    frmRelacaoDefensoria();
    CONTROLES(QTextBrowser, txtEnderecos)
};
