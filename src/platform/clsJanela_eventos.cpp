// The one filter that sees focus, keys and shortcuts of all controls of a window.
#include "clsJanela.h"
#include "foco.h"
#include <QAbstractSpinBox>
#include <QApplication>
#include <QKeyEvent>
#include <QTabWidget>
#include <QTextEdit>

static bool recebeTexto(const QWidget *c)
{
    if (const auto *caixa = qobject_cast<const QLineEdit *>(c)) return !caixa->isReadOnly();
    if (const auto *longo = qobject_cast<const QPlainTextEdit *>(c)) return !longo->isReadOnly();
    return qobject_cast<const QComboBox *>(c) || qobject_cast<const QAbstractSpinBox *>(c);
}

bool clsJanela::eventFilter(QObject *objeto, QEvent *evento)
{
    auto *controle = qobject_cast<QWidget *>(objeto);
    if (!controle) return false;
    switch (evento->type()) {
    case QEvent::KeyPress: return filtraTecla(controle, static_cast<QKeyEvent *>(evento));
    case QEvent::Shortcut: return filtraAtalho(controle, static_cast<QShortcutEvent *>(evento));
    case QEvent::FocusIn:
    case QEvent::FocusOut: mudaFoco(controle, static_cast<QFocusEvent *>(evento)); break;
    case QEvent::MouseButtonPress: // a field that was refused gets the focus back: no button is pressed, and no list opens
        return m_volta && m_volta == m_deixado;
    case QEvent::Wheel: // scrolling past a number with arrows never changes it
        if (!qobject_cast<QAbstractSpinBox *>(controle)) return false;
        evento->ignore();
        return true;
    case QEvent::MouseButtonDblClick: executa(controle, evento->type(), "_DblClick"); break;
    case QEvent::InputMethod: // an accent, then a letter or a blank
        if (apostrofoViraAcento && recebeTexto(controle)) {
            auto *digitado = static_cast<QInputMethodEvent *>(evento);
            digitado->setCommitString(QString(digitado->commitString()).replace('\'', u'´'), digitado->replacementStart(),
                                      digitado->replacementLength());
        }
        break;
    default: break;
    }
    return false;
}

void clsJanela::mudaFoco(QWidget *controle, const QFocusEvent *evento)
{
    const bool entra = evento->gotFocus(), pelaJanela = evento->reason() == Qt::ActiveWindowFocusReason;
    setAttribute(Qt::WA_KeyboardFocusChange); // else boxes and buttons show their focus only after a Tab; clerks use Enter

    // A list that drops down or a message that opens does not leave the field.
    if (!(entra && pelaJanela) && !mudaDeCampo(controle, evento)) return;
    const auto *combo = qobject_cast<QComboBox *>(controle);
    if (combo && !entra && (QApplication::activePopupWidget() || vaiPara(combo->view()))) return;
    QWidget *antes = std::exchange(m_aceso, entra && recebeTexto(controle) ? controle : nullptr);
    if (antes && antes != m_aceso) TiraFoco(antes);
    if (m_aceso) DarFoco(m_aceso);
    if (!entra) m_deixado = controle;

    // Back from a message the field is not entered again. The first field of a new window is entered like any other.
    if (pelaJanela && (!m_aceso || m_aceso == antes)) return;
    auto *caixa = qobject_cast<QLineEdit *>(controle);
    if (pelaJanela && caixa) caixa->selectAll(); // else a term 77 typed before the 0 there would be 770
    const bool jaVoltava = m_volta;
    if (!jaVoltava || (entra && controle == m_volta)) executa(controle, evento->type(), entra ? "_GotFocus" : "_LostFocus");
    const bool recusadaNaEntrada = entra && !jaVoltava && m_volta && m_volta != controle;
    if (recusadaNaEntrada) m_deixado = m_volta; // as if she had just left the earlier field that this one has refused
}

void clsJanela::aciona(QAbstractButton *botao)
{
    botao->setFocus(Qt::ShortcutFocusReason);
    if (!m_volta) botao->click(); // Qt would wait a tenth of a second, and a quick clerk's next key went astray
}

bool clsJanela::filtraAtalho(QWidget *controle, const QShortcutEvent *evento)
{
    auto *botao = qobject_cast<QAbstractButton *>(controle);
    if (!botao) return m_volta != nullptr;
    if (evento->isAmbiguous() && qobject_cast<QPushButton *>(botao)) {
        acertaAtalhos(this); // a caption has changed or a button has appeared since the window opened
        for (QPushButton *dono : findChildren<QPushButton *>())
            if (dono->shortcut() == evento->key() && dono->isVisible() && dono->isEnabled()) botao = dono;
    }
    aciona(botao);
    return true;
}

/// The pages that a control stands on; for one outside all pages, the window's first.
static QTabWidget *abasDe(QWidget *controle)
{
    for (QWidget *w = controle; !w->isWindow(); w = w->parentWidget())
        if (auto *abas = qobject_cast<QTabWidget *>(w)) return abas;
    for (QTabWidget *abas : controle->window()->findChildren<QTabWidget *>())
        if (abas->window() == controle->window() && abas->isVisible()) return abas;
    return nullptr;
}

/// Ctrl+Tab. Qt does it only from inside the pages, and not from a list, which keeps the key.
static bool viraPagina(QWidget *controle, const QKeyEvent *tecla)
{
    const bool volta = tecla->key() == Qt::Key_Backtab;
    if ((!volta && tecla->key() != Qt::Key_Tab) || !(tecla->modifiers() & Qt::ControlModifier)) return false;
    QTabWidget *abas = abasDe(controle);
    if (!abas || !abas->isEnabled()) return false;
    const int paginas = abas->count();
    for (int passo = 1; passo < paginas; ++passo) {
        const int pagina = (abas->currentIndex() + (volta ? paginas - passo : passo)) % paginas;
        if (!abas->isTabEnabled(pagina) || !abas->isTabVisible(pagina)) continue;
        abas->setCurrentIndex(pagina);
        break;
    }
    return true;
}

/// Alt and a letter that no enabled control owns. On Linux a field would take the letter in place of its selected text.
static bool atalhoSemDono(const QKeyEvent *tecla)
{
    const bool soAlt = (tecla->modifiers() & ~Qt::ShiftModifier) == Qt::AltModifier;
    return soAlt && tecla->key() >= Qt::Key_0 && tecla->key() <= Qt::Key_Z;
}

bool clsJanela::filtraTecla(QWidget *controle, QKeyEvent *tecla)
{
    bool tomada = false;
    executa([&] { tomada = aoTeclar(tecla); }, "Form_KeyPress");
    if (tomada || viraPagina(controle, tecla) || atalhoSemDono(tecla)) return true;
    if (qobject_cast<QTextEdit *>(controle)) return false; // a document takes Enter and apostrophe as they are
    const bool enter = tecla->key() == Qt::Key_Return || tecla->key() == Qt::Key_Enter;
    if (enter && !(tecla->modifiers() & Qt::ShiftModifier)) {
        teclaEnter(controle);
        return true;
    }
    if (tecla->text() == "'" && apostrofoViraAcento) {
        QKeyEvent acento(QEvent::KeyPress, Qt::Key_acute, Qt::NoModifier, "´");
        QCoreApplication::sendEvent(controle, &acento);
        return true;
    }
    return false;
}

void clsJanela::teclaEnter(QWidget *controle)
{
    if (executa(controle, QEvent::KeyPress, "_KeyPress")) return;
    auto *botao = qobject_cast<QAbstractButton *>(controle);
    if (botao && !botao->isCheckable())
        botao->click();
    else
        focusNextChild();
}
