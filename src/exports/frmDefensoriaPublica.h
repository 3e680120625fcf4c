#pragma once
#include "exports/clsJanelaMensal.h"

/// Reports a month's births without a father's name to the public defender, who pursues their paternity.
class frmDefensoriaPublica : public clsJanelaMensal {
public:
    frmDefensoriaPublica();
    CONTROLES(ctlLista, lstLog) ///< stays empty: a run tells its result in a message

private:
    void mostraEnderecos() override;
    clsRegistros seleciona() const;
    void mostraLista();
    void geraArquivo();
    QString linhaDoNascimento(const clsRegistros::Linha &nascimento) const;
};
