#include "models/mescla.h"

const QList<FuncaoModelo> &funcoesModelo()
{
    static const QList<FuncaoModelo> todas; // each subject adds its list here
    return todas;
}
