#pragma once
#include "fees_seals/lancamentos.h"
#include <QString>

/// The state's collection documents (DAE) for the inspection fees of a period. Amounts are cents, as they were launched.
namespace dae {
struct Lancamento {
    qint64 id = 0;
    QDate dia;
    qint64 codigo = 0; ///< of its act, or of its group
    bool deGrupo = false;
    QString descricao;
    qint64 recolher = 0, farpen = 0, emol = 0;
    QList<AtoLancado> atos;
};
QList<Lancamento> lancamentos(QDate de, QDate ate); ///< by day and number; the fund's deposit sums them, too

/// The launches of one act, or of one group.
struct Linha {
    QString descricao;
    QList<Lancamento> lancamentos; ///< by their number
    qint64 recolher = 0, emol = 0;
    QString texto() const; ///< count, description and the two sums in fixed columns
};

/// What differs from one document to the next.
struct Guia {
    QString historico;
    qint64 valor = 0;
};

/// Every launch that bears a fee, by code. Of an act and a group with one code, the act comes first.
QList<Linha> linhas(QDate de, QDate ate);

QList<Guia> conformePesquisa(const QList<Linha> &linhas); ///< one for all, counted by the court's codes
QList<Guia> porAto(const QList<Linha> &linhas);
QList<Guia> porLancamento(const QList<Linha> &linhas); ///< each with term, book and page

bool gravaImprimeDae(const QList<Linha> &linhas); ///< IMPRIME_DAE then holds their acts and no others
/// The launch is declared no more. It stays with amounts of 0, since it ties its seal to the ticket's money.
bool retira(qint64 lancamento);
} // namespace dae
