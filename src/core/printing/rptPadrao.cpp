#include "core/printing/rptPadrao.h"

rptPadrao::rptPadrao(const QString &titulo, bool paisagem)
    : clsListagem(titulo, {"lblCartorio", "lblTitulo", "lblParametros"}, paisagem)
{
    (*this)["lblTitulo"].texto = titulo;
    cabecalho.letra("Courier New", 8.25).rotulo("lblCabeca", "").regua();
    detalhe.letra("Courier New", 8.25).campo("LINHA");
}
