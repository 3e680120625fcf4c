#include "exports/correcao.h"
#include "search/frmPesquisa.h"
#include "search/frmPesquisaCasamento.h"
#include "search/frmPesquisaObito.h"

bool abreParaCorrigir(Banco livro, qint64 id, QWidget *dono)
{
    if (livro == Banco::NA) return frmPesquisa::Abre(id, frmPesquisa::Tela::Completa, dono);
    if (livro == Banco::CA) return frmPesquisaCasamento::Abre(id, frmPesquisaCasamento::Tela::Completa, dono);
    return frmPesquisaObito::Abre(id, frmPesquisaObito::Tela::Completa, dono);
}
