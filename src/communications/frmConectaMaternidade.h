#pragma once
#include "communications/clsJanelaConexao.h"

/// Connects a maternity ward's workstation to the drop box of the offices. No command opens it.
class frmConectaMaternidade : public clsJanelaConexao {
public:
    frmConectaMaternidade()
        : clsJanelaConexao(
              {"frmConectaMaternidade", "Vessora - Maternidade", "Aguarde... Tentando conexão com o Servidor.", false})
    {
    }
};
