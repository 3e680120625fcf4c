#pragma once
#include "core/windows/clsCadastro.h"

/// Edits any small table of the deeds' database that has a code, a description and perhaps one more text.
class frmTabela : public clsCadastro {
public:
    frmTabela();
    /// Shows a table, beside the other windows. While a row is being typed, its table stays.
    void GestaoTabela(const QString &titulo, const QString &tabela, const QString &codigo, const QString &descricao,
                      const QString &campoAd = {}, int tamCampoAd = 0, const QString &label = {});

    CONTROLES(ctlGrade, gridTabela)
    CONTROLES(ctlNumero, txtCodigo)
    CONTROLES(ctlTexto, txtDescricao, txtOpcional)
};
