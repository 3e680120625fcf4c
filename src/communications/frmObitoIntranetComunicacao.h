#pragma once
#include "communications/clsJanelaAvisos.h"

class frmObitoIntranetComunicacao : public clsJanelaAvisos {
public:
    frmObitoIntranetComunicacao();
    CONTROLES(QRadioButton, optTermo, optData)
    CONTROLES_INDICE(ctlTexto, 3, txtTermo)
    CONTROLES_INDICE(ctlData, 3, mskDtRegistro)
    CONTROLES(QPushButton, cmdGerarComunic)

private:
    void aoCarregar() override { foca(txtTermo[1]); }
    QList<Condicao> condicoes() const override { return {temDestinatario(Comunicacao::destinos(Comunicacao::Ato::Obito))}; }

    clsFaixa m_faixa{this,
                     {{optTermo, "&Termo", "nu_registro", txtTermo[1], txtTermo[2]},
                      {optData, "&Data de Registro", "dia", mskDtRegistro[1], mskDtRegistro[2]}},
                     Comunicacao::faixaRecusada};
};
