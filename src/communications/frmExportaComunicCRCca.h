#pragma once
#include "communications/arquivosCRC.h"
#include "communications/clsJanelaComunicCRC.h"

class frmExportaComunicCRCca : public clsJanelaComunicCRC {
public:
    frmExportaComunicCRCca()
        : clsJanelaComunicCRC("frmExportaComunicCRCca", "Casamento - Exportar Comunicações para CRC",
                              "Pesquisar pela data de Casamento",
                              {Comunicacao::GeraComunicCasamentoReligioso, Comunicacao::GeraArquivoCivil})
    {
    }
};
