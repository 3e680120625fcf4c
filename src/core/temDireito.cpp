#include "core/temDireito.h"
#include "platform/clsBaseRc.h"

bool temDireito(const QString &direito, const char *coluna)
{
    if (direito == "S") return true;
    // A converted office may have the right in no group: then nobody could ever switch it on.
    const clsRegistros grupos =
        clsBaseRc(Banco::RC).Executa(QString("SELECT 1 FROM SISTEMA_PERMISSOES WHERE %1 = 'S'").arg(coluna));
    return grupos && grupos.RecordCount() == 0;
}
