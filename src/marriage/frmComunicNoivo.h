#pragma once
#include "marriage/clsComunicacao.h"

/// The groom's earlier records.
class frmComunicNoivo : public clsComunicacao {
public:
    frmComunicNoivo()
        : clsComunicacao({"frmComunicNoivo", "Noivo", "RegNasciNoivo(0)", "FolhaNasciNoivo(0)", 0, Comunicacao::Pessoa::Noivo})
    {
    }
};
