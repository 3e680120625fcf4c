#pragma once
#include "platform/clsRegistros.h"

/// A book's index as a text-only printer lists it. What is not given is as in the index of births.
struct IndiceImpresso {
    QString titulo;  ///< behind "ÍNDICE DO LIVRO DE "
    QString colunas; ///< their heads, from the margin on
    /// What one term prints, with the margin.
    std::function<QStringList(const clsRegistros::Linha &termo)> linhas;
    int margem = 1;
    int porPagina = 23; ///< terms

    struct Cabeca {
        int linhasAntes;   ///< empty ones above the title
        int antesDoLivro;  ///< blanks between the title and "No."
        int antesDaPagina; ///< blanks between the time and "Pag.: "
    };
    Cabeca primeira{1, 2, 65}, seguintes{0, 2, 85};
    bool ultimoRodapeEmNegrito = true;
};

/// Condensed, on the current printer.
void imprimeIndice(const IndiceImpresso &indice, const QString &livro, const clsRegistros &termos);
