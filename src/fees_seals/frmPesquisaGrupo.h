#pragma once
#include "fees_seals/atos.h"
#include "platform/clsJanela.h"

/// Picks one of the groups of acts that are valid today. F2 shows the acts of a group.
class frmPesquisaGrupo : public clsJanela {
public:
    /// Gives the group's code, 0 when the clerk returns without one.
    static int PesquisaGrupo(Servico servico, QWidget *formPai, QString *strNome = nullptr);

    frmPesquisaGrupo();
    CONTROLES(ctlLista, lstGrupos)
    CONTROLES(QPushButton, cmdRetorna)

private:
    void AlimentaLista(Servico servico);
    bool aoTeclar(QKeyEvent *tecla) override;

    int m_escolhido = -1; ///< its place in the list
};
