#include "exports/correcao.h"
#include "search/frmPesquisa.h"

bool abreParaCorrigir(Banco livro, qint64 id, QWidget *dono)
{
    if (livro == Banco::NA) return frmPesquisa::Abre(id, frmPesquisa::Tela::Completa, dono);
    return false;
}
