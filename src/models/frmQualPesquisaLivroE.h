#pragma once
#include "platform/clsJanela.h"

/// Asks whether a person of book E is looked for among the births, the grooms or the brides, and opens that search.
class frmQualPesquisaLivroE : public clsJanela {
public:
    /// The caller's code: "A" absence, "E" emancipation, "I" interdiction, "TO" death, "TON" choice of nationality. With it
    /// begins the search's Tag, which tells whose window the person goes to.
    static void pergunta(const QString &codigo, QWidget *dono);

    frmQualPesquisaLivroE();
    CONTROLES(QPushButton, cmdNascimento, cmdCasamentoHomem, cmdCasamentoMulher)
};
