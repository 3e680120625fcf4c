#pragma once
#include "platform/clsRegistros.h"
#include <QDate>

/// The auxiliary day book: generations put the cash movements on numbered sheets, each with the balance before and after it.
/// A writer that says false has changed nothing and told the clerk.
namespace livroDiario {
constexpr int movimentosPorFolha = 20;

/// A row of SE_LIVRO_DIARIO.
struct Livro {
    qint64 id = 0;
    int numero = 0, primeiraFolha = 1, ultimaFolha = 1;
    int folha = 1; ///< the current one
    bool aberto = true;
};
QList<Livro> livros(); ///< by number
bool incluiLivro(const Livro &livro);
bool excluiLivro(qint64 id);

/// Moves on to the next sheet, and gives the place in `livros` of the book that has it. Behind a book's last sheet comes the next
/// number: a registered book from its first sheet, else the same row from sheet 1 under the new number.
qsizetype viraFolha(QList<Livro> &livros, qsizetype atual);

bool periodoGerado(QDate de, QDate ate); ///< it holds the first or last day of a generation
/// Places the movements without a sheet: those of the period, and those that came late for an earlier generation's.
bool gera(QDate de, QDate ate, const std::function<void(int feitos, int total)> &progresso = {});
QString geracoesPosteriores(qint64 geracao); ///< why it cannot be undone yet, or ""
bool desfaz(qint64 geracao);

clsRegistros linhasImpressas(qint64 livro); ///< for rptCaixaLivroDiarioAuxiliar; none for a book without movements
} // namespace livroDiario
