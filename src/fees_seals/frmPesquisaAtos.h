#pragma once
#include "platform/clsBaseRc.h"
#include "platform/clsJanela.h"

/// Picks one of the acts that are valid today.
class frmPesquisaAtos : public clsJanela {
public:
    /// Gives the act's code, 0 when the clerk cancels. intTipoAto: 1 civil registry, 2 notary, else all acts.
    static int PesquisaAto(int intTipoAto, QWidget *formPai, QString *strDescricao = nullptr);

    frmPesquisaAtos();
    CONTROLES(ctlGrade, GridPesquisa)
    CONTROLES(ctlTexto, txtCodigo, txtCorregedoria, txtDescricao, txtQuantidade)
    CONTROLES(ctlCombo, cmbTipoLote)
    CONTROLES(QRadioButton, optDescricao, optCodigo)
    CONTROLES(QPushButton, cmdSelecionar, cmdCancelar)

private:
    void AlimentaGrid();
    void mostraAto();
    void seleciona();

    clsBaseRc base{Banco::FI};
    int F_intTipoAto = 0, F_AtoSelecionado = 0;
    QString F_strDescAto;
};
