#pragma once
#include "platform/clsJanela.h"

/// Routines of the office's technical support. No menu opens it, and its button starts only the count.
class frmProcessamentoKAV : public clsJanela {
public:
    frmProcessamentoKAV();
    CONTROLES(ctlTexto, txtArquivo)
    CONTROLES(QPushButton, cmdArquivo, cmdProcessamento, cmdSair)
    CONTROLES(QLabel, lblProcessamento)

    void sbContaAtosXmlSelo();
    void sbCriaAgendaAvisos();          ///< the calendar of reports due in 2012; nothing calls it
    void sbExecutaScriptCorregedoria(); ///< each line of a file on this workstation is a statement; nothing calls it

private:
    void mostraContagem(int contagem);
};
