#pragma once
#include "models/mescla.h"
#include "platform/clsJanela.h"

/// What a registration window wants printed: its record, and in the sources what only it knows (marked seals and annotations).
struct PedidoModelo {
    QString tipo; ///< "NA": a birth
    qint64 id = 0;
    FontesModelo fontes;
};
void imprimeModelos(const PedidoModelo &pedido, QWidget *dono); ///< the clerk picks models, and opens them filled in

class frmIndicaTermos : public clsJanela {
public:
    frmIndicaTermos();
    void prepara(const PedidoModelo &novo);

    CONTROLES(QGroupBox, frNa)
    CONTROLES(ctlTexto, txtTermoNA, txtLivroNa, txtFolhaNA, txtNomeNA, txtRecebiDe)
    CONTROLES(ctlCombo, Drive1)
    CONTROLES(ctlLista, Dir1, File1)
    CONTROLES(QLabel, lblPasta, lblSelecionado)
    CONTROLES(QPushButton, cmdAbrirModelo, cmdFechar)

private:
    void abrePasta(const QString &caminho); ///< ends in "\"
    void entraNaPasta();
    void contaSelecionados();
    void abreDocumento();

    PedidoModelo pedido;
    QString pasta;
    bool achado = false;
};
