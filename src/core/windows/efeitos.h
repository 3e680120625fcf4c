#pragma once
#include "platform/clsJanela.h"
#include <QTimer>

/// Nothing shifts in the window while the control is hidden.
inline void guardaLugar(QWidget *controle)
{
    QSizePolicy lugar = controle->sizePolicy();
    lugar.setRetainSizeWhenHidden(true);
    controle->setSizePolicy(lugar);
}

/// The control blinks in its place for as long as the timer runs.
inline void pisca(clsJanela *janela, QWidget *controle, QTimer *relogio)
{
    guardaLugar(controle);
    janela->ao(relogio, [controle] { controle->setVisible(controle->isHidden()); });
}

/// A button that has no work takes no key from those that have: Enter passes it by, and its letter stays free.
inline void semAcao(QPushButton *botao)
{
    botao->setFocusPolicy(Qt::NoFocus);
    botao->setShortcut({});
}

/// A click selects the field's whole text, so that it can be copied.
inline void selecionaAoEntrar(clsJanela *janela, QLineEdit *campo)
{
    janela->aoEntrar(campo, [campo] { QTimer::singleShot(0, campo, &QLineEdit::selectAll); });
}
