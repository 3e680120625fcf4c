#pragma once
#include "marriage/banns/clsFaixaProcessos.h"
#include "marriage/banns/habilitacao.h"

/// The clerk marks the processes that the prosecutor has sent back.
class frmRetornoPromotor : public clsFaixaProcessos {
public:
    frmRetornoPromotor();
    CONTROLES(QCheckBox, chkMostraError)
    CONTROLES(ctlLista, lstLog)
    CONTROLES(QPushButton, Command1, Command3, Command4, cmdMarcaTodos)

private:
    void localiza();
    void confereMarca(int linha);
    void marcaTodos();
    void processa();

    QList<Veredito> m_listados; ///< one for each line
};
