#include "core/painel.h"
#include <QLabel>
#include <QPointer>
#include <QStatusBar>

static QPointer<QLabel> paineis[9];

QStatusBar *StatusBar()
{
    static QPointer<QStatusBar> barra; // the main window owns it
    if (!barra) {
        barra = new QStatusBar;
        barra->setObjectName("StatusBar");
        barra->setSizeGripEnabled(false);
        for (int n = 1; n <= 8; ++n) barra->addPermanentWidget(paineis[n] = new QLabel, n == 5 || n == 6);
        for (const int n : {3, 7}) paineis[n]->hide();
        paineis[3]->setText("F2");
        paineis[4]->setToolTip("Versão do Sistema");
        paineis[7]->setText("Maiúsculo Desligado");
        paineis[8]->setText("CAPS");
    }
    return barra;
}

QLabel *painel(int n)
{
    StatusBar();
    return paineis[n];
}
