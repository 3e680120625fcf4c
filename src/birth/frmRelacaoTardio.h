#pragma once
#include "platform/clsJanela.h"

/// Lists the births registered late, all of them or those of a period.
class frmRelacaoTardio : public clsJanela {
public:
    frmRelacaoTardio();
    CONTROLES(ctlData, txtDtInicial, txtDtFinal)
    CONTROLES(QPushButton, Command1, cmdRetornar)

private:
    void imprime();
};
