#pragma once
#include <QApplication>
#include <QPointer>
#include <QPushButton>

/// While it lives, no button of the window takes a press: a long run cannot be started twice, or closed under its feet.
class BotoesDesligados {
public:
    explicit BotoesDesligados(QWidget *janela) : m_foco(janela->focusWidget())
    {
        for (QPushButton *botao : janela->findChildren<QPushButton *>())
            if (botao->isEnabled()) m_botoes << botao;
        for (QPushButton *botao : m_botoes) botao->setEnabled(false);
    }
    ~BotoesDesligados()
    {
        for (QPushButton *botao : m_botoes) botao->setEnabled(true);
        if (m_foco) m_foco->setFocus();
    }
    BotoesDesligados(const BotoesDesligados &) = delete;

private:
    QList<QPushButton *> m_botoes;
    QPointer<QWidget> m_foco;
};
