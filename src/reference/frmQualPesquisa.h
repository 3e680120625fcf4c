#pragma once
#include "core/records/clsEscolha.h"

/// The search for a spouse: "HO" groom and "MU" bride of a marriage, "TCHO" and "TCMU" of its transcription in book E.
class frmQualPesquisa : public clsEscolha {
public:
    explicit frmQualPesquisa(const QString &pQuem = "");
    CONTROLES(QPushButton, Command1, Command2)
};
