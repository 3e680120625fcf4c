#include "birth/ClassNas.h"
#include "core/Functions.h"
#include "core/sessao.h"
#include "platform/clsBaseRc.h"

bool ClassNas::le()
{
    clsBaseRc base(Banco::NA);
    const clsRegistros r = base.Executa("SELECT * FROM NA_SISTEMA");
    if (r.RecordCount() == 0) return false;
    const auto numero = [&](const char *coluna) { return r.valor(coluna).toInt(); };
    ID = r.valor("CD_ID").toLongLong();
    Registro = r.valor("nu_registro").toLongLong();
    Livro = numero("nu_livro");
    Folha = numero("nu_folha");
    FrenteVerso = r["cd_frenteverso"];
    Posicao = numero("cd_posicao");
    RegsFolha = numero("nu_registros_folha");
    Folhas = numero("nu_folhas_livro");
    soFrente = numero("modo_impre") != 0;
    return true;
}

bool ClassNas::grava() const
{
    clsBaseRc base(Banco::NA);
    return base.ExeCommand("UPDATE NA_SISTEMA SET CD_ID = ?, nu_registro = ?, nu_livro = ?, nu_folha = ?, cd_frenteverso = ?, "
                           "cd_posicao = ?",
                           {ID, Registro, Livro, Folha, FrenteVerso, Posicao}) == 1;
}

void ClassNas::GravaLog(qint64 termo, const QString &movimento)
{
    Functions::GravaAuditoria(int(Banco::NA), termo, movimento, Config.Usuario, Config.Micro);
}
