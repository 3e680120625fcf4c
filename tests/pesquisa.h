#pragma once
#include <QString>

/// In the search window of any book, the clerk looks a record up by its key.
template <class Pesquisa>
void localizaPelaChave(Pesquisa &janela, qint64 id)
{
    janela.optIndiceRegistro->setChecked(true);
    janela.txtPesquisa->setText(QString::number(id));
    janela.cmdLocalizar->click();
}
