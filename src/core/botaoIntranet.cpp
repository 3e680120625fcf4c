#include "core/botaoIntranet.h"
#include <QMenu>
#include <QPointer>

static QPointer<QAction> intranet;

void BotaoIntranet::adota(QAction *botao) { intranet = botao; }

void BotaoIntranet::mostraConexao(bool conectado, int entradas)
{
    if (!intranet) return;
    intranet->setText(conectado ? "Intranet OnLine" : "Intranet OffLine");
    for (QAction *item : intranet->menu()->actions().first(entradas)) item->setEnabled(conectado);
}

void BotaoIntranet::mostraAvisosNoServidor(int casamentos, int obitos)
{
    if (intranet) intranet->setToolTip(QString("Existem %1 Comun. de CA e %2 Comun. de OB").arg(casamentos).arg(obitos));
}

void BotaoIntranet::icoIntranetOnline(int casamentos, int obitos)
{
    if (!intranet) return;
    const QList<QAction *> itens = intranet->menu()->actions().first(4); // an entry does what its text says, wherever it stands
    for (QAction *item : itens) item->setEnabled(true);
    itens[0]->setText("Receber Comunicações");
    itens[1]->setText("Enviar Comunicações");
    if (casamentos) itens[2]->setText("Ler Comunicações Casamento");
    if (obitos) itens[3]->setText("Ler Comunicações Óbito");
}
