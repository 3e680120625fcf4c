#include "medidas.h"
#include "platform/clsBaseRc.h"
#include "platform/clsLigacao.h"
#include "platform/ctlGrade.h"
#include <QApplication>

static void enche(const char *tabela, int linhas, int colunas)
{
    QStringList nomes, valores;
    for (int c = 0; c < colunas; ++c) {
        nomes << QString("c%1 %2").arg(c).arg(c == 0 ? "INTEGER PRIMARY KEY" : c % 7 == 1 ? "DATE" : "TEXT");
        valores << (c == 0 ? "i" : c % 7 == 1 ? "date('1950-01-01', i % 20000 || ' days')" : "'JOSÉ DA CONCEIÇÃO ' || i");
    }
    clsBaseRc base(Banco::NA);
    base.Executa(QString("CREATE TABLE na.%1 (%2)").arg(tabela, nomes.join(", ")));
    base.Executa(QString("INSERT INTO %1 WITH r(i) AS (SELECT 1 UNION ALL SELECT i + 1 FROM r WHERE i < %2) SELECT %3 FROM r")
                     .arg(tabela)
                     .arg(linhas)
                     .arg(valores.join(", ")));
}

static qsizetype leTudo(const QString &sql) // the plain loop: makes each text and lets it go
{
    qsizetype letras = 0;
    sqlite3_stmt *s;
    sqlite3_prepare_v2(lig.db, sql.toUtf8(), -1, &s, nullptr);
    const int n = sqlite3_column_count(s);
    while (sqlite3_step(s) == SQLITE_ROW)
        for (int c = 0; c < n; ++c)
            letras +=
                QString::fromUtf8(reinterpret_cast<const char *>(sqlite3_column_text(s, c)), sqlite3_column_bytes(s, c)).size();
    sqlite3_finalize(s);
    return letras;
}

MEDIDA("Executa and all texts of 100,000 rows of 20 columns : plain loop", 2)
{
    enche("medida1", 100000, 20);
    const QString sql = "SELECT * FROM medida1";
    qsizetype a = 0, b = 0;
    const auto nosso = [&] {
        clsBaseRc base(Banco::NA);
        const clsRegistros r = base.Executa(sql);
        a = 0;
        for (int l = 0; l < r.RecordCount(); ++l)
            for (int c = 0; c < 20; ++c) a += r.texto(l, c).size();
    };
    const double n = razao(nosso, [&] { b = leTudo(sql); });
    return a == b ? n : 1e9;
}

MEDIDA("a grid of 1,000,000 rows until painted : the query alone", 1.5)
{
    enche("medida2", 1000000, 6);
    const QString sql = "SELECT * FROM medida2";
    clsBaseRc base(Banco::NA);
    const auto nosso = [&] {
        ctlGrade grade;
        grade.colunas({{"Registro", 1000}, {"Data", 1200}, {"Nome", 4000}, {"Pai", 4000}, {"Mãe", 4000}, {"Avô", 4000}});
        grade.show();
        grade.dados(base.Executa(sql));
        QApplication::processEvents();
        grade.grab();
    };
    return razao(nosso, [&] {
        sqlite3_stmt *s;
        sqlite3_prepare_v2(lig.db, sql.toUtf8(), -1, &s, nullptr);
        while (sqlite3_step(s) == SQLITE_ROW)
            for (int c = 0; c < 6; ++c) sqlite3_column_text(s, c);
        sqlite3_finalize(s);
    });
}

static const char *const insere[] = {
    "INSERT INTO NA_LOG (cd_registro, no_movim, dh_movim, no_usuario, no_micro) VALUES (?, ?, ?, ?, ?)",
    "INSERT INTO SE_SELOS (CD_LOTE, NU_SELO, NU_TERMO, NU_LIVRO) VALUES (?, ?, ?, ?)"};

static void comoSempre(int linhas)
{
    clsBaseRc na(Banco::NA), fi(Banco::FI);
    clsTransacao t({Banco::NA, Banco::FI});
    for (int i = 0; i < linhas / 2; ++i) {
        na.ExeCommand(insere[0], {i, "INCLUSÃO NASCIMENTO", "2024-03-05 14:35:00", "MARIA", "BALCAO1"});
        fi.ExeCommand(insere[1], {i, "125", "3", "45"});
    }
    t.grava();
}

static void direto(int linhas) // the same statements, prepared once
{
    sqlite3_stmt *s[2];
    for (int i : {0, 1}) sqlite3_prepare_v2(lig.db, insere[i], -1, &s[i], nullptr);
    sqlite3_exec(lig.db, "BEGIN", nullptr, nullptr, nullptr);
    const auto texto = [](sqlite3_stmt *s, int i, const char *t) { sqlite3_bind_text(s, i, t, -1, SQLITE_STATIC); };
    for (int i = 0; i < linhas / 2; ++i) {
        for (int b : {0, 1}) sqlite3_bind_int64(s[b], 1, i);
        texto(s[0], 2, "INCLUSÃO NASCIMENTO");
        texto(s[0], 3, "2024-03-05 14:35:00");
        texto(s[0], 4, "MARIA");
        texto(s[0], 5, "BALCAO1");
        texto(s[1], 2, "125");
        texto(s[1], 3, "3");
        texto(s[1], 4, "45");
        for (int b : {0, 1}) {
            sqlite3_step(s[b]);
            sqlite3_reset(s[b]);
        }
    }
    sqlite3_exec(lig.db, "COMMIT", nullptr, nullptr, nullptr);
    for (int b : {0, 1}) sqlite3_finalize(s[b]);
}

static void dezVezes(void (*f)(int))
{
    for (int i = 0; i < 10; ++i) f(10);
}

MEDIDA("ten inserts over two databases in one transaction : plain statements", 1.3)
{
    return razao([] { dezVezes(comoSempre); }, [] { dezVezes(direto); });
}

MEDIDA("100,000 inserts in one transaction : plain statements", 3)
{
    return razao([] { comoSempre(100000); }, [] { direto(100000); });
}
