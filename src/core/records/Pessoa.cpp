#include "core/records/Pessoa.h"

/// By name, because the searches open the books' windows and so stand above all who ask them.
static QString pesquisaDe(Banco livro)
{
    switch (livro) {
    case Banco::NA: return "frmPesquisa";
    case Banco::CA: return "frmPesquisaCasamento";
    case Banco::OB: return "frmPesquisaObito";
    default: return {};
    }
}

std::optional<Pessoa> pesquisaPessoa(Banco livro, const QString &codigo, QWidget *dono)
{
    // A search of its own: the default one may wait hidden under the record that asks.
    const auto pesquisa = std::dynamic_pointer_cast<clsFontePessoas>(nova(pesquisaDe(livro)));
    garante(bool(pesquisa), "this book has no search");
    return pesquisa ? pesquisa->escolhe(codigo, dono) : std::nullopt;
}
