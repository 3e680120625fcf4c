#pragma once
#include "annotations/averbacao.h"
#include "images/digitalizacao.h"
#include "platform/clsJanela.h"

/// Leads from a record to the images of its page or of its documents.
class frmTipoDigitalizacao : public clsJanela {
public:
    static int abre(const Digitalizado &registro, QWidget *dono); ///< gives the number of its images afterwards
    /// For the scan button of a birth, marriage or death, which shows that number. A stored record counts as the database holds
    /// it, whatever is being typed.
    static void abre(Averbacao::Destino livro, Digitalizado naTela, QPushButton *botao);

    frmTipoDigitalizacao();
    CONTROLES(QRadioButton, optLivro, optDocumentos)
    CONTROLES(QPushButton, cmdDigitalizar, CmdCancelar)

private:
    void digitaliza();
    Digitalizado m_registro;
};
