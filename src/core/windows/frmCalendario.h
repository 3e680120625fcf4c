#pragma once
#include "platform/clsJanela.h"
#include <QCalendarWidget>

/// Lets the clerk pick a day for a date field.
class frmCalendario : public clsJanela {
public:
    static QDate DataCalendario(QWidget *dono); ///< the day that the clerk picks, or the marked one when she closes the window

    frmCalendario();
    CONTROLES(QCalendarWidget, mthvCalendario)
    CONTROLES(QLabel, lblInformacacao)

private:
    bool eventFilter(QObject *objeto, QEvent *evento) override;
};

void escolheData(QWidget *campo); ///< opens the calendar and writes the day into the field
/// Makes the button the "..." beside a date, which opens the calendar for it.
void ligaCalendario(clsJanela *janela, QPushButton *botao, QWidget *campo);
