#pragma once
#include "annotations/ListaAverbacoes.h"
#include "fees_seals/ListaSelos.h"

/// A birth on its way from a registration window to its models.
struct ImpressaoNascimento {
    qint64 id, termo;
    QString matricula;
    bool gemeos = false;
    bool ofereceSelo = false; ///< the act may be charged on the way
    QString juntaSelos = ",  ";
};
void imprimeNascimento(clsJanela *janela, const ImpressaoNascimento &n, ListaSelos &selos, const ListaAverbacoes &averbacoes);
