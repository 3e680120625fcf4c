#include "reference/chaves.h"

qint64 proximaChave(Banco banco, const char *contadores, const char *contador, const char *tabela, const char *chave)
{
    const QString ocupada = QString("SELECT 1 FROM %1 WHERE %2 = ?").arg(tabela, chave);
    clsBaseRc base(banco);
    qint64 numero = proximoNumero(banco, contadores, contador);
    while (numero && base.Executa(ocupada, {numero}).RecordCount()) numero = proximoNumero(banco, contadores, contador);
    return numero;
}
