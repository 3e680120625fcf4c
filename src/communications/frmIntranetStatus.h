#pragma once
#include "core/records/destinos.h"
#include "platform/clsJanela.h"
#include <QProgressBar>

/// Every send and receive runs here, once a showing, and closes the window. Tag: "RECEBE", "ENVIA_CA" or "ENVIA_OB".
class frmIntranetStatus : public clsJanela {
public:
    static void envia(Comunicacao::Ato ato, QWidget *dono);
    static void recebe(QWidget *dono);

    frmIntranetStatus();
    CONTROLES(QLabel, lblStatusMsg, lblAguarde, lblTransmitArq, lblStatusGeral)
    CONTROLES(QProgressBar, ProgressBar1, ProgressBar2)

protected:
    void showEvent(QShowEvent *evento) override;
    void aoDescarregar(bool &cancela) override { cancela = m_transferindo; }

private:
    static void abre(const QString &tag, QWidget *dono);
    void transfere();

    CONTROLES(QTimer, tmrComeca)
    bool m_transferindo = false;
};
