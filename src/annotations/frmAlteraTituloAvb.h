#pragma once
#include "platform/clsJanela.h"

/// Corrects an annotation's title, date and place in the archive. Who opened it stores them.
class frmAlteraTituloAvb : public clsJanela {
public:
    struct Titulo {
        QString nome;
        QDate data;
        QString caixa, posicao;
    };
    static std::optional<Titulo> corrige(const Titulo &titulo); ///< nothing when the clerk gives up

    frmAlteraTituloAvb();
    CONTROLES(ctlTexto, txtTitulo, txtCaixa, txtPosicao)
    CONTROLES(ctlData, mskData)
    CONTROLES(QPushButton, cmdConfirma, cmdRetorna)

private:
    bool m_confirmou = false;
};
