#include "core/records/tiposLivroE.h"
#include "core/Functions.h"
#include "core/clsRotinas.h"

QVariantList grafiasDoTermo(const QString &termo)
{
    const QString semZeros = QString::number(Functions::Valor(termo)), seisDigitos = clsRotinas::StrZero(semZeros, 6);
    return {semZeros, semZeros + ' ', seisDigitos, seisDigitos + ' '};
}
