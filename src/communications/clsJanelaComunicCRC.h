#pragma once
#include "platform/clsJanela.h"

/// The windows that ask for a period and write its communications for the national centre.
class clsJanelaComunicCRC : public clsJanela {
public:
    CONTROLES(ctlData, mskDtInicial, mskDtFinal)
    CONTROLES(QPushButton, cmdExportar, cmdRetornar)

protected:
    using Gera = void (*)(const QDate &inicio, const QDate &fim);
    clsJanelaComunicCRC(const char *nome, const QString &legenda, const QString &periodo, const QList<Gera> &arquivos);

private:
    bool ValidaDatas() const;
};
