#pragma once
#include "platform/clsJanela.h"
#include "platform/ctlEditorTexto.h"
#include <QPrintPreviewWidget>

/// Shows the pages of a document for reading. No command opens it.
class frmVisualizar : public clsJanela {
public:
    frmVisualizar();
    void LoadText(const QString &rtf, QWidget *dono); ///< returns when the clerk has closed it
    CONTROLES(ctlEditorTexto, txTexto)                ///< hidden: holds the document
    CONTROLES(QPrintPreviewWidget, paginas)
    CONTROLES(ctlCombo, cmbZoom)
    CONTROLES(QPushButton, cmdFechar)
};
