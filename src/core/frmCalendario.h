#pragma once
#include "platform/clsJanela.h"
#include <QCalendarWidget>

/// The "..." button beside a date: leaves the chosen day, or today, in DataCalendario.
class frmCalendario : public clsJanela {
public:
    frmCalendario();
    CONTROLES(QCalendarWidget, mthvCalendario)
    CONTROLES(QLabel, lblInformacacao)

private:
    void aoDescarregar(bool &cancela) override;
    bool eventFilter(QObject *objeto, QEvent *evento) override;
};
