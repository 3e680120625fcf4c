#include "fees_seals/lotes.h"
#include "medidas.h"
#include "platform/clsBaseRc.h"
#include "platform/clsLigacao.h"

MEDIDA("a lot of 100,000 seals : the same rows through bare SQLite", 1.5)
{
    if (!lig.conecta(int(Banco::FI))) qFatal("no connection"); // the plain side runs first
    int ano = 0;                                               // the numbers return every year
    const auto nosso = [&] {
        QString motivo;
        if (!gravaLote({{"cd_lote", 1},
                        {"ano_cad", QString::number(++ano)},
                        {"cd_ccl", "ABC"},
                        {"selo_inicial", 0},
                        {"selo_final", 99999}},
                       motivo))
            qFatal("the lot was not stored: %s", qPrintable(motivo));
    };
    return razao(nosso, [&] {
        const QByteArray lote = QByteArray::number(++ano);
        sqlite3_exec(lig.db, "BEGIN IMMEDIATE", nullptr, nullptr, nullptr);
        sqlite3_exec(lig.db, "INSERT INTO SE_LOTES (cd_lote, ano_cad) VALUES (1, '" + lote + "')", nullptr, nullptr, nullptr);
        sqlite3_stmt *s;
        sqlite3_prepare_v2(lig.db, "INSERT INTO SE_SELOS (NU_SELO, CD_ATO, CD_LOTE, ANO_CAD, CD_SITUACAO) VALUES (?, 0, 1, ?, 0)",
                           -1, &s, nullptr);
        sqlite3_bind_text(s, 2, lote, -1, SQLITE_STATIC);
        char selo[16];
        for (int i = 0; i < 100000; ++i) {
            snprintf(selo, sizeof selo, "ABC%05d", i);
            sqlite3_bind_text(s, 1, selo, -1, SQLITE_STATIC);
            sqlite3_step(s);
            sqlite3_reset(s);
        }
        sqlite3_finalize(s);
        sqlite3_exec(lig.db, "COMMIT", nullptr, nullptr, nullptr);
    });
}
