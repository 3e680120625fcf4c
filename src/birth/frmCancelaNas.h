#pragma once
#include "platform/clsJanela.h"

/// Takes a stored birth out of force, with its seals, or deletes it. Only groups with that right reach it.
class frmCancelaNas : public clsJanela {
public:
    frmCancelaNas();
    CONTROLES(ctlTexto, txtCdRegistro, txtNuLivro, txtNuFolha)
    CONTROLES(ctlGrade, GridRegistros)
    CONTROLES(QPushButton, cmdLocalizar, cmdExcluir, cmdOmitir, cmdCancela, cmdRetornar)

private:
    void localiza();
    void libera(bool sim); ///< the buttons that need a term
    bool confirmaSelos();
    /// "cancelado", "cancelou"; without the latter the seals stay. Situation 0: the birth is deleted.
    void baixa(const QString &feito, const char *fez, int situacao);
    QVariantList lugar() const; ///< as the seals carry it
};
