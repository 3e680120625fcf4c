#include "medidas.h"
#include "platform/clsBaseRc.h"
#include "platform/clsLigacao.h"
#include "search/frmPesquisa.h"
#include <QApplication>

MEDIDA("a name among 1,000,000 births until it stands in the window : a plain range", 1.5)
{
    clsBaseRc(Banco::NA).Executa(
        "INSERT INTO NASCIMENTO (ID, cd_registro, no_pessoa, dt_nascimento, nu_livro, nu_folha) "
        "WITH r(i) AS (SELECT 1 UNION ALL SELECT i + 1 FROM r WHERE i < 1000000) SELECT i + 10000000, i, "
        "substr('ANABIAEVAGILIVOJOSLIAMAXPAZRUI', i % 10 * 3 + 1, 3) || ' ' || (i % 977) || ' LIMA', '01/02/2000', '001 A', "
        "'002' "
        "FROM r");
    const auto j = janela<frmPesquisa>();
    j->show();
    j->txtPesquisa->setText("RUI 1");
    return razao(
        [&] {
            j->cmdLocalizar->click();
            j->grab();
        },
        [] {
            sqlite3_stmt *s;
            sqlite3_prepare_v2(
                lig.db,
                "SELECT a.ID, cd_registro, no_pessoa, no_mae, no_pai, dt_nascimento, dt_registro, nu_livro, nu_folha "
                "FROM NASCIMENTO a LEFT JOIN NA_PAIS USING (ID) WHERE a.ID IN (SELECT ID FROM NASCIMENTO WHERE "
                "no_pessoa >= 'RUI 1' AND no_pessoa < 'RUI 2') ORDER BY no_pessoa COLLATE PT",
                -1, &s, nullptr);
            while (sqlite3_step(s) == SQLITE_ROW)
                for (int c = 0; c < 9; ++c) sqlite3_column_text(s, c);
            sqlite3_finalize(s);
        });
}
