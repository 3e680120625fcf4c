#pragma once
#include "platform/clsJanela.h"
#include <QScrollArea>

class ctlEditorTexto;

/// The pages of a full text as they will be printed, one or two at a time.
class frmLivroE_TranscricaoIntegra_VisImp : public clsJanela {
public:
    static void ShowPreview(const ctlEditorTexto *texto, const Faz &imprime, QWidget *dono);

    frmLivroE_TranscricaoIntegra_VisImp();
    CONTROLES(QScrollArea, picMain)
    CONTROLES(QLabel, picPage1, picPage2, lblPage)
    CONTROLES(QPushButton, btnZoomOut, btnZoomIn, btnPages, btnPrevious, btnNext, btnPrint, btnClose)

private:
    enum Zoom { Ajustado, TresQuartos, Real };

    void mostraPagina(int pagina, int zoom);
    QSize tamanhoDaPagina(int ladoALado) const; ///< when so many are shown side by side
    void desenha(QLabel *figura, int pagina, QSize tamanho) const;
    void clique(const QLabel *figura, const QMouseEvent *evento);
    bool eventFilter(QObject *controle, QEvent *evento) override;

    const ctlEditorTexto *m_texto = nullptr;
    int m_pagina = 1, m_zoom = Ajustado;
    bool m_duas = false;
};
