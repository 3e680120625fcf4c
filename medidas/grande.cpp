#include "grande.h"
#include "fees_seals/cobranca.h"
#include "models/copiaModelos.h"
#include "platform/Estacao.h"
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

LivroGrande selosDosRegistros(const QString &livro, const QString &folha)
{
    const QString lote = "(i - 1) / 10000 + 1";
    return {
        "INSERT INTO SE_SELOS (NU_SELO, ANO_CAD, CD_LOTE, CD_SITUACAO, cd_ato, id_lancto, NU_TERMO, NU_LIVRO, NU_FOLHA, "
        "DT_LANCTO) SELECT printf('A%07d', i), '19', " +
            lote + ", 1, 63, i, printf('%06d', i), " + livro + ", " + folha + ", date('2019-01-01', (i / 40) || ' days') FROM r",
        "INSERT INTO SE_LOTES (cd_lote, ano_cad, CD_TIPO, cd_situacao) SELECT DISTINCT " + lote + ", '19', 4, 2 FROM r",
        "INSERT INTO SE_SELOS (NU_SELO, ANO_CAD, CD_LOTE, CD_SITUACAO) SELECT printf('B%07d', i), '19', 900, 0 FROM r LIMIT 100",
        "INSERT INTO SE_LOTES (cd_lote, ano_cad, CD_TIPO, cd_situacao) VALUES (900, '19', 4, 0)",
        "INSERT INTO SE_LANCAMENTO (ID, DT_MOVTO) SELECT i, date('2019-01-01', (i / 40) || ' days') FROM r",
        "UPDATE CONTADOR SET ID_LANCTO = (SELECT max(i) + 1 FROM r)",
        "UPDATE SE_ATOS SET VALOR_EMOL = 16.57, valor_ato = 20.72, tipo_selo = 4 WHERE cd_ato = 63"};
}

void cobraCertidao(const QString &termo, const QString &livro, const QString &folha)
{
    Cobranca cobranca;
    cobranca.termo = termo;
    cobranca.livro = livro;
    cobranca.folha = folha;
    cobranca.dtLancto = Estacao::hoje();
    cobranca.ato = 63;
    if (!cobranca.impedimento().isEmpty() || !cobranca.grava()) qFatal("not charged");
}

void imprimeCertidao(ModeloDe de, const QString &modelo)
{
    FontesModelo fontes;
    carregaRegistro(tipoModelo(de), 5000, fontes);
    fontes.selos = {{"A0005000", "19", 1}};
    if (!mesclaModelos({pastaModelos() + modelo}, fontes, 1, false).contains("DA CONCEI")) qFatal("not printed");
}
