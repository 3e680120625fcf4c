#pragma once
#include "core/records/destinos.h"

/// With the Tag "OUTROS" it prints the letters of deaths to other offices; with "PROPRIO" it lists those for our own books.
class frmObitoComunicacao : public clsJanela {
public:
    frmObitoComunicacao();
    CONTROLES(QRadioButton, optTermo, optComunica, optData)
    CONTROLES_INDICE(ctlTexto, 3, txtTermo)
    CONTROLES(ctlTexto, txtNumeroComunica)
    CONTROLES_INDICE(ctlData, 3, mskDtRegistro)
    CONTROLES(QPushButton, cmdConfirmar, cmdRetornar)

private:
    void aoCarregar() override { foca(txtTermo[1]); }
    void confirma();
    Condicao condicao() const;
    QString selecao() const; ///< in words, for the head of the list

    clsFaixa m_faixa{this,
                     {{optTermo, "&Termo", "nu_registro", txtTermo[1], txtTermo[2]},
                      {optComunica, "Nr. Comunicação", {}, txtNumeroComunica},
                      {optData, "&Data de Registro", "dia", mskDtRegistro[1], mskDtRegistro[2]}},
                     Comunicacao::faixaRecusada};
};
