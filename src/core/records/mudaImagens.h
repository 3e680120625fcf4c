#pragma once
#include <QString>

/// A book's acts and their scanned pages.
struct LivroDigitalizado {
    QString imagens, tabela; ///< the two tables
    const char *termo, *livro;
};
struct LugarDaPagina {
    QString termo, livro;
};

namespace mdFuncoes {
/// Pages know their act by term and book, so they move with it: after its row has changed, in a bracket that names LivroE. They
/// stay while another act holds the old or the new term and book: that one would keep them when a mistyped term is put right. A
/// side that the new place has is not replaced. Files keep their names.
void MudaImagens(const LivroDigitalizado &livro, const LugarDaPagina &antes, const LugarDaPagina &agora);
} // namespace mdFuncoes
