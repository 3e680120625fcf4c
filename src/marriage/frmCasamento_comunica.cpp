#include "communications/cartas.h"
#include "marriage/frmCasamento.h"

void frmCasamento::ImprimeComunicacao_Visualiza(const clsRegistros &casamentos, Comunicacao::Conjuges de, qint64 proprio)
{
    rotina([&] { Comunicacao::mostraCartasDeCasamento(casamentos, de, proprio); });
}

void frmCasamento::ImprimeComunicacao(const clsRegistros &casamentos, Comunicacao::Conjuges de, qint64 proprio)
{
    rotina([&] { Comunicacao::imprimeCartasDeCasamento(casamentos, de, proprio); });
}
