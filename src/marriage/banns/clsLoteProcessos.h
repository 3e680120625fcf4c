#pragma once
#include "marriage/banns/clsFaixaProcessos.h"
#include "marriage/banns/habilitacao.h"

/// Takes all fit processes of a range one step further, and lists what it did.
class clsLoteProcessos : public clsFaixaProcessos {
public:
    CONTROLES(QCheckBox, chkForca, chkMostraErros)
    CONTROLES(ctlLista, lstLOG)
    CONTROLES(QLabel, lblRegistros)
    CONTROLES(QPushButton, Command1, Command3)

protected:
    struct Descricao {
        Etapa etapa;
        QString periodo, colunaDaData;   ///< the caption of the option by dates, and what it compares
        QString ordemNoPeriodo;          ///< the column that sorts the processes of a period
        QString quadro, botao, confirma; ///< the list's title, the button's caption and its question
    };
    clsLoteProcessos(const char *nome, const QString &legenda, const Descricao &descricao);

private:
    void processa();

    const Descricao m_descricao;
};
