#pragma once
#include "book_e/clsJanelaCuratela.h"

/// A court's interdiction of a person, full or partial.
class frmLivroE_Interdicao : public clsJanelaCuratela {
public:
    frmLivroE_Interdicao();

    CONTROLES(QGroupBox, FraDadosInter, FraDadosRequerente)
    CONTROLES(ctlTexto, txtNacInterdicao, txtRequerente, txtLocalInterdicao, txtCausaInterdicao, txtPortadorCausa1,
              txtPortadorCausa2, txtPortadorCausa3, txtVara, txtComarca, txtUFMandado)

private:
    void montaTela();
    CamposLivroE campos() const;
    void pesquisa() override;
    bool eventFilter(QObject *controle, QEvent *evento) override;
};
