#include "core/clsJanelaCriacao.h"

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
    criado = grava([this](int feitos) { ProgressBar1->setValue(feitos); }); // the bar repaints itself
    descarrega();
}
