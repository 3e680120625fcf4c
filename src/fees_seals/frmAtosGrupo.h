#pragma once
#include "platform/clsBaseRc.h"
#include "platform/clsJanela.h"
#include <QTreeWidget>

/// The groups of acts that are charged together, each with its acts and their sums.
class frmAtosGrupo : public clsJanela {
public:
    frmAtosGrupo();
    CONTROLES(QLabel, lblPainel)
    CONTROLES(QTreeWidget, trvGrupos)
    CONTROLES(QPushButton, cmdExcluir, cmdNovoGrupo, cmdNovoAto, cmdImprimir, cmdEditaGrupoAto, cmdRetornar)

private:
    void aoCarregar() override { MontaArvore(); }

    clsRegistros leGrupos();             ///< a row for each act of a group
    void MontaArvore(qint64 aberto = 0); ///< with this group open
    qint64 grupoAtual() const;           ///< 0: none
    void NovoGrupo();
    void InsereAto();
    void EditaGrupo();
    void Exclui();
    void Imprime();
    void conclui(bool achou, qint64 grupo); ///< after a change; another workstation may have deleted the group

    clsBaseRc base{Banco::FI};
};
