#pragma once
#include "book_e/clsJanelaAtoJudicial.h"
#include "book_e/curador.h"

/// What interdiction and absence share: the five pages below the person, with the notified office and the curator.
class clsJanelaCuratela : public clsJanelaAtoJudicial {
public:
    CONTROLES(ctlCombo, cmbTipodocumento)
    CONTROLES(ctlTexto, txtCaixaPostal2, txtNomeCurador)
    CONTROLES(ctlTextoLongo, txtqualificaCurador)
    CONTROLES(QPushButton, cmdIncluir)

protected:
    using clsJanelaAtoJudicial::clsJanelaAtoJudicial;

    void ligaCuratela(Curatela curatela, ctlTexto *nacionalidade);
    QTabWidget *paginas(QLayout *mandado);
    CamposLivroE camposDaCuratela(ctlTexto *nacionalidade) const;
    RegrasLivroE regrasDaCuratela(const QString &semNome, const QString &semSexo, const QList<Salto> &saltos) const;
    static void descartaCurador(); ///< the dialog's next opening starts fresh
    void IncluirRegistro() override;

private:
    const BlocoCartorio comunicado = notas(txtCaixaPostal2);
};
