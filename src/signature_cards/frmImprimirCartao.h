#pragma once
#include "platform/clsJanela.h"
#include <QSpinBox>

/// Prints a card's image on an installed printer.
class frmImprimirCartao : public clsJanela {
public:
    static void abre(const QImage &imagem, QWidget *dono);

    frmImprimirCartao();
    CONTROLES(ctlCombo, coPrinter)
    CONTROLES(QSpinBox, txtCopias, txtPagina)
    CONTROLES(QRadioButton, optTodas, optPagina)
    CONTROLES(QLabel, lblStatus)
    CONTROLES(QPushButton, cmdPrint, cmdFechar)

private:
    bool aoTeclar(QKeyEvent *tecla) override;
    void imprime();
    QImage m_imagem;
};
