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
    const quint64 instante = tecla->timestamp();
    if (solta) {
        m_soltoEm = instante;
        return false;
    }
    // X11 repeats a key as a release and a press of the same instant, and Qt marks only some of these pairs (tried).
    // Keys that come in a burst, as from a remote desktop, form such pairs too, but without a keyboard's first wait.
    constexpr quint64 menorEspera = 150; // ms
    const bool repetida = (tecla->isAutoRepeat() || instante == m_soltoEm) && instante >= m_apertadoEm + menorEspera;
    if (!repetida) m_apertadoEm = instante;
    return repetida && objeto->isWidgetType() && enterDecide(static_cast<QWidget *>(objeto));
}
