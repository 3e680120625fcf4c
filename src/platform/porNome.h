#pragma once
#include <QWidget>
#include <stdexcept>

/// The control of a window that is known by its name only, for it is still to come. A wrong name or kind ends the procedure
/// with an error report. Windows that exist are reached by their functions.
template <class T = QWidget>
T *controlePorNome(const QWidget &janela, const QString &nome)
{
    T *controle = janela.findChild<T *>(nome);
    if (!controle) throw std::logic_error((janela.objectName() + " não tem o controle " + nome).toStdString());
    return controle;
}
