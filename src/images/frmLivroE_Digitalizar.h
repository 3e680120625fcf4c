#pragma once
#include "images/clsJanelaImagem.h"

/// The front and the back of the page on which an act stands. From the menu the clerk types the place and picks the kind.
class frmLivroE_Digitalizar : public clsJanelaImagem {
public:
    static void abre(const Digitalizado &registro, QWidget *dono); ///< refuses one that is not stored

    frmLivroE_Digitalizar();
    CONTROLES(QLabel, lblmodulo)
    CONTROLES(ctlCombo, cmbModulo)
    CONTROLES(QTabWidget, SSTabImagem)
    CONTROLES(ctlImagem, imgX2)

private:
    void aoAtivar() override;
    Digitalizado registro() const override;
    Digitalizado::Lado lado() const { return Digitalizado::Lado(SSTabImagem->currentIndex()); }
    bool naFrente() const { return lado() == Digitalizado::Lado::Frente; }
    ctlImagem *visor() const { return naFrente() ? imgX : imgX2; }
    QString caminho() const; ///< of the side in front; "": it has no image, or too little is typed
    bool temModulo(const char *aviso);
    void mostraLado();
    void focaPrimeiro() override; ///< never where Enter would replace a stored page
    void exclui();

    bool m_ativada = false;
};
