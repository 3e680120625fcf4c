#pragma once
#include "declarations/dap.h"
#include "platform/clsRelatorio.h"

/// The form of the monthly declaration.
class rptDap : public clsRelatorio {
public:
    rptDap(QDate mes, bool substitui, const dap::Estoque &estoque);

private:
    // Each block gives the height at which the next one begins.
    int identificacao(QDate mes, bool substitui);
    void arrecadacao(int topo, const QList<dap::Deposito> &depositos);
    int selos(int topo, const dap::Estoque &estoque);
    void atos(int topo, const std::array<dap::Periodo, 4> &periodos);
    void encerramento(const std::array<dap::Periodo, 4> &periodos);
};
