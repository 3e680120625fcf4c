#pragma once
#include "platform/clsJanela.h"

/// Asks in which book somebody is to be looked for. Each button opens a search with the code that tells it whom it is for, and
/// the window closes with it. Callers open one with their own code: nova<frmQualPesquisaPais>("AUSMAE")->mostraModal(this).
class clsEscolha : public clsJanela {
protected:
    using clsJanela::clsJanela;
    struct Opcao {
        QPushButton *botao;
        const char *legenda;
        const char *pesquisa; ///< its window; the button is switched off until there is one
        QString codigo;
    };
    QLayout *opcoes(const QList<Opcao> &todas);
};
