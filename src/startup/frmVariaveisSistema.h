#pragma once
#include "platform/clsJanela.h"

/// The office's text shortcuts: in the registration windows "#" and a name followed by a blank become the text.
class frmVariaveisSistema : public clsJanela {
public:
    frmVariaveisSistema();
    CONTROLES(ctlGrade, DataGrid1)
    CONTROLES(ctlTexto, txtNome, txtValor)
    CONTROLES(QPushButton, cmdNovo, cmdAltera, cmdConfirmar, cmdExcluir, cmdRetornar)

protected:
    void aoCarregar() override { PosiIni(); }

private:
    enum Modo { Nenhum, Alteracao, Novo };
    void PosiIni(); ///< reads all variables again
    void edita(Modo modo);
    void confirma();
    void exclui();

    Modo m_modo = Nenhum;
};
