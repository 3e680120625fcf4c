#pragma once
#include <QObject>
#include <QPointF>

class QLineEdit;
class QMouseEvent;

/// The first click since a box got the focus marks its date, state or number, so that what she types next replaces it: 2 typed
/// into a 1 would be 12. In a name it only places the cursor, as each later click does, and one where she is typing.
class PrimeiroClique : public QObject {
public:
    using QObject::QObject;

private:
    bool eventFilter(QObject *objeto, QEvent *evento) override;
    bool marca(QLineEdit *caixa, const QMouseEvent *clique); ///< true: the click has done its work

    QPointF m_aperto; ///< where the button went down
};
