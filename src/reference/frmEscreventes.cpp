#include "reference/frmEscreventes.h"

frmEscreventes::frmEscreventes()
    : clsLista("frmEscreventes", "Escreventes",
               {Banco::RC,
                "SISTEMA_ESCREVENTES",
                {"NO_ESCREVENTE"},
                "Digite o novo Escrevente:",
                "Já existe este Escrevente!",
                "Exclusão do Escrevente"})
{
    monta();
}
