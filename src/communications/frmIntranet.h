#pragma once
#include "communications/lote.h"

/// Writes the marriages or deaths of a period that concern one office, which all three tabs share.
class frmIntranet : public clsJanela {
public:
    frmIntranet();
    CONTROLES(QTabWidget, SSTab1)
    CONTROLES(QPushButton, localizaCartorio, cmdBuscaCartorio1, cmdBuscaCartorio3)
    CONTROLES(ctlData, txtDtInicial, txtDtFinal, txtDataIncialCivil, txtDataFinalCivil, txtInicialObito, txtFinalObito)
    CONTROLES(QPushButton, dtpInicial, dtpFinal, dtpInicialCivil, dtpFinalCivil, dtpInicialObito, dtpFinalObito)
    CONTROLES(QLabel, lblContador, lblContador1, lblContador3, lblInfo, lblInfo1, lblInfo3)
    CONTROLES(QLabel, Remetente, Remetente1, Remetente3, Destinatario, Destinatario1, Destinatario3)
    CONTROLES(QPushButton, cmdGeraCasamentoReligioso, cmdGeraCasamCivil, cmdGeraObito, cmdRetornar)
    qint64 DestinoIntranet = 0; ///< its code in the address book

protected:
    void aoCarregar() override { aoAtivar(); }
    void aoAtivar() override;

private:
    struct Aba {
        Comunicacao::Lote lote;
        QPushButton *busca;
        ctlData *inicio, *fim;
        QPushButton *calendarioDoInicio, *calendarioDoFim;
        QLabel *contador, *info, *remetente, *destinatario;
        QPushButton *gera;
    };
    QLayout *montaAba(const Aba &aba, const char *titulo);
    void escolheDestinatario(const Aba &aba);
    bool confere(const Aba &aba);
    void geraArquivo(const Aba &aba);
    void avisaQueNaoHa(const Aba &aba);
    void exporta(const Aba &aba, const clsRegistros &registros, const QString &caminho);

    const Aba m_religioso{Comunicacao::Lote::Religioso,
                          localizaCartorio,
                          txtDtInicial,
                          txtDtFinal,
                          dtpInicial,
                          dtpFinal,
                          lblContador,
                          lblInfo,
                          Remetente,
                          Destinatario,
                          cmdGeraCasamentoReligioso};
    const Aba m_civil{Comunicacao::Lote::Civil,
                      cmdBuscaCartorio1,
                      txtDataIncialCivil,
                      txtDataFinalCivil,
                      dtpInicialCivil,
                      dtpFinalCivil,
                      lblContador1,
                      lblInfo1,
                      Remetente1,
                      Destinatario1,
                      cmdGeraCasamCivil};
    const Aba m_obito{Comunicacao::Lote::Obito,
                      cmdBuscaCartorio3,
                      txtInicialObito,
                      txtFinalObito,
                      dtpInicialObito,
                      dtpFinalObito,
                      lblContador3,
                      lblInfo3,
                      Remetente3,
                      Destinatario3,
                      cmdGeraObito};
};
