#pragma once
#include "platform/clsRegistros.h"

inline qint64 emCentavos(const QVariant &reais) { return qRound64(reais.toDouble() * 100); } ///< of a stored amount; Null is 0

/// A seal's share of an act that takes several seals. The shares are equal, and the last one takes the odd cents.
struct ParteDoAto {
    int numero = 1, partes = 1;
    qint64 de(qint64 centavos) const;
};
ParteDoAto parteDoSelo(const clsRegistros::Linha &selo); ///< of a row of SE_SELOS; the whole act where the row names no share

/// What is paid, in cents. One rule for value label, launch, cash, stamp and label.
struct Emolumentos {
    qint64 fiscalizacao = 0;                              ///< state fund: VR_RECOLHER
    qint64 farpen = 0;                                    ///< VR_RECOMPE; 0 while the office does not retain it
    qint64 emol = 0;                                      ///< VR_EMOLUMENTOS
    qint64 total = 0;                                     ///< what the client pays, service tax included
    qint64 fadespes = 0, funemp = 0, funcad = 0, iss = 0; ///< further parts of the total, which no launch holds
    qint64 encargos() const { return total - emol; }
    bool algum() const { return fiscalizacao > 0 || farpen > 0 || emol > 0; } ///< worth a launch
    QString texto() const; ///< "Emol.: R$16,57   Encargos: R$4,15   Total: R$20,72"
    Emolumentos &operator+=(const Emolumentos &outro);
    Emolumentos operator*(int vezes) const;
    Emolumentos parte(const ParteDoAto &parte) const;
};

qint64 issDoAto(qint64 emolumento);                                           ///< service tax, both in cents
Emolumentos emolumentos(const clsRegistros::Linha &ato, int ocorrencias = 1); ///< of a row of SE_ATOS
// `tabela` comes from anoDosPrecos().
Emolumentos emolumentosAto(qint64 ato, int ocorrencias = 1, const QString &tabela = {});
Emolumentos emolumentosGrupo(qint64 grupo, int ocorrencias = 1,
                             const QString &tabela = {}); ///< the occurrences count for its search only
/// Of a row of SE_SELOS: its group, or its share of its act.
Emolumentos emolumentosDoSelo(const clsRegistros::Linha &selo, const QString &tabela = {});
/// What was launched for it. Without a launch, or when that was taken out of the DAE: the price of the year of its use.
Emolumentos pagoPeloSelo(const clsRegistros::Linha &selo);

/// The ending of the tables with the prices of a year: "_2016" for SE_ATOS_2016 and SE_ATOS_GRUPO_2016, "" for those in force.
QString anoDosPrecos(int ano);
/// The table of groups for such an ending. A converted office may have kept a year's prices without its groups.
QString tabelaDosGrupos(const QString &ano);

/// An act of the fee table with its price.
struct AtoComPreco {
    qint64 ato = 0;
    QString descricao, corregedoria;
    int tipoSelo = 0, qtdeSelo = 0;
    Emolumentos valor;
};
/// Both are empty for an unknown code. `tabela` comes from anoDosPrecos().
QList<AtoComPreco> atoDaTabela(qint64 ato, const QString &tabela = {});
QList<AtoComPreco> atosDoGrupo(qint64 grupo, int ocorrencias = 1,
                               const QString &tabela = {}); ///< a member as often as it is listed
