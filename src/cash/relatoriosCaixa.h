#pragma once
#include "cash/movimentos.h"

// The printed lines of the cash reports. Each list is empty when the period has nothing to show.

enum class OrdemDoFluxo { PrimeirosAntes, UltimosAntes }; ///< of the inflows
/// A line for each movement; a ticket's fees stand on its first one. The last line is the cash desk's balance.
QStringList fluxoDeCaixa(QDate de, QDate ate, OrdemDoFluxo ordem = OrdemDoFluxo::PrimeirosAntes);
QStringList movimentosComTicket(QDate de, QDate ate);                     ///< never empty: it ends with its total
void mostraResumoDoCaixa(const QStringList &linhas, QDate de, QDate ate); ///< without lines the clerk is told so
void mostraMovimentos(const FiltroCaixa &filtro);

QStringList atosAgrupados(QDate de, QDate ate); ///< the launched groups with their members

/// What was launched under one of the court's codes, in cents.
struct SomaDoCodigo {
    qint64 quantidade = 0, fiscalizacao = 0, emol = 0, farpen = 0;
    qint64 total() const { return fiscalizacao + emol + farpen; }
};
QMap<QString, SomaDoCodigo> somasPorCodigo(QDate de, QDate ate); ///< acts without a code are left out
