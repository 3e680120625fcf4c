#include "birth/ClassNas.h"
#include "core/records/auditoria.h"
#include "platform/clsBaseRc.h"

void ClassNas::GravaLog(qint64 termo, const QString &movimento) { auditaMovimento(Banco::NA, termo, movimento); }
