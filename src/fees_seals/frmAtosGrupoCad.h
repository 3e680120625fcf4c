#pragma once
#include "platform/clsJanela.h"

/// Asks for the name and the kind of a group of acts.
class frmAtosGrupoCad : public clsJanela {
public:
    frmAtosGrupoCad();
    void edita(qint64 grupo, const QString &nome, const QString &tipo); ///< in place of a new one
    QString strNomeGrupoNovo, strTipoGrupoNovo;                         ///< the answer; empty when the clerk cancels

    CONTROLES(ctlTexto, txtNomeGrupo)
    CONTROLES(ctlCombo, cboAtribuicao)
    CONTROLES(QPushButton, cmdOK, cmdCancelar)

private:
    bool ValidaFormulario();

    qint64 ID_GRUPO = 0;
};
