#include "core/windows/clsJanelaCriacao.h"
#include <QElapsedTimer>

clsJanelaCriacao::clsJanelaCriacao(const char *nome, const QString &legenda) : clsJanela(nome, legenda)
{
    ProgressBar1->setMinimumWidth(360);
    monta(coluna({ProgressBar1}));
}

void clsJanelaCriacao::aoAtivar()
{
    if (m_comecou || !quantidade()) return; // the window may be activated again meanwhile
    m_comecou = true;
    ProgressBar1->setRange(0, quantidade());
    cedeVez();
    // No timer runs inside the transaction: each step lets the title blink, and the bar repaints itself.
    constexpr int msPorPiscada = 500;
    const QString legenda = windowTitle();
    QElapsedTimer relogio;
    relogio.start();
    criado = grava([&](int feitos) {
        setWindowTitle(relogio.elapsed() / msPorPiscada % 2 ? " " : legenda);
        ProgressBar1->setValue(feitos);
    });
    descarrega();
}
