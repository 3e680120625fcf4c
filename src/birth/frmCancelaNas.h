#pragma once
#include "core/registro.h"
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
    void comMarca(void (frmCancelaNas::*acao)()); ///< not while a workstation has the birth open, and none opens it meanwhile
    void Cancela();
    void Exclui();
    void Omite();
    void cancelaSelos(const char *fez); ///< "cancelou": what the clerk did to their birth
    bool mudaSituacao(SituacaoRegistro situacao, const QString &movimento);
    /// Runs `grava` in one bracket, with the audit row's text. "cancelado": what the birth is afterwards.
    void baixa(const QString &feito, const std::function<bool(const QString &movimento)> &grava);
    qint64 id() const;          ///< of the grid's birth
    QVariantList lugar() const; ///< as the seals carry it
};
