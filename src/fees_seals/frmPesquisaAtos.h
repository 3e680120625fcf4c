#pragma once
#include "fees_seals/atos.h"
#include "platform/clsBaseRc.h"
#include "platform/clsJanela.h"

/// Picks one of the acts that are valid today.
class frmPesquisaAtos : public clsJanela {
public:
    /// Gives the act's code, 0 when the clerk cancels.
    static int PesquisaAto(Servico servico, QWidget *formPai, QString *strDescricao = nullptr);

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
    Servico servico = Servico::Todos;
    int F_AtoSelecionado = 0;
    QString F_strDescAto;
};
