#pragma once
#include "core/windows/clsFaixa.h"
#include <QProgressBar>

/// A window that selects processes by a range of their numbers or by a period.
class clsFaixaProcessos : public clsJanela {
public:
    CONTROLES(QRadioButton, optProcesso, optPeriodo)
    CONTROLES(ctlTexto, txtProcessoInicial, txtProcessoFinal)
    CONTROLES(ctlData, mskData1, mskData2)
    CONTROLES(QProgressBar, ProgressBar1)
    CONTROLES(QPushButton, Command2)

    static const clsFaixa::Recusas recusas;

protected:
    struct Opcoes {
        QString processo, periodo; ///< their captions
        QString colunaDaData;
        clsFaixa::Outras outras = clsFaixa::Outras::Desligam;
    };
    clsFaixaProcessos(const char *nome, const QString &legenda, const Opcoes &opcoes);
    void aoCarregar() override { foca(txtProcessoInicial); }
    /// Runs `faz` for each of so many rows, while the bar shows how far it is.
    void percorre(int linhas, const std::function<void(int linha)> &faz);
    static void emColunas(QWidget *controle); ///< its letters all have one width

    /// Over CASAMENTO, after faixa.confere().
    Condicao condicao() const;

    clsFaixa faixa;
};
