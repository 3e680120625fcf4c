#include "birth/frmCancelaNas.h"
#include "birth/nascimento.h"
#include "core/records/gemeos.h"

frmCancelaNas::frmCancelaNas()
    : clsCancelamento("frmCancelaNas", "Excluir/Omitir/Cancelar de Registro de Nascimento",
                      {livroNascimentos(), "cd_registro", "NASC.CANCELADO", "NASC.EXCLUÍDO", "NASC.OMITIDO"})
{
    GridRegistros->colunas({{"Nome", 3000}, {"Data de Nascimento", 1800}, {"Pai", 3000}, {"Mãe", 3000}});
    monta();
}

clsRegistros frmCancelaNas::procura()
{
    return peloLugar("SELECT NO_PESSOA, DT_NASCIMENTO, NO_PAI, NO_MAE, N.ID AS ID FROM NASCIMENTO AS N, NA_PAIS AS P "
                     "WHERE P.ID = N.ID AND");
}

bool frmCancelaNas::exclui(qint64 id, const QString &movimento) { return excluiNascimento(id, movimento); }

std::function<void()> frmCancelaNas::tambemDesfaz()
{
    return [id = id()] { saiDosGemeos(id); };
}
