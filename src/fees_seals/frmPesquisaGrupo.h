#pragma once
#include "platform/clsJanela.h"

/// Picks one of the groups of acts that are valid today. F2 shows the acts of a group.
class frmPesquisaGrupo : public clsJanela {
public:
    /// Gives the group's code, 0 when the clerk returns without one. intTipoGrupo: 1 civil registry, 2 notary, else all groups.
    static int PesquisaGrupo(int intTipoGrupo, QWidget *formPai, QString *strNome = nullptr);

    frmPesquisaGrupo();
    CONTROLES(ctlLista, lstGrupos)
    CONTROLES(QPushButton, cmdRetorna)

private:
    void AlimentaLista(int intTipoGrupo);
    bool aoTeclar(QKeyEvent *tecla) override;

    int m_escolhido = -1; ///< its place in the list
};
