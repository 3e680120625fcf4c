#pragma once
#include "core/records/clsEscolha.h"

/// The search for a deceased person among the office's births and marriages.
class frmQualPesquisaObito : public clsEscolha {
public:
    frmQualPesquisaObito();
    CONTROLES(QPushButton, cmdNascimento, cmdHomem, cmdMulher)
};
