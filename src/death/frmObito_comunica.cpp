#include "communications/cartas.h"
#include "death/frmObito.h"
#include "reference/cartorios.h"

void frmObito::AvisoExOficioMG(const clsRegistros &obitos, Comunicacao::Para para, const QString &selecao)
{
    rotina([&] {
        if (para == Comunicacao::Para::Outros)
            Comunicacao::imprimeCartasDeObito(obitos, cartorioProprio());
        else
            Comunicacao::imprimeObitosParaAnotar(obitos, cartorioProprio(), selecao);
    });
}
