#include "core/modRegWin.h"
#include "platform/Ajustes.h"

QString modRegWin::LeRegistro(const QString &nome) { return Ajustes::le("Config/" + nome, "Error").trimmed(); }

void modRegWin::GravaRegistro(const QString &nome, const QString &texto)
{
    const QString novo = texto.isEmpty() ? "0" : texto;
    if (LeRegistro(nome) != novo) Ajustes::grava("Config/" + nome, novo);
}
