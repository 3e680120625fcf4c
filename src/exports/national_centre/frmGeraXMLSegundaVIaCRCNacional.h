#pragma once
#include "platform/clsBaseRc.h"
#include "platform/clsJanela.h"

/// Answers an order of the national centre for a second copy of one record.
class frmGeraXMLSegundaVIaCRCNacional : public clsJanela {
public:
    static void abre(Banco livro, qint64 id, QWidget *dono); ///< a birth, marriage or death, by its key

    frmGeraXMLSegundaVIaCRCNacional();
    CONTROLES(ctlTexto, txtCodPedido)
    CONTROLES(QLabel, lblArquivoGerado)
    CONTROLES(QPushButton, cmdConfirmar, cmdRetorna)

private:
    bool aoTeclar(QKeyEvent *tecla) override;
    void confirma();
    Banco m_livro = Banco::NA;
    qint64 m_id = 0;
};
