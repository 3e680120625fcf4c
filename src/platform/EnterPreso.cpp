#include "EnterPreso.h"
#include <QAbstractButton>
#include <QAbstractItemView>
#include <QApplication>
#include <QDialog>
#include <QKeyEvent>

EnterPreso::EnterPreso() { qApp->installEventFilter(this); }

static bool enterDecide(const QWidget *controle)
{
    if (qobject_cast<const QDialog *>(controle->window())) return true;
    if (const auto *botao = qobject_cast<const QAbstractButton *>(controle)) return !botao->isCheckable();
    return qobject_cast<const QAbstractItemView *>(controle);
}

bool EnterPreso::eventFilter(QObject *objeto, QEvent *evento)
{
    const bool solta = evento->type() == QEvent::KeyRelease;
    if (!solta && evento->type() != QEvent::KeyPress) return false;
    const auto *tecla = static_cast<QKeyEvent *>(evento);
    if (tecla->key() != Qt::Key_Return && tecla->key() != Qt::Key_Enter) return false;
    if (solta) {
        if (tecla->timestamp()) m_soltoEm = tecla->timestamp(); // a key that the program sends has no time
        return false;
    }
    // X11 repeats a key as a release and a press of the same instant, and Qt marks only some of these pairs (tried).
    const bool repetida = tecla->isAutoRepeat() || tecla->timestamp() == m_soltoEm;
    return repetida && objeto->isWidgetType() && enterDecide(static_cast<QWidget *>(objeto));
}
