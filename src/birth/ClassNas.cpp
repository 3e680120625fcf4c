#include "birth/ClassNas.h"
#include "core/Functions.h"
#include "core/sessao.h"
#include "platform/clsBaseRc.h"

void ClassNas::GravaLog(qint64 termo, const QString &movimento)
{
    Functions::GravaAuditoria(int(Banco::NA), termo, movimento, Config.Usuario, Config.Micro);
}
