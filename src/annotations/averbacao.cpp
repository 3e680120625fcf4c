#include "annotations/averbacao.h"
#include "core/Functions.h"
#include "core/sessao.h"
#include "platform/clsBaseRc.h"

qint64 gravaAverbacao(const Averbacao &a)
{
    clsBaseRc base(Banco::FI);
    qint64 id = 0;
    do id = proximoNumero(Banco::FI, "CONTADOR", "id_cadavb");
    while (id && base.Executa("SELECT 1 FROM AV_CADASTRO WHERE ID = ?", {id}).RecordCount()); // the counter may lag behind
    if (!id) return 0;
    base.ExeCommand("INSERT INTO AV_CADASTRO (ID, id_quem, CD_DESTINO, id_destino, NOME_AVB, CAIXA_AVB, TERMO_AVB, TEXTO_AVB, "
                    "DT_AVB, usuario_avb) VALUES (?, ?, ?, ?, ?, 0, 0, ?, ?, ?)",
                    {id, int(a.quem), int(a.destino), a.id, a.titulo.trimmed(), Functions::LimpaTextoSql(a.texto),
                     Estacao::hoje(), Config.Usuario});
    return base.DadosOK() ? id : 0;
}
