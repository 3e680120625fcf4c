#include "medidas.h"
#include "platform/clsLigacao.h"
#include "platform/clsTransacao.h"
#include "security_paper/papel.h"

MEDIDA("a batch of 100,000 sheets of security paper : the same inserts", 1.5)
{
    constexpr int folhas = 100'000;
    int lote = 0;
    const auto nosso = [&] {
        QString motivo;
        ++lote;
        if (!PapelSeguranca::gravaLote({lote, "AB", lote * folhas, (lote + 1) * folhas - 1}, motivo)) qFatal("no batch");
    };
    return razao(nosso, [&] {
        ++lote;
        sqlite3_stmt *s = nullptr;
        clsTransacao t({Banco::FI});
        sqlite3_prepare_v2(
            lig.db, "INSERT INTO SE_CONSUMO_PAPEL (nu_papel, cd_ato, cd_lote, cd_situacao) VALUES (printf('AB%09d', ?), 0, ?, 0)",
            -1, &s, nullptr);
        sqlite3_bind_int(s, 2, lote);
        for (int i = 0; i < folhas; ++i) {
            sqlite3_bind_int(s, 1, lote * folhas + i);
            if (sqlite3_step(s) != SQLITE_DONE) qFatal("%s", sqlite3_errmsg(lig.db));
            sqlite3_reset(s);
        }
        sqlite3_finalize(s);
        t.grava();
    });
}
