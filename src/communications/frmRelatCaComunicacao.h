#pragma once
#include "core/records/destinos.h"
#include <QProgressBar>

/// The report of the numbered communications that went to other offices, of marriages or of deaths.
class frmRelatCaComunicacao : public clsJanela {
public:
    explicit frmRelatCaComunicacao(Comunicacao::Ato ato = Comunicacao::Ato::Casamento);
    CONTROLES(QRadioButton, optProcesso, optTermo, optData)
    CONTROLES_INDICE(ctlTexto, 3, txtProcesso)
    CONTROLES_INDICE(ctlTexto, 3, txtTermo)
    CONTROLES_INDICE(ctlData, 3, mskDtRegistro)
    CONTROLES(QProgressBar, ProgressBar1)
    CONTROLES(QPushButton, cmdConfirmar, cmdRetornar)

private:
    void aoCarregar() override { foca(opcoes().first().de); }
    QList<clsFaixa::Opcao> opcoes() const;
    clsRegistros MontaRecordsetRelatorio(const clsRegistros &atos);
    void confirma();

    const Comunicacao::Ato m_ato;
    clsFaixa m_faixa{this, opcoes(), Comunicacao::faixaRecusada};
};
