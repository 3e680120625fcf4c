#pragma once
#include "platform/clsJanela.h"

/// Both boxes hold dates. False: the clerk has read which one is wrong, and it has the focus.
bool datasValidas(ctlData *inicio, ctlData *fim);

/// The two date boxes of an export with their calendar buttons. An empty period is the year up to today.
class Periodo {
public:
    Periodo(clsJanela *janela, ctlData *mskInicio, QPushButton *cmdInicio, ctlData *mskFim, QPushButton *cmdFim);
    QLayout *linhaDasDatas() const;
    bool confere(); ///< proposes both dates when one is missing, then as datasValidas()
    QDate inicio() const { return mskInicio->data(); }
    QDate fim() const { return mskFim->data(); }

private:
    ctlData *mskInicio, *mskFim;
    QPushButton *cmdInicio, *cmdFim;
};
