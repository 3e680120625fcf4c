#pragma once
#include "declarations/dap.h"
#include "platform/clsJanela.h"

/// Stores the closing seal stock of a declared month as the opening stock of the next.
class frmAcumulaSelos : public clsJanela {
public:
    explicit frmAcumulaSelos(QDate DataAtual = {}, const dap::Estoque &estoque = {});

    CONTROLES(ctlMascara, txtData)
    CONTROLES(QPushButton, cmdConfirma, cmdRetorna)

private:
    void confirma();
    const dap::Estoque estoque;
};
