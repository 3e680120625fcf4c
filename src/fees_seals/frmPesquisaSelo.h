#pragma once
#include "fees_seals/selo.h"
#include "platform/clsBaseRc.h"
#include "platform/clsJanela.h"
#include <QTextEdit>

struct AtosNotas;

/// The seals that a label window of the notary has just charged, as one text: their codes, acts and clients.
class frmPesquisaSelo : public clsJanela {
public:
    static void mostraSelos(const AtosNotas &atos, const QList<Selo> &selos, QWidget *dono);
    static QString RetornarCliente(clsBaseRc &base, qint64 codigo); ///< the name of a signature-card client, or ""

    frmPesquisaSelo();
    CONTROLES(QTextEdit, txtSelos)
    CONTROLES(QPushButton, cmdRetorna)
};
