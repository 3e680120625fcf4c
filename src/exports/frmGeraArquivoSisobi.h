#pragma once
#include "exports/sisobi.h"
#include "platform/clsJanela.h"
#include <QProgressBar>

/// Writes the file of deaths for social security, and lists those that it would not take.
class frmGeraArquivoSisobi : public clsJanela {
public:
    frmGeraArquivoSisobi();
    CONTROLES(ctlCombo, cmbCompet)
    CONTROLES(ctlMascara, mskCompetencia)
    CONTROLES(ctlTexto, txtTermoInicial, txtTermoFinal, txtNomeDoArquivo)
    CONTROLES(ctlData, mskDtInicial, mskDtFinal)
    CONTROLES(QPushButton, cmdGerar, cmdLogErros, cmdRetornar, Command2)
    CONTROLES(QGroupBox, fraLogErros)
    CONTROLES(ctlLista, lstLogErros)
    CONTROLES(QLabel, lblRegistrosIncorretos, Label3, Label4)
    CONTROLES(QProgressBar, ProgressBar1)

private:
    void aoCarregar() override;
    void saiDaCompetencia();
    void propoeArquivo();
    void propoeDias(); ///< of the whole month, unless the clerk chooses the deaths by their terms or by days of her own
    void alternaErros();
    void informa(const QString &etapa);
    void LogErro(const Sisobi::Divergencia &divergencia);
    bool gera(); ///< false: no file was written

    QString m_proposto; ///< the file name that follows the month, until the clerk types another
    QDate m_inicioProposto, m_fimProposto;
};
