#include "fees_seals/lotes.h"
#include "core/dados.h"
#include "fees_seals/selo.h"
#include "platform/clsBaseRc.h"

bool gravaLote(const QVariantMap &lote, QString &motivo, const std::function<void(int)> &andamento)
{
    const int primeiro = lote["selo_inicial"].toInt(), ultimo = lote["selo_final"].toInt();
    const QString serie = lote["cd_ccl"].toString();

    clsBaseRc base(Banco::FI);
    clsTransacao t({Banco::FI});
    const auto existe = [&](const char *sql, const QVariantList &valores) {
        return base.Executa(sql, valores).RecordCount() > 0;
    };
    if (existe("SELECT 1 FROM SE_LOTES WHERE cd_lote = ? AND ano_cad = ?", {lote["cd_lote"], lote["ano_cad"]}))
        motivo = "Já existe um lote de selos com o ano a sequência especificada!";
    else if (existe("SELECT 1 FROM SE_LOTES WHERE ano_cad = ? AND trim(cd_ccl) = ? COLLATE NOCASE AND selo_inicial <= ? AND "
                    "selo_final >= ?",
                    {lote["ano_cad"], serie, ultimo, primeiro}))
        motivo = "Já existem selos desta série com esta numeração no mesmo ano!";
    if (!motivo.isEmpty()) return false;

    inclui(Banco::FI, "SE_LOTES", lote);
    constexpr int parte = 5000; // the clerk sees the lot grow
    for (int de = primeiro; de <= ultimo && t.aberta(); de += parte) {
        const int ate = std::min(de + parte - 1, ultimo);
        base.ExeCommand("WITH RECURSIVE n (numero) AS (SELECT ? UNION ALL SELECT numero + 1 FROM n WHERE numero < ?) "
                        "INSERT INTO SE_SELOS (NU_SELO, CD_ATO, CD_LOTE, ANO_CAD, CD_SITUACAO) "
                        "SELECT ? || printf('%05d', numero), 0, ?, ?, ? FROM n",
                        {de, ate, serie, lote["cd_lote"], lote["ano_cad"], seloLivre});
        if (andamento) andamento(ate - primeiro + 1);
    }
    return t.grava();
}
