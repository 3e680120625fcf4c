#pragma once
#include <QString>

/// A book's acts and their scanned pages.
struct LivroDigitalizado {
    QString imagens, tabela;        ///< the two tables
    const char *id, *termo, *livro; ///< columns of the acts
};
struct LugarDaPagina {
    QString termo, livro;
};

namespace mdFuncoes {
/// Pages know their act by term and book, so they move with it: after its row has changed, in a bracket that names LivroE. While
/// it shares its new place, each act there keeps its pages under its own key: a mistyped term may be put right, or the other act
/// may be the next to move. Files keep their names.
void MudaImagens(const LivroDigitalizado &livro, qint64 id, const LugarDaPagina &antes, const LugarDaPagina &agora);
inline qint64 ChavePropria(qint64 id) { return -id; } ///< no place has a negative one
} // namespace mdFuncoes
