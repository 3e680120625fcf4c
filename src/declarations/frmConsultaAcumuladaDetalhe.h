#pragma once
#include "declarations/dae.h"
#include "platform/clsJanela.h"

/// The seals of one line of the collection document; the clerk may take a launch out of it.
class frmConsultaAcumuladaDetalhe : public clsJanela {
public:
    explicit frmConsultaAcumuladaDetalhe(const dae::Linha &escolhida = {});
    CONTROLES(QLabel, lblTitulo)
    CONTROLES(ctlLista, lstDetalhe)
    CONTROLES(QPushButton, cmdExcluir, cmdRetornar)

private:
    void aoCarregar() override;
    void exclui();

    QList<dae::Lancamento> lancamentos;
};
