#include "grande.h"
#include "platform/clsBaseRc.h"
#include "platform/clsJanela.h"
#include "platform/clsLigacao.h"
#include "startup/instalacao.h"
#include <QDir>
#include <QSet>

static constexpr int pequeno = 10000, grande = 1000000;

static void usaUnidades(const QString &pasta)
{
    qputenv("VESSORA_UNIDADES", pasta.toUtf8());
    abrePastas("", "");
}

/// Goes to the office of that size; the first visit makes it, and the first with a book fills that.
static void entra(const QString &pasta, const LivroGrande &livro, int registros)
{
    static QSet<std::pair<QString, LivroGrande>> cheios;
    const bool novo = QDir().mkdir(pasta);
    usaUnidades(pasta);
    const QString erro =
        novo ? Instalacao::criaCartorio('C', {"Cartório Silva", "Ana Silva", "Vitória-ES", "123456", "segredo"}) : "";
    if (!erro.isEmpty()) qFatal("%s", qPrintable(erro));
    if (cheios.contains({pasta, livro})) return;
    cheios.insert({pasta, livro});
    const QString numeros = QString("WITH r(i) AS (SELECT 1 UNION ALL SELECT i + 1 FROM r WHERE i < %1) ").arg(registros);
    for (const QString &sql : livro) clsBaseRc(Banco::RC).ExeCommand(numeros + sql);
}

static int paginasDesdeAUltimaVez()
{
    int paginas = 0, pico = 0;
    sqlite3_db_status(lig.db, SQLITE_DBSTATUS_CACHE_MISS, &paginas, &pico, true);
    return paginas;
}

double paginasNoGrande(const LivroGrande &livro, const std::function<void()> &trabalho)
{
    respondeSemTela = [](const QString &texto) -> QVariant { qFatal("%s", qPrintable(texto)); }; // nobody would answer
    const QString unidades = qEnvironmentVariable("VESSORA_UNIDADES");
    const auto paginas = [&](int registros) {
        entra(unidades + '/' + QString::number(registros), livro, registros);
        abrePastas("", "");
        if (!lig.conecta(int(Banco::RC))) qFatal("no connection");
        paginasDesdeAUltimaVez(); // the schemas are the same in both, and would flatter the ratio
        trabalho();
        return paginasDesdeAUltimaVez();
    };
    const int poucas = paginas(pequeno), muitas = paginas(grande);
    std::printf("    %d pages : %d\n", muitas, poucas);
    usaUnidades(unidades);
    return double(muitas) / poucas;
}
