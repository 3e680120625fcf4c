#pragma once
#include "platform/clsRelatorio.h"

/// Draws a form as rows of framed cells. A row is filled from left to right; sizes are twips.
class Quadricula {
public:
    Quadricula(clsSecao &secao, int esq, int topo) : secao(secao), margem(esq), esq(esq), topo(topo) {}
    Quadricula &linha(int altura); ///< begins the next row
    Quadricula &celula(const QString &texto, int largura, Estilo estilo = {});
    Quadricula &valor(const QString &nome, const QString &texto, int largura, Estilo estilo = {});
    Quadricula &campo(const QString &coluna, int largura, Estilo estilo = {}); ///< between upright rules alone
    /// A small caption with a named label below it.
    Quadricula &legendado(const QString &legenda, const QString &nome, const QString &texto, int largura);
    int base() const { return topo + altura; }

private:
    void emoldura(int largura);
    clsSecao &secao;
    int margem, esq, topo, altura = 0;
};
