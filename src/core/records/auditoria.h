#pragma once
#include "core/Functions.h"
#include "core/sessao.h"

/// An audit row in the name of this clerk and workstation. Inside a transaction it stands or falls with it.
inline void auditaMovimento(Banco banco, qint64 registro, const QString &movimento)
{
    Functions::GravaAuditoria(int(banco), registro, movimento, Config.Usuario, Config.Micro);
}
