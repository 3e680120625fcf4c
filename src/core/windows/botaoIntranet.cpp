#include "core/windows/botaoIntranet.h"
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
