#pragma once
#include "platform/clsJanela.h"

/// Shows the offices that take part in the drop box. Their list is kept outside this program.
class frmIntranetCartorios : public clsJanela {
public:
    frmIntranetCartorios();
    CONTROLES(ctlTexto, txtPesquisa)
    CONTROLES(QRadioButton, optDistrito, optMunicipio)
    CONTROLES(QPushButton, cmdLocalizar, cmdRetornar)
    CONTROLES(ctlGrade, BrowseCart)
    CONTROLES(ctlLista, lstDetalhesCart_Intranet)

protected:
    void aoCarregar() override { AlimentaGrid(); }

private:
    void AlimentaGrid(const QString &filtro = {}, const QVariantList &valores = {});
    void localiza();
    void mostraDetalhes();
};
