#pragma once
#include "core/records/clsEscolha.h"

/// The search for who declares a death: among the office's marriages, or among those who often do.
class frmQualPesquisaObDeclarante : public clsEscolha {
public:
    frmQualPesquisaObDeclarante();
    CONTROLES(QPushButton, cmdHomem, cmdMulher, cmdDeclarantes)

    bool pediuCadastro() const { return m_cadastro; } ///< it closed without a person: the caller opens that register

private:
    bool m_cadastro = false;
};
