#pragma once
#include "core/records/clsJanelaRegistro.h"

/// The window of one person's term, a birth or a death: its place in the book, its registration number, and the boxes for its
/// seals and annotations.
class clsJanelaTermo : public clsJanelaRegistro {
public:
    CONTROLES(QGroupBox, fraDadosRegistro)
    CONTROLES(ctlTexto, txtID, txtCdRegistro, txtNuLivro, txtNuFolha, txtNumeroMatricula, txtDigito1, txtDigito2, txtNoPessoa,
              txtNuSelo)
    CONTROLES(QLabel, lblRegistroCancelado)
    CONTROLES(ctlLista, lstSelo, lstTipoAvb)
    CONTROLES(ctlTextoLongo, txtTextoAvb)
    CONTROLES(QPushButton, cmdRegistraAto, cmdCriaNovaAVB)

    qint64 id() const; ///< 0: not stored yet

protected:
    clsJanelaTermo(const char *nome, const QString &legenda);
    void aoAtivar() override;
    virtual void ajustaBotoes() = 0;           ///< to the mode, the group's rights and the record's state
    virtual QString letrasDoLivro() const = 0; ///< which a typed book gets: "A", "C AUX"; "": it stays as it is

    void confereCpf(ctlMascara *cpf); ///< an empty one, zeros, and a stored one that she left alone pass
    bool cancelado() const { return visivel(lblRegistroCancelado); }
    void mostraImagens(QPushButton *digitalizar, const char *tabela) const; ///< the button tells how many there are
};
