#pragma once
#include "core/records/clsEscolha.h"

/// The search for a father or a mother: "PAI" and "MÃE" of a birth, "AUSPAI", "AUSMAE" ... of book E.
class frmQualPesquisaPais : public clsEscolha {
public:
    explicit frmQualPesquisaPais(const QString &codigo = "PAI");
    CONTROLES(QPushButton, cmdNA, cmdCA)
};
