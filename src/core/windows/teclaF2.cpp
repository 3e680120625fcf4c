#include "core/windows/teclaF2.h"
#include "core/windows/painel.h"
#include "platform/rotina.h"
#include <QKeyEvent>
#include <QLabel>

namespace {
class TeclaF2 : public QObject {
public:
    TeclaF2(QWidget *campo, std::function<void()> abre) : QObject(campo), m_campo(campo), m_abre(std::move(abre)) {}

private:
    bool eventFilter(QObject *, QEvent *evento) override
    {
        const QEvent::Type tipo = evento->type();
        if (tipo == QEvent::FocusIn || tipo == QEvent::FocusOut) painel(Painel::F2)->setVisible(tipo == QEvent::FocusIn);
        if (tipo != QEvent::KeyPress || static_cast<QKeyEvent *>(evento)->key() != Qt::Key_F2) return false;
        rotina(m_abre, {m_campo->window()->objectName(), m_campo->objectName() + "_KeyDown"});
        return true;
    }

    QWidget *m_campo;
    std::function<void()> m_abre;
};
} // namespace

void aoF2(QWidget *campo, std::function<void()> abre) { campo->installEventFilter(new TeclaF2(campo, std::move(abre))); }
