#include "fees_seals/cobranca.h"
#include "fees_seals/lotes.h"
#include "medidas.h"
#include "platform/Estacao.h"
#include "platform/clsLigacao.h"
#include "platform/mensagens.h"

static void cobra(int vezes)
{
    Cobranca c;
    c.termo = "12";
    c.livro = "012 A";
    c.folha = "034";
    c.dtLancto = Estacao::hoje();
    c.ato = 63;
    c.quantidade = 10;
    respondeNoTeste = [](const QString &texto) -> QVariant { qFatal("%s", qPrintable(texto)); }; // nobody would answer
    while (vezes--)
        if (!c.grava()) qFatal("not charged");
}

static QStringList comandos; // of one charge; ?1 tells how many seals were charged since
static int anota(unsigned, void *, void *comando, void *)
{
    char *sql = sqlite3_expanded_sql(static_cast<sqlite3_stmt *>(comando));
    comandos << QString(sql)
                    .replace(QRegularExpression("'ABC0*(\\d+)'"), "printf('ABC%05d', ?1 + \\1)")
                    .replace(QRegularExpression("\\b([78]000000\\d\\d)\\b"), "(?1 + \\1)")
                    .replace(QRegularExpression("\\b(9000000\\d\\d)\\b"), "(?1 / 10 + \\1)");
    sqlite3_free(sql);
    return 0;
}

MEDIDA("ten seals charged : the same statements, prepared once", 1.3)
{
    clsBaseRc base;
    base.Conecta(int(Banco::FI));
    QString motivo;
    if (!gravaLote({{"cd_lote", 7},
                    {"ano_cad", "19"},
                    {"cd_ccl", "ABC"},
                    {"CD_TIPO", 4},
                    {"cd_situacao", 0},
                    {"selo_inicial", 0},
                    {"selo_final", 99999}},
                   motivo))
        qFatal("%s", qPrintable(motivo));
    base.ExeCommand("UPDATE SE_ATOS SET VALOR_EMOL = 16.57, valor_ato = 20.72, tipo_selo = 4 WHERE cd_ato = 63");
    cobra(1); // the statements are ready
    base.ExeCommand("UPDATE CONTADOR SET ID_LANCTO = 700000001, ID_NOTA_XML = 800000000");
    base.ExeCommand("UPDATE SISTEMA_CONFIG SET ID_Ticket = 900000001");
    sqlite3_trace_v2(lig.db, SQLITE_TRACE_STMT, anota, nullptr);
    cobra(1);
    sqlite3_trace_v2(lig.db, 0, nullptr, nullptr);
    QList<sqlite3_stmt *> prontos;
    for (const QString &sql : std::as_const(comandos)) {
        prontos << nullptr;
        if (sqlite3_prepare_v2(lig.db, sql.toUtf8(), -1, &prontos.last(), nullptr)) qFatal("%s", sqlite3_errmsg(lig.db));
    }
    const double r = razao([] { cobra(20); },
                           [&] {
                               const qint64 n = base.Executa("SELECT ID_LANCTO FROM CONTADOR").valor("ID_LANCTO").toLongLong();
                               for (int i = 0; i < 20; ++i)
                                   for (sqlite3_stmt *s : prontos) {
                                       if (sqlite3_bind_parameter_count(s)) sqlite3_bind_int64(s, 1, n - 700000001 + 10 * i);
                                       while (sqlite3_step(s) == SQLITE_ROW)
                                           ;
                                       if (sqlite3_reset(s)) qFatal("%s", sqlite3_errmsg(lig.db));
                                   }
                           });
    for (sqlite3_stmt *s : prontos) sqlite3_finalize(s);
    if (base.Executa("SELECT (SELECT count(*) FROM SE_SELOS WHERE CD_SITUACAO = 1) - (SELECT count(*) FROM SE_LANCAMENTO) AS n")
            .valor("n")
            .toInt())
        qFatal("the statements did not do the same");
    return r;
}
