#include "foco.h"
#include <QApplication>
#include <QFocusEvent>

bool mudaDeCampo(const QWidget *campo, const QFocusEvent *evento)
{
    const QWidget *destino = QApplication::focusWidget(); // a list that opens may take the focus before it counts as active
    const bool outraJanela = destino && destino->window() != campo->window();
    return !outraJanela && evento->reason() != Qt::ActiveWindowFocusReason && evento->reason() != Qt::PopupFocusReason;
}
