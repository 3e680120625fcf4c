#pragma once
#include "platform/clsJanela.h"
#include <QTextBrowser>

/// Shown in place of the drop box where the workstation does not take part in it.
class frmInformativo : public clsJanela {
public:
    frmInformativo();
    CONTROLES(QLabel, Label1, Label2)
    CONTROLES(QTextBrowser, Text1)
    CONTROLES(QTimer, Timer1, Timer2)
};
