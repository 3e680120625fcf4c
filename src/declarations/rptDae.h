#pragma once
#include "platform/clsRelatorio.h"

/// What stands in the boxes of the state's collection form.
struct CamposDae {
    static CamposDae doCartorio(); ///< the office's own boxes, filled
    QString nome, endereco, municipio, uf, telefone, historico, vencimento, periodo;
    QString tipo = "3"; ///< the office is known by its CNPJ
    QString cnpj, codMunicipio;
    QString codReceita = "161-0";
    QString receita, multa, juros, total;
};

/// The state's collection form: a page for each document, with one or two copies of it.
class rptDae : public clsRelatorio {
public:
    enum class Vias { Uma, Duas };
    rptDae(const QList<CamposDae> &guias, Vias vias);

private:
    void desenhaVia(int topo, const QString &legendaDoTipo, const QList<CamposDae> &guias);
};
