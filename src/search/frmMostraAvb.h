#pragma once
#include "platform/clsJanela.h"

/// The whole text of an annotation.
class frmMostraAvb : public clsJanela {
public:
    static void mostra(const QString &titulo, const QString &texto, QWidget *dono);

    frmMostraAvb();
    CONTROLES(ctlTextoLongo, txtTexto)
    CONTROLES(QPushButton, cmdRetornar)
};
