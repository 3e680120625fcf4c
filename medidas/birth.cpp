#include "birth/nascimento.h"
#include "medidas.h"
#include "platform/clsBaseRc.h"
#include "platform/clsLigacao.h"
#include "platform/mensagens.h"
#include <QElapsedTimer>
#include <sys/wait.h>
#include <unistd.h>

static void registra(int vezes)
{
    Nascimento n;
    clsBaseRc base;
    base.Conecta(int(Banco::NA));
    for (const char *tabela : {"NASCIMENTO", "NA_PAIS", "NA_TESTEMUNHA", "NA_AVOS", "NA_DECLARANTE", "NA_ANOAVE"}) {
        const clsRegistros r = base.Executa(QString("SELECT * FROM %1 LIMIT 0").arg(tabela));
        for (const QString &coluna : r.colunas())
            if (coluna != "ID" && !coluna.startsWith("cd_gemeo"))
                n.tabelas[tabela][coluna] = r.tipo(coluna.toUtf8()) == clsRegistros::Texto ? QVariant("JOSÉ DA CONCEIÇÃO ")
                                                                                           : QVariant(QDate(2019, 5, 15));
    }
    respondeNoTeste = [](const QString &texto) -> QVariant { qFatal("%s", qPrintable(texto)); }; // nobody would answer
    while (vezes--)
        if (!incluiNascimento(n, Lugar::Proximo, "INCLUSÃO.REG.NASC.Novo")) qFatal("not stored");
}

static QStringList comandos; // of one birth, with ?1 for its identifier and ?2 for its term
static int anota(unsigned, void *, void *comando, void *)
{
    char *sql = sqlite3_expanded_sql(static_cast<sqlite3_stmt *>(comando));
    comandos << QString(sql)
                    .replace("700000001", "?1")
                    .replace("700000002", "?1+1")
                    .replace("800000001", "?2")
                    .replace("800000002", "?2+1");
    sqlite3_free(sql);
    return 0;
}

MEDIDA("a birth stored : the same statements, prepared once", 1.3)
{
    registra(1); // the statements are ready
    clsBaseRc base;
    base.ExeCommand("UPDATE NA_SISTEMA SET CD_ID = 700000001, nu_registro = 800000001");
    sqlite3_trace_v2(lig.db, SQLITE_TRACE_STMT, anota, nullptr);
    registra(1);
    sqlite3_trace_v2(lig.db, 0, nullptr, nullptr);
    QList<sqlite3_stmt *> prontos;
    for (const QString &sql : std::as_const(comandos)) {
        prontos << nullptr;
        if (sqlite3_prepare_v2(lig.db, sql.toUtf8(), -1, &prontos.last(), nullptr)) qFatal("%s", sqlite3_errmsg(lig.db));
    }
    const double r = razao([] { registra(100); },
                           [&] {
                               const clsRegistros n = base.Executa("SELECT CD_ID, nu_registro FROM NA_SISTEMA");
                               for (int i = 0; i < 100; ++i)
                                   for (sqlite3_stmt *s : prontos) {
                                       for (int p = 1; p <= sqlite3_bind_parameter_count(s); ++p)
                                           sqlite3_bind_int64(s, p, n.valor(0, p - 1).toLongLong() + i);
                                       while (sqlite3_step(s) == SQLITE_ROW)
                                           ;
                                       sqlite3_reset(s);
                                   }
                           });
    for (sqlite3_stmt *s : prontos) sqlite3_finalize(s);
    return r;
}

MEDIDA("400 births by eight workstations at once : by one", 1.25)
{
    const auto segundos = [](int estacoes) {
        abrePastas("", ""); // a connection does not survive a fork
        QElapsedTimer relogio;
        relogio.start();
        for (int i = 0; i < estacoes; ++i)
            if (!fork()) registra(400 / estacoes), _exit(0);
        while (wait(nullptr) > 0)
            ;
        return double(relogio.elapsed());
    };
    double melhor = 1e9;
    for (int i = 0; i < 5; ++i) {
        const double so = segundos(1);
        melhor = std::min(melhor, segundos(8) / so);
    }
    return melhor;
}
