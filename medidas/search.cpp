#include "medidas.h"
#include "platform/clsBaseRc.h"
#include "platform/clsLigacao.h"
#include "search/frmPesquisa.h"
#include "search/frmPesquisaCasamento.h"
#include <QApplication>

static void leTudo(const char *sql)
{
    sqlite3_stmt *s;
    sqlite3_prepare_v2(lig.db, sql, -1, &s, nullptr);
    const int colunas = sqlite3_column_count(s);
    while (sqlite3_step(s) == SQLITE_ROW)
        for (int c = 0; c < colunas; ++c) sqlite3_column_text(s, c);
    sqlite3_finalize(s);
}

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
            leTudo("SELECT a.ID, cd_registro, no_pessoa, no_mae, no_pai, dt_nascimento, dt_registro, nu_livro, nu_folha "
                   "FROM NASCIMENTO a LEFT JOIN NA_PAIS USING (ID) WHERE a.ID IN (SELECT ID FROM NASCIMENTO WHERE "
                   "no_pessoa >= 'RUI 1' AND no_pessoa < 'RUI 2') ORDER BY no_pessoa COLLATE PT");
        });
}

MEDIDA("a groom among 500,000 marriages until he stands in the window : a plain range", 1.5)
{
    clsBaseRc(Banco::CA).Executa(
        "INSERT INTO CASAMENTO (nu_sequencia, nu_processo, no_noivo, no_noiva, dt_casamento, nu_livro, nu_folha) "
        "WITH r(i) AS (SELECT 1 UNION ALL SELECT i + 1 FROM r WHERE i < 500000) SELECT i + 10000000, i, "
        "substr('GILIVOJOSMAXRUI', i % 5 * 3 + 1, 3) || ' ' || (i % 977) || ' LIMA', 'ANA REIS', '2000-02-01', '001 B', '002' "
        "FROM r");
    const auto j = janela<frmPesquisaCasamento>();
    j->show();
    j->txtPesquisa->setText("RUI 1");
    return razao(
        [&] {
            j->cmdLocalizar->click();
            j->grab();
        },
        [] {
            leTudo("SELECT nu_sequencia, nu_processo, nu_registro, no_noivo, no_noiva, no_noiva_casada, nu_livro, nu_folha, "
                   "dt_processo, dt_envio_promotor, dt_retorno_promotor, dt_habilitacao, dt_casamento, dt_doc_religioso, "
                   "dt_inscr_religioso FROM CASAMENTO LEFT JOIN CA_COMPLEMENTO USING (nu_sequencia) WHERE nu_sequencia IN "
                   "(SELECT nu_sequencia FROM CASAMENTO WHERE no_noivo >= 'RUI 1' AND no_noivo < 'RUI 2') "
                   "ORDER BY no_noivo COLLATE PT");
        });
}
