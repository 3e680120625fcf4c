#pragma once
#include "annotations/ListaAverbacoes.h"
#include "platform/clsBaseRc.h"
#include "platform/clsJanela.h"

/// Answers an order of the national centre for a second copy of one record.
class frmGeraXMLSegundaVIaCRCNacional : public clsJanela {
public:
    static void abre(Banco livro, qint64 id, QWidget *dono); ///< a birth, marriage or death, by its key

    explicit frmGeraXMLSegundaVIaCRCNacional(Banco livro = Banco::NA, qint64 id = 0);
    CONTROLES(ctlTexto, txtCodPedido)
    CONTROLES(ctlLista, lstTipoAvb)
    CONTROLES(ctlTextoLongo, txtTextoAvb)
    CONTROLES(QLabel, lblArquivoGerado)
    CONTROLES(QPushButton, cmdConfirmar, cmdRetorna)

private:
    bool aoTeclar(QKeyEvent *tecla) override;
    void confirma();
    const Banco m_livro;
    const qint64 m_id;
    ListaAverbacoes averbacoes{this, ListaAverbacoes::Destino(m_livro), lstTipoAvb, txtTextoAvb};
};
