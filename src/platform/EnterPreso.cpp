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
    if (evento->type() != QEvent::KeyPress || !objeto->isWidgetType()) return false;
    const auto *tecla = static_cast<QKeyEvent *>(evento);
    const bool enter = tecla->key() == Qt::Key_Return || tecla->key() == Qt::Key_Enter;
    return enter && tecla->isAutoRepeat() && enterDecide(static_cast<QWidget *>(objeto));
}
