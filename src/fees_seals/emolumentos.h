#pragma once
#include "platform/clsRegistros.h"

/// What is paid, in cents. One rule for value label, launch, cash, stamp and label.
struct Emolumentos {
    qint64 fiscalizacao = 0; ///< state fund: VR_RECOLHER
    qint64 farpen = 0;       ///< VR_RECOMPE; 0 while the office does not retain it
    qint64 emol = 0;         ///< VR_EMOLUMENTOS
    qint64 total = 0;        ///< what the client pays, service tax included
    qint64 encargos() const { return total - emol; }
    bool algum() const { return fiscalizacao > 0 || farpen > 0 || emol > 0; } ///< worth a launch
    QString texto() const; ///< "Emol.: R$16,57   Encargos: R$4,15   Total: R$20,72"
    Emolumentos &operator+=(const Emolumentos &outro);
    Emolumentos operator*(int vezes) const;
};

qint64 issDoAto(qint64 emolumento);                                           ///< service tax, both in cents
Emolumentos emolumentos(const clsRegistros::Linha &ato, int ocorrencias = 1); ///< of a row of SE_ATOS
Emolumentos emolumentosAto(qint64 ato, int ocorrencias = 1);
Emolumentos emolumentosGrupo(qint64 grupo, int ocorrencias = 1); ///< the occurrences count for act 6 only
