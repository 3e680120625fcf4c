#pragma once
#include "platform/clsJanela.h"
#include <QStatusBar>

/// Connects a maternity ward's workstation to the drop box of the offices. The account is that of the settings: what stands in
/// this window plays no part.
class frmConectaMaternidade : public clsJanela {
public:
    frmConectaMaternidade();
    CONTROLES(ctlTexto, Text1, Text2)
    CONTROLES(QCheckBox, Check1)
    CONTROLES(QPushButton, cmdConecta, cmdDesconecta, cmdPropriedades)
    CONTROLES(QLabel, lblStatusConexao)
    CONTROLES(QStatusBar, StatusBar1)

private:
    void Conecta();
    void Desconecta();
};
