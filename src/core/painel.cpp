#include "core/painel.h"
#include <QApplication>
#include <QKeyEvent>
#include <QLabel>
#include <QPointer>
#include <QStatusBar>

static QPointer<QLabel> paineis[9];

/// "CAPS" shows while the key is locked: a letter tells it that comes as a capital without Shift, or small with it.
struct Capitais : QObject {
    using QObject::QObject;
    bool eventFilter(QObject *, QEvent *evento) override
    {
        if (evento->type() != QEvent::KeyPress || !evento->spontaneous()) return false;
        const auto *tecla = static_cast<QKeyEvent *>(evento);
        const QString letra = tecla->text(), capital = letra.toUpper();
        if (letra.toLower() != capital) painel(8)->setVisible((letra == capital) != bool(tecla->modifiers() & Qt::ShiftModifier));
        return false;
    }
};

QStatusBar *StatusBar()
{
    static QPointer<QStatusBar> barra; // the main window owns it
    if (!barra) {
        barra = new QStatusBar;
        barra->setObjectName("StatusBar");
        barra->setSizeGripEnabled(false);
        for (int n = 1; n <= 8; ++n) barra->addPermanentWidget(paineis[n] = new QLabel, n == 5 || n == 6);
        for (const int n : {3, 7, 8}) paineis[n]->hide();
        paineis[3]->setText("F2");
        paineis[4]->setToolTip("Versão do Sistema");
        paineis[7]->setText("Maiúsculo Desligado");
        paineis[8]->setText("CAPS");
        qApp->installEventFilter(new Capitais(barra));
    }
    return barra;
}

QLabel *painel(int n)
{
    StatusBar();
    return paineis[n];
}
