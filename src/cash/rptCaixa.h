#pragma once
#include "core/printing/clsListagem.h"

// The layouts of orders and cash.

/// The preview's text twice, side by side: one for the client, one for the office.
class rptRecibo2 : public clsRelatorio {
public:
    explicit rptRecibo2(const QString &recibo);
};

/// Rows of SE_PEDIDOS.
class rptPedidos : public clsListagem {
public:
    rptPedidos();
};

/// The cash flow: ready lines in the column LINHA.
class rptCaixaResumo : public clsListagem {
public:
    rptCaixaResumo();
};

/// Movements with their totals.
class rptCaixa : public clsListagem {
public:
    rptCaixa();
};

/// What was launched, by the court's codes.
class rptCodAgrupado : public clsListagem {
public:
    rptCodAgrupado();
};

/// The day book, a page for each sheet: lines in LINHA, the sheet in SEG, the book in SEG1.
class rptCaixaLivroDiarioAuxiliar : public clsRelatorio {
public:
    rptCaixaLivroDiarioAuxiliar();
};
