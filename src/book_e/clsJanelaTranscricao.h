#pragma once
#include "book_e/blocos.h"

/// What the five transcriptions add to the frame of book E: the full text, and their rule for the registration date.
class clsJanelaTranscricao : public clsJanelaLivroE {
public:
    CONTROLES(QPushButton, cmdIntegra)

protected:
    explicit clsJanelaTranscricao(TipoLivroE tipo);

    /// In place of descreve(). It adds the texts that all five share, and puts the checks of the registration date first.
    void descreveTranscricao(DescricaoLivroE descricao, const CamposLivroE &campos, RegrasLivroE regras);
    void aoMudarEstado() override;
    bool eventFilter(QObject *controle, QEvent *evento) override;

private:
    void ligaLugarProposto(const LugarProposto &lugar);
};

Conferencia naoEData(ctlData *caixa); ///< dataInvalida() in the words that most transcriptions use
Conferencia horaInvalida(ctlMascara *caixa, const QString &mensagem); ///< an empty one passes
QString horaGravada(const ctlMascara *caixa);                         ///< "" while it is empty
