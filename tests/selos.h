#pragma once
#include "platform/clsBaseRc.h"

/// Lot 7 of 2019, with so many free digital seals from ABC00001 on.
inline void loteDeSelos(int quantos)
{
    clsBaseRc base(Banco::FI);
    base.ExeCommand("INSERT INTO SE_LOTES (cd_lote, ano_cad, CD_TIPO, cd_situacao) VALUES (7, '19', 4, 0)");
    base.ExeCommand("WITH n(i) AS (SELECT 1 UNION ALL SELECT i + 1 FROM n WHERE i < ?1) "
                    "INSERT INTO SE_SELOS (NU_SELO, ANO_CAD, CD_LOTE, CD_SITUACAO, CD_ATO) "
                    "SELECT printf('ABC%05d', i), '19', 7, 0, 0 FROM n WHERE i <= ?1",
                    {quantos});
}

/// Act 63 gets a price and takes one seal of that lot.
inline void atoComSelo(int selos = 1)
{
    clsBaseRc(Banco::FI).ExeCommand(
        "UPDATE SE_ATOS SET valor_emol = 16.57, valor_ato = 20.72, tipo_selo = 4, qtde_selo = 1 WHERE cd_ato = 63");
    loteDeSelos(selos);
}
