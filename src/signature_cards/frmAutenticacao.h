#pragma once
#include "signature_cards/clsJanelaEtiqueta.h"
#include <QProgressBar>

/// Charges authenticated copies and prints a label for each. Without a charge the labels leave room for paper seals.
class frmAutenticacao : public clsJanelaEtiqueta {
public:
    frmAutenticacao();
    CONTROLES(QRadioButton, optAutenticacao, optAutenticacaoNoVerso, optAutenticacaoInternet)
    CONTROLES(ctlNumero, ctlEtiquetasPausar, ctlSegundosAguardar)
    CONTROLES(QPushButton, cmdImpEtqAutenticacao, cmdFechar)
    CONTROLES(QProgressBar, pgbEtiquetas)

private:
    void aoCarregar() override;
    void aoAtivar() override;
    void ativa();
    void imprime();
    int ImprimeEtiquetas(const Firmas::Matriz &modelo, int primeira); ///< from that seal on; how many went out
    void semCobranca();
};
