#include "birth/ClassNas.h"
#include "core/auditoria.h"
#include "platform/clsBaseRc.h"

void ClassNas::GravaLog(qint64 termo, const QString &movimento) { auditaMovimento(Banco::NA, termo, movimento); }
