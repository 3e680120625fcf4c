#include "core/windows/painel.h"
#include <QApplication>
#include <QKeyEvent>
#include <QLabel>
#include <QPointer>
#include <QStatusBar>
#include <map>

static std::map<Painel, QPointer<QLabel>> paineis;

/// Shows "CAPS" while that key is locked. Qt does not tell its state, but a typed letter does: it comes as a capital without
/// Shift, or small with Shift.
struct Capitais : QObject {
    using QObject::QObject;
    bool eventFilter(QObject *, QEvent *evento) override
    {
        if (evento->type() != QEvent::KeyPress || !evento->spontaneous()) return false;
        const auto *tecla = static_cast<QKeyEvent *>(evento);
        const QString letra = tecla->text(), capital = letra.toUpper();
        if (letra.toLower() != capital)
            painel(Painel::Caps)->setVisible((letra == capital) != bool(tecla->modifiers() & Qt::ShiftModifier));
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
        using enum Painel;
        for (const Painel p : {Usuario, Micro, F2, Versao, Endereco, Livre, MaiusculoDesligado, Caps}) {
            paineis[p] = new QLabel;
            barra->addPermanentWidget(paineis[p], p == Endereco || p == Livre);
        }
        for (const Painel p : {F2, MaiusculoDesligado, Caps}) paineis[p]->hide();
        paineis[F2]->setText("F2");
        paineis[Versao]->setToolTip("Versão do Sistema");
        paineis[MaiusculoDesligado]->setText("Maiúsculo Desligado");
        paineis[Caps]->setText("CAPS");
        qApp->installEventFilter(new Capitais(barra));
    }
    return barra;
}

QLabel *painel(Painel qual)
{
    StatusBar();
    return paineis[qual];
}
