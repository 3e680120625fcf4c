#pragma once
#include "exports/listas.h"
#include "platform/clsJanela.h"
#include <QProgressBar>

/// A window that writes one file for each ticked kind of act, and lists what went into it.
class clsJanelaListas : public clsJanela {
public:
    CONTROLES(QCheckBox, chkNA, chkCA, chkOB, chkEman, chkInter, chkAusen, chkTrNas, chkTrCas, chkTrObt)
    CONTROLES(ctlLista, lstMensagens)
    CONTROLES(QProgressBar, ProgressBar1)
    CONTROLES(QPushButton, cmdGerar, cmdRetornar)

protected:
    using clsJanela::clsJanela;
    void montaJanela(QLayout *periodo);
    bool confirmaGeracao(); ///< and empties the list
    static QString pastaDaRede() { return clsBaseRc::DriveRede().toUpper() + ":\\Vessora\\CRC\\"; }

    struct Pedido {
        QString caminho;
        QDate inicio = {}, fim = {}; ///< without them, the whole book
        QStringList primeirosCampos = {};
        QString fimDaLinha = {};
        QStringList avisos = {}; ///< stand in the list below the file's name
        QString anteriores = {}; ///< a pattern of files that go once the acts have been read
    };
    /// Writes one file, or none without acts. An act without a registration number stops it; the window's list says so.
    void gera(const Listas::Lista &lista, const Pedido &pedido);

    const std::array<QCheckBox *, 9> m_modulos{chkNA,    chkCA,    chkOB,    chkEman, chkInter,
                                               chkAusen, chkTrNas, chkTrCas, chkTrObt}; ///< by Listas::Associacao

private:
    void diz(const QStringList &mensagens);
    QString linhaDoAto(const Listas::Lista &lista, const Pedido &pedido, const Listas::Ato &ato);
};
