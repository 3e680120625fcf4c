#pragma once
#include "platform/clsJanela.h"

enum class ListaDeObitos { Defesa, Eleitoral, Fazenda, Jornal };

/// The deaths in force that were registered in a period, by name, with the columns that one public body wants.
class frmRelatorioPadraoObito : public clsJanela {
public:
    explicit frmRelatorioPadraoObito(ListaDeObitos lista = ListaDeObitos::Defesa, const char *nome = "frmRelatorioPadraoObito");
    CONTROLES(ctlData, txtDtInicial, txtDtFinal)
    CONTROLES(QLabel, lblAviso)
    CONTROLES(QPushButton, cmdConfirmar, cmdRetornar)

private:
    void imprime();

    const ListaDeObitos m_lista;
};
