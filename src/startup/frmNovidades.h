#pragma once
#include "platform/clsJanela.h"
#include <QTextBrowser>

/// The news board. It comes at the start until the clerk of this workstation has read it.
class frmNovidades : public clsJanela {
public:
    frmNovidades();
    CONTROLES(QTextBrowser, txtinforma)
    CONTROLES(QCheckBox, Check1)
    CONTROLES(QPushButton, Command1)
};
