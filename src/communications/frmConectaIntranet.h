#pragma once
#include "communications/clsJanelaConexao.h"

/// Switches the drop box on until the program ends.
class frmConectaIntranet : public clsJanelaConexao {
public:
    frmConectaIntranet()
        : clsJanelaConexao(
              {"frmConectaIntranet", "Vessora - Intranet", "Aguarde... Tentando conexão com o Servidor FTP Server.", true})
    {
    }
};
