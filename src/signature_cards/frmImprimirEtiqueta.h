#pragma once
#include "signature_cards/clsJanelaEtiqueta.h"
#include "signature_cards/firmas.h"
#include <QGroupBox>

/// Recognises signatures: gathers the holders, charges a seal for each of them on each copy, and prints the labels.
class frmImprimirEtiqueta : public clsJanelaEtiqueta {
public:
    frmImprimirEtiqueta();
    void AdicionarCliente(qint64 codigo);

    CONTROLES(QGroupBox, fmeAutenticaSemelhanca, fmeOpcoes)
    CONTROLES(QRadioButton, optAutentica, optSemelhanca, optSinalPublico)
    CONTROLES(ctlGrade, gridCliente)
    CONTROLES(QPushButton, cmdAdicionar, cmdVizualizar, cmdRemover, cmdLimpar, cmdImprimir, cmdFecharImpEtq)

private:
    bool aoTeclar(QKeyEvent *tecla) override;
    void mostraLista(const QList<Firmas::Signatario> &lista);
    Firmas::Signatario atual() const { return m_lista.value(gridCliente->linha()); }
    QList<Firmas::Signatario> pessoas() const; ///< who signs: the list without its company
    void adiciona();
    void remove();
    void visualiza();
    void ativa();
    void imprime();

    QList<Firmas::Signatario> m_lista;
};
