#pragma once
#include "platform/clsBaseRc.h"
#include "platform/clsJanela.h"

/// Picks a nationality while the clerk types.
class frmConsultaNac : public clsJanela {
public:
    /// False when she cancels: code and description are empty then. The description is the masculine one, for women too.
    static bool SelecionaNac(QWidget *dono, QString &codigo, QString &descricao);

    frmConsultaNac();
    CONTROLES(ctlTexto, txtPesq)
    CONTROLES(ctlGrade, GridPesquisa)
    CONTROLES(QPushButton, cmdSelecionar, CmdCancelar)
    CONTROLES(QTimer, tmr) ///< the search waits until she stops typing

private:
    void aoCarregar() override;
    void aoAtivar() override { foca(txtPesq); }
    bool aoTeclar(QKeyEvent *tecla) override;
    void pesquisa();
    void vaiParaGrade();
    void escolhe();

    clsBaseRc base{Banco::Lavratura};
    QString m_codigo, m_descricao;
};
