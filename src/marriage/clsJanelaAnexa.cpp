#include "marriage/clsJanelaAnexa.h"
#include <QCloseEvent>

void clsJanelaAnexa::retornaPor(QPushButton *botao)
{
    m_retornar = botao;
    botao->setText("&Retornar");
    ao(botao, [this] {
        if (podeRetornar()) esconde();
    });
}

void clsJanelaAnexa::liga(const QString &coluna, QWidget *controle, Forma forma)
{
    m_colunas << coluna.toUtf8();
    m_campos.append({m_colunas.last().constData(), controle, forma});
}

void clsJanelaAnexa::closeEvent(QCloseEvent *evento)
{
    // NOLINTNEXTLINE(bugprone-parent-virtual-call): a hidden one closes without its return button
    if (!isVisible()) return clsJanela::closeEvent(evento);
    evento->ignore();
    m_retornar->setFocus(); // the field that is left gets its checks
    m_retornar->click();
}
