#include "PrimeiroClique.h"
#include "controles.h"
#include "foco.h"
#include <QApplication>
#include <QMouseEvent>
#include <QRegularExpression>

/// Of the widget that gets the keys: she has clicked or typed there since it got the focus.
static constexpr const char *emUso = "emUso";

static void usa(QObject *controle, bool sim)
{
    if (controle->property(emUso).toBool() != sim) controle->setProperty(emUso, sim);
}

/// What is typed anew as a whole, also "034 V" and "002 B AUX". One wrong letter of a name is corrected by mouse.
static bool seTrocaInteiro(const QLineEdit *caixa)
{
    static const QRegularExpression estado("^[A-Za-z]{2}$"), numero("^-?[0-9][0-9.,/:-]*( ?[A-Za-z]( AUX)?)?$");
    constexpr int letrasDeEstado = 2, maiorNumero = 12;
    if (const auto *mascara = qobject_cast<const ctlMascara *>(caixa); mascara && !mascara->mascara().isEmpty())
        return !mascara->vazio();
    const QString texto = caixa->text().trimmed();
    if (caixa->maxLength() <= letrasDeEstado || estado.match(texto).hasMatch()) return !texto.isEmpty();
    return texto.size() <= maiorNumero && numero.match(texto).hasMatch();
}

bool PrimeiroClique::marca(QLineEdit *caixa, const QMouseEvent *clique)
{
    QWidget *dono = caixa->focusProxy() ? caixa->focusProxy() : caixa; // a list or a count gets the keys for its box
    if (dono->window()->focusWidget() != dono) return false;           // the field before it was refused and keeps the focus
    // The box marks at the release. The right button's goes to the menu that it opens, and the left one's to the question that
    // leaving the field before has raised: then the press arrives last.
    const bool aperta = clique->type() == QEvent::MouseButtonPress, peloMenu = clique->button() == Qt::RightButton;
    const bool jaSolto = aperta && !QApplication::mouseButtons();
    if (aperta) m_aperto = clique->globalPosition();
    if (aperta && !jaSolto && !peloMenu) return false;
    const bool primeiro = !dono->property(emUso).toBool();
    if (!peloMenu) usa(dono, true);
    const bool moveu = (clique->globalPosition() - m_aperto).manhattanLength() > caixa->fontMetrics().averageCharWidth() / 2.0;
    const bool desenhou = caixa->hasSelectedText() && (moveu || peloMenu); // less than half a letter is a hand that is not still
    if (!primeiro || desenhou || clique->button() == Qt::MiddleButton || !seTrocaInteiro(caixa)) return false;
    caixa->selectAll();
    // Taken, else the middle button would paste the text marked here, and not the one that she has marked elsewhere. The window
    // still sees the right button's press: its menu may change the box.
    return !peloMenu;
}

bool PrimeiroClique::eventFilter(QObject *objeto, QEvent *evento)
{
    if (!objeto->isWidgetType()) return false;
    switch (evento->type()) {
    case QEvent::FocusIn:
    case QEvent::FocusOut:
        if (mudaDeCampo(static_cast<QWidget *>(objeto), static_cast<QFocusEvent *>(evento))) usa(objeto, false);
        break;
    case QEvent::Hide: // its window may come back with other values
        if (!evento->spontaneous()) usa(objeto, false);
        break;
    case QEvent::KeyPress:
        if (!static_cast<QKeyEvent *>(evento)->text().isEmpty()) usa(objeto, true);
        break;
    case QEvent::InputMethod: // a letter whose accent was typed first
        if (!static_cast<QInputMethodEvent *>(evento)->commitString().isEmpty()) usa(objeto, true);
        break;
    case QEvent::MouseButtonPress:
    case QEvent::MouseButtonRelease:
        if (auto *caixa = qobject_cast<QLineEdit *>(objeto)) return marca(caixa, static_cast<QMouseEvent *>(evento));
        break;
    default: break;
    }
    return false;
}
