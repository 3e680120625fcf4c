#pragma once
#include <QObject>

/// While it lives, an Enter that is held down only walks through the fields of a window. It presses no button, picks no row and
/// answers no box: else one long press would confirm, charge and print again and again, past questions that nobody saw.
class EnterPreso : public QObject {
public:
    EnterPreso();

private:
    bool eventFilter(QObject *objeto, QEvent *evento) override;
    quint64 m_apertadoEm = 0, m_soltoEm = 0; ///< when the clerk last pressed Enter, and when it last came up
};
