#include "medidas.h"
#include "platform/clsLigacao.h"

static int anota(unsigned, void *comandos, void *comando, void *texto)
{
    if (!qstrncmp(static_cast<const char *>(texto), "--", 2)) return 0; // it runs inside another one
    char *sql = sqlite3_expanded_sql(static_cast<sqlite3_stmt *>(comando));
    *static_cast<QStringList *>(comandos) << sql;
    sqlite3_free(sql);
    return 0;
}

double razaoDosComandos(void (*trabalho)(int), int vezes, QString (*comVez)(QString), const std::function<qint64()> &feitos)
{
    QStringList comandos;
    sqlite3_trace_v2(lig.db, SQLITE_TRACE_STMT, anota, &comandos);
    trabalho(1);
    sqlite3_trace_v2(lig.db, 0, nullptr, nullptr);
    QList<sqlite3_stmt *> prontos;
    for (const QString &sql : std::as_const(comandos)) {
        prontos << nullptr;
        if (sqlite3_prepare_v2(lig.db, comVez(sql).toUtf8(), -1, &prontos.last(), nullptr)) qFatal("%s", sqlite3_errmsg(lig.db));
    }
    const auto simples = [&] {
        const qint64 antes = feitos();
        for (int i = 0; i < vezes; ++i)
            for (sqlite3_stmt *s : prontos) {
                if (sqlite3_bind_parameter_count(s)) sqlite3_bind_int64(s, 1, antes + i);
                while (sqlite3_step(s) == SQLITE_ROW)
                    ;
                if (sqlite3_reset(s)) qFatal("%s", sqlite3_errmsg(lig.db));
            }
    };
    const double r = razao([=] { trabalho(vezes); }, simples);
    for (sqlite3_stmt *s : prontos) sqlite3_finalize(s);
    return r;
}
