#pragma once
#include "communications/arquivosCRC.h"
#include "communications/clsJanelaComunicCRC.h"

class frmExportaComunicCRCob : public clsJanelaComunicCRC {
public:
    frmExportaComunicCRCob()
        : clsJanelaComunicCRC("frmExportaComunicCRCob", "Óbito - Exportar Comunicações para CRC", "Pesquisar pela data de Óbito",
                              {Comunicacao::GeraComunicObito})
    {
    }
};
