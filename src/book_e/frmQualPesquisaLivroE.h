#pragma once
#include "core/records/clsEscolha.h"

/// The search for a person of book E: "A" absence, "E" emancipation, "I" interdiction, "TO" death, "TON" choice of nationality.
class frmQualPesquisaLivroE : public clsEscolha {
public:
    explicit frmQualPesquisaLivroE(const QString &codigo = "A");
    CONTROLES(QPushButton, cmdNascimento, cmdCasamentoHomem, cmdCasamentoMulher)
};
