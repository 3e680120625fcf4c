#pragma once
#include "platform/clsJanela.h"
#include "platform/ctlImagem.h"

/// A card's image in a large window of its own.
class frmExibirCartao : public clsJanela {
public:
    static void VisualizarImagem(qint64 cartao, const QString &cliente, QWidget *formPai);
    static void VisualizarImagem(qint64 cartao, const QString &cliente, const QByteArray &naoGravada, QWidget *formPai);

    frmExibirCartao();
    CONTROLES(QLabel, lblCliente)
    CONTROLES(ctlCombo, cmbZoomTela)
    CONTROLES(ctlImagem, imgTela)
    CONTROLES(QPushButton, cmdImprimirImagem, cmdFechar)

private:
    bool aoTeclar(QKeyEvent *tecla) override;
    void aoAtivar() override { foca(cmbZoomTela); }
};
