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
    clsBaseRc base(Banco::NA);
    for (const char *tabela : {"NASCIMENTO", "NA_PAIS", "NA_TESTEMUNHA", "NA_AVOS", "NA_DECLARANTE", "NA_ANOAVE"}) {
        const clsRegistros r = base.Executa(QString("SELECT * FROM %1 LIMIT 0").arg(tabela));
        for (const QString &coluna : r.colunas())
            if (coluna != "ID" && !coluna.startsWith("cd_gemeo"))
                n.tabelas[tabela][coluna] = r.tipo(coluna.toUtf8()) == clsRegistros::Texto ? QVariant("JOSÉ DA CONCEIÇÃO ")
                                                                                           : QVariant(QDate(2019, 5, 15));
    }
    respondeSemTela = [](const QString &texto) -> QVariant { qFatal("%s", qPrintable(texto)); }; // nobody would answer
    while (vezes--)
        if (!incluiNascimento(n, Lugar::Proximo, "INCLUSÃO.REG.NASC.Novo")) qFatal("not stored");
}

MEDIDA("a birth stored : the same statements, prepared once", 1.3)
{
    registra(1); // the statements are ready
    clsBaseRc base(Banco::NA);
    base.ExeCommand("UPDATE NA_SISTEMA SET CD_ID = 700000001, nu_registro = 800000001");
    const auto comVez = [](QString sql) {
        return sql.replace(QRegularExpression("\\b([78]0000000[12])\\b"), "(?1 + \\1)"); // identifier and term
    };
    return razaoDosComandos(registra, 100, comVez, [&] {
        return base.Executa("SELECT CD_ID - 700000001 AS n FROM NA_SISTEMA").valor("n").toLongLong();
    });
}

MEDIDA("400 births by eight workstations at once : by one", 1.25)
{
    constexpr int nascimentos = 400;
    const auto gravados = [] { return clsBaseRc(Banco::NA).Executa("SELECT count(*) FROM NASCIMENTO").valor(0, 0).toInt(); };
    const auto tempo = [&](int estacoes) {
        const int antes = gravados();
        abrePastas("", ""); // a connection does not survive a fork
        QElapsedTimer relogio;
        relogio.start();
        for (int i = 0; i < estacoes; ++i) {
            if (fork()) continue;
            registra(nascimentos / estacoes);
            _exit(0);
        }
        while (wait(nullptr) > 0)
            ;
        const auto passado = double(relogio.nsecsElapsed());
        if (gravados() != antes + nascimentos) qFatal("the workstations did not store all their births");
        return passado;
    };
    double uma = INFINITY, oito = INFINITY;
    for (int i = 0; i < 5; ++i) {
        uma = std::min(uma, tempo(1));
        oito = std::min(oito, tempo(8));
    }
    return oito / uma;
}
