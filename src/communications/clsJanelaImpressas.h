#pragma once
#include "core/records/destinos.h"

/// The lists of the letters that were printed between two days.
class clsJanelaImpressas : public clsJanela {
public:
    CONTROLES(ctlData, txtDtInicial, txtDtFinal)
    CONTROLES(QPushButton, cmdConfirmar, cmdRetornar)

protected:
    clsJanelaImpressas(const char *nome, const QString &legenda, Comunicacao::Ato ato, const QString &titulo);

private:
    void imprime(Comunicacao::Ato ato, const QString &titulo);
};
