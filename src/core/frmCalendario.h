#pragma once
#include "platform/clsJanela.h"
#include <QCalendarWidget>

/// Leaves the chosen day, or today, in DataCalendario.
class frmCalendario : public clsJanela {
public:
    frmCalendario();
    CONTROLES(QCalendarWidget, mthvCalendario)
    CONTROLES(QLabel, lblInformacacao)

private:
    void aoDescarregar(bool &cancela) override;
    bool eventFilter(QObject *objeto, QEvent *evento) override;
};

void escolheData(QWidget *campo);
/// Makes the button the "..." beside a date, which opens the calendar for it.
void ligaCalendario(clsJanela *janela, QPushButton *botao, QWidget *campo);
