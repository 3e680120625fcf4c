#pragma once
#include "platform/clsJanela.h"

/// The digital-seal stamp of a document that the system does not print: the clerk copies it or saves it as a picture.
class frmEstampaSelos : public clsJanela {
public:
    static void mostraEstampa(const QString &seloDigital, const QString &emolumentos, QWidget *dono = nullptr);

    frmEstampaSelos();
    CONTROLES(QFrame, fmeEstampa)
    CONTROLES(QLabel, lblTituloEstampa1, lblTituloEstampa2, lblSeloDigitalEstampa, lblEmolEstampa, lblRodapeEstampa)
    CONTROLES(QPushButton, cmdCopiar, cmdSalvar, cmdRetornar)

private:
    void salva();
};
