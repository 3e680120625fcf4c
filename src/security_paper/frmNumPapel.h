#pragma once
#include "platform/clsJanela.h"

/// The clerk picks a free sheet of a batch. However it closes, the highlighted sheet is its result.
class frmNumPapel : public clsJanela {
public:
    frmNumPapel();
    static QString escolhe(QWidget *dono); ///< "" without a choice; without a free sheet it offers to register a batch
    CONTROLES(ctlCombo, cmbLote)
    CONTROLES(QLabel, lblqtde, lblQtelote)
    CONTROLES(ctlLista, ListBox1)
    CONTROLES(QPushButton, cmdRetorne)

private:
    void aoCarregar() override;
    void aoAtivar() override;
    bool aoTeclar(QKeyEvent *tecla) override;
    void mostraLote();
    void ofereceCadastro(QWidget *dono);
};
