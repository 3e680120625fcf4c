#include "escritorio.h"
#include "platform/clsLigacao.h"

TEST_F(Escritorio, nomesSeAchamEmTodasAsGrafias)
{
    clsBaseRc base(Banco::NA);
    const QStringList nomes{"JOSÉ ",    "josé",    "Jose",    "JOSÉ  DA SILVA", "JOSEFA", "JÓSE", "JOÃO", "JOSÉ  ",
                            "D´ÁVILA ", "d'ávila", "D`AVILA", "ŁUKASZ",         "ÂNGELA", "",     " ",    "K"};
    for (int i = 0; i < nomes.size(); ++i)
        base.ExeCommand("INSERT INTO NASCIMENTO (ID, no_pessoa, no_local) VALUES (?1, ?2, ?2)", {i, nomes[i]});
    base.ExeCommand("INSERT INTO NASCIMENTO (ID) VALUES (99)");
    const auto onde = [&](const QString &condicao, const QString &valor) {
        return base.Executa("SELECT group_concat(ID, ' ') AS ids FROM (SELECT ID FROM NASCIMENTO WHERE " + condicao +
                                " ORDER BY ID)",
                            {valor})["ids"];
    };
    for (const QString coluna : {"no_pessoa", "no_local"}) { // with an index and without
        const auto acha = [&](const char *busca, const QString &valor) {
            return onde(QString("ID IN %1('NASCIMENTO', '%2', ?)").arg(busca, coluna), valor);
        };
        EXPECT_EQ(acha("nome_comeca", "josé"), "0 1 2 3 4 5 7");
        EXPECT_EQ(acha("nome_comeca", "D'A"), "8 9 10");
        EXPECT_EQ(acha("nome_comeca", "an"), "12");
        EXPECT_EQ(acha("nome_comeca", "JO%"), "");
        EXPECT_EQ(acha("nome_igual", "JOSÉ DA  SILVA"), "3"); // stored with a second blank elsewhere
        for (const QString &nome : nomes + QStringList{"J%", "%SILVA", "JOS_", "josé %", "Łu%", "X"}) {
            EXPECT_EQ(acha("nome_igual", nome), onde(coluna + " = ? COLLATE PT", nome)) << qPrintable(nome);
            EXPECT_EQ(acha("nome_like", nome), onde(coluna + " LIKE ?", nome)) << qPrintable(nome);
        }
    }
}

TEST_F(Escritorio, nomeNaoLeOIndiceInteiro)
{
    clsBaseRc(Banco::NA).ExeCommand("INSERT INTO NASCIMENTO (no_pessoa) WITH r(i) AS (SELECT 1 UNION ALL SELECT i + 1 FROM r "
                                    "WHERE i < 20000) SELECT 'MARIA DA CONCEIÇÃO ' || i FROM r");
    for (const char *busca : {"nome_comeca('NASCIMENTO', 'no_pessoa', 'maria da conceicao 7777')",
                              "nome_like('NASCIMENTO', 'no_pessoa', 'Maria da Conceição 7777%')",
                              "nome_igual('NASCIMENTO', 'no_pessoa', 'Maria da Conceição 1')"}) {
        sqlite3_db_release_memory(lig.db);
        int paginas = 0, pico = 0;
        sqlite3_db_status(lig.db, SQLITE_DBSTATUS_CACHE_MISS, &paginas, &pico, true);
        EXPECT_EQ(le(QString("SELECT count(*) FROM NASCIMENTO WHERE ID IN ") + busca), "1");
        sqlite3_db_status(lig.db, SQLITE_DBSTATUS_CACHE_MISS, &paginas, &pico, true);
        EXPECT_LT(paginas, 20) << busca; // the index has about 200
    }
}
