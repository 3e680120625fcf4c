#include "search/frmMostraAvb.h"

void frmMostraAvb::mostra(const QString &titulo, const QString &texto, QWidget *dono)
{
    const auto j = nova<frmMostraAvb>();
    j->setWindowTitle(titulo);
    j->txtTexto->setText(texto);
    j->mostraModal(dono);
}

frmMostraAvb::frmMostraAvb() : clsJanela("frmMostraAvb", "")
{
    txtTexto->setReadOnly(true);
    txtTexto->linhas(14);
    txtTexto->setMinimumWidth(560);
    cmdRetornar->setText("&Retornar");
    monta(coluna({estica(txtTexto), botoes({cmdRetornar})}));
    ao(cmdRetornar, [this] { descarrega(); });
}
