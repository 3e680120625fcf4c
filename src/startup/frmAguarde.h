#pragma once
#include "platform/clsJanela.h"

/// Between the login and the main window.
class frmAguarde : public clsJanela {
public:
    frmAguarde();
    CONTROLES(QLabel, imgPrincipal, lblFuncao, lblMsgForm, img1, img2, img3, img4)
    CONTROLES(QTimer, Timer1)
    void passaAdiante(); ///< to the main window
};
