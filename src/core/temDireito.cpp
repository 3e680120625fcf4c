#include "core/temDireito.h"
#include "platform/clsBaseRc.h"

bool temDireito(const QString &direito, const char *coluna)
{
    if (direito == "S") return true;
    clsBaseRc base(Banco::RC); // a converted office may have the flag in no group: nobody could ever switch it on
    return base.Executa(QString("SELECT 1 FROM SISTEMA_PERMISSOES WHERE %1 = 'S'").arg(coluna)).RecordCount() == 0;
}
