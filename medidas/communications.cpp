#include "ServidorFtp.h"
#include "communications/clsIntranet.h"
#include "communications/indice.h"
#include "medidas.h"
#include "platform/Caminhos.h"
#include "platform/clsArquivoTexto.h"
#include "platform/clsLigacao.h"
#include <QSaveFile>
#include <QScopedValueRollback>

MEDIDA("sending 200 notice files : a bare loop over the same connection", 1.5)
{
    using namespace Comunicacao;
    const ServidorFtp servidor("Intranet");
    const QScopedValueRollback<decltype(respondeSemTela)> semMensagens(respondeSemTela, [](const QString &) { return true; });
    const QByteArray aviso(493, 'A');
    const QString pasta = Caminhos::nativo(pastaDeSaida(Ato::Casamento)) + '/';
    const auto enche = [&] { // both fill the outbox, so that both pay for it
        QStringList nomes;
        for (int i = 1; i <= 200; ++i) {
            nomes << NomeDoAviso{Ato::Casamento, 6001, 6002, i}.texto();
            QFile arquivo(pasta + nomes.last());
            arquivo.open(QIODevice::WriteOnly);
            arquivo.write(aviso);
        }
        return nomes;
    };
    QLabel rotulo;
    QProgressBar barra;
    const auto nosso = [&] {
        enche();
        clsIntranet().EnviaComunic(Ato::Casamento, {&rotulo, &rotulo, &rotulo, &barra, &barra});
        if (!QDir(pasta).isEmpty()) qFatal("the notices were not sent");
    };
    return razao(nosso, [&] {
        clsFtp ftp("Intranet");
        for (const QString &nome : enche()) ftp.envia(aviso, "/intranet/6002/" + nome, {}, "/intranet/envio/" + nome);
    });
}

static void indiceSimples()
{
    sqlite3_stmt *s = nullptr;
    sqlite3_prepare_v2(lig.db,
                       "SELECT ID, cd_registro, nu_livro, nu_folha, no_pessoa, no_mae, dt_nascimento "
                       "FROM NASCIMENTO JOIN NA_PAIS USING (ID)",
                       -1, &s, nullptr);
    const auto coluna = [&](int i) {
        return QString::fromUtf8(reinterpret_cast<const char *>(sqlite3_column_text(s, i))).toHtmlEscaped();
    };
    QSaveFile arquivo(Caminhos::nativo(IndiceWeb::pasta() + "\\simples.xml"));
    arquivo.open(QIODevice::WriteOnly);
    while (sqlite3_step(s) == SQLITE_ROW) {
        const QString dia = coluna(6);
        arquivo.write(para1252(" <NA>\r\n <ID>" + coluna(0) + "</ID>\r\n <TO>" + coluna(1) + "</TO>\r\n <LO>" + coluna(2) +
                               "</LO>\r\n <FA>" + coluna(3) + "</FA>\r\n <NP>" + coluna(4) + "</NP>\r\n <NM>" + coluna(5) +
                               "</NM>\r\n <DT>" + dia.mid(6) + '-' + dia.mid(3, 2) + '-' + dia.left(2) +
                               "</DT>\r\n <CD>123</CD>\r\n </NA>\r\n"));
    }
    sqlite3_finalize(s);
    arquivo.commit();
    sqlite3_exec(lig.db, "UPDATE NASCIMENTO SET INDICE = 1", nullptr, nullptr, nullptr);
}

MEDIDA("first index of 500,000 births : the same text and marks in one loop", 2)
{
    clsBaseRc base(Banco::NA);
    base.ExeCommand("WITH RECURSIVE n(i) AS (SELECT 1 UNION ALL SELECT i + 1 FROM n WHERE i < 500000) "
                    "INSERT INTO NASCIMENTO (ID, cd_registro, nu_livro, nu_folha, no_pessoa, dt_nascimento) "
                    "SELECT 80000000 + i, i, '012 A', '034', 'JOÃO DA CONCEIÇÃO', '09/04/1999' FROM n");
    base.ExeCommand("INSERT INTO NA_PAIS (ID, no_mae) SELECT ID, 'EVA FERNANDES' FROM NASCIMENTO WHERE ID > 80000000");
    const auto desmarca = [&] { base.ExeCommand("UPDATE NASCIMENTO SET INDICE = 0"); };
    const auto nosso = [&] {
        desmarca();
        if (!IndiceWeb::sbGeraIndice(IndiceWeb::Alcance::Tudo).value_or(0)) qFatal("the index was not written");
    };
    const double medida = razao(nosso, [&] {
        desmarca();
        indiceSimples();
    });
    for (const char *tabela : {"NA_PAIS", "NASCIMENTO"})
        base.ExeCommand(QString("DELETE FROM %1 WHERE ID > 80000000").arg(tabela));
    return medida;
}
