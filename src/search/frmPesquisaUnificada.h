#pragma once
#include "platform/clsJanela.h"
#include <QProgressBar>

/// Looks a name up in the books of births, deaths and marriages at once. What it finds stands in this workstation's own database.
class frmPesquisaUnificada : public clsJanela {
public:
    frmPesquisaUnificada();
    CONTROLES(QCheckBox, chkPesquisaNA, chkPesquisaOB, chkPesquisaCA, chkqqposicao)
    CONTROLES(QRadioButton, optCompleta, optSimplificada)
    CONTROLES(ctlTexto, txtNomePesquisa)
    CONTROLES(QPushButton, btnPesquisar, btnRetornar)
    CONTROLES(ctlGrade, Browse)
    CONTROLES(QLabel, lblMensagem, lblIncompleto)
    CONTROLES(QProgressBar, ProgressBar1)
    CONTROLES(ctlTextoLongo, txtInformacoes, txtAverbacoes)

private:
    void pesquisa();
    void mostraDetalhes();
    void abre();
};
