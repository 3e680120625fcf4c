#pragma once
#include <QDate>
#include <QList>

/// An act or a group on a term, as its seals and its orders name it.
struct AtoDoTermo {
    QString termo, livro;
    bool grupo = false;
    qint64 codigo = 0;
    qint64 casamento = 0; ///< the couple's record: an order may be older than their term
};

/// How often one ticket has paid for such an act.
struct AtosPagos {
    qint64 ticket = 0;
    QDate dia;
    int atos = 0;
    qint64 centavos = 0; ///< for all of them
    int buscas = 1;      ///< in a group: how often its search was charged
    qint64 origem = 0;   ///< the charge's first launch, or the order's key

    qint64 tira(int quantos); ///< the money for so many, which are no longer among these
};

// A customer pays at the charge or at the order, and the other window asks here what she has paid. Acts are counted, since two
// customers may want the same one. Of a record without a term nothing is known, but for the orders of a marriage process that
// paid for no charge yet: these wait for the wedding. A failed read ends the action.

QList<AtosPagos> cobradosSemPedido(const AtoDoTermo &ato); ///< charged and paid today, and on no order
QList<AtosPagos> pedidosPorCobrar(const AtoDoTermo &ato);  ///< ordered and paid within 30 days, and not charged since
