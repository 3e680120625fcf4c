#pragma once
#include "images/clsJanelaImagem.h"

/// The documents that were presented for a record, as many as there are.
class frmLivroE_Imagens : public clsJanelaImagem {
public:
    static void abre(const Digitalizado &registro, QWidget *dono); ///< refuses one that is not stored

    frmLivroE_Imagens();
    CONTROLES(ctlGrade, gridImagem)

private:
    void montaMenu();
    qint64 escolhido() const; ///< the document's number; 0: none
    void sbListaImagem();
    void mostraEscolhido();
    void sbAdquirirImagem();
    void sbImportarImg();
    void exclui();
    void sbImprimiImagem() { imprime(imgX, "Não existe imagem para imprimir!", 2); }
};
