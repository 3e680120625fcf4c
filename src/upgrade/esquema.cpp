#include "upgrade/esquema.h"
#include "core/dados.h"
#include "platform/clsBaseRc.h"
#include "platform/clsLigacao.h"
#include <QCryptographicHash>
#include <QFile>
#include <QRegularExpression>
#include <QtEndian>

enum { NoBanco, Tabela, Coluna, Tipo, Indice, Desde }; // columns of the list; a line may end behind its type

static const QList<QStringList> &lista()
{
    static const QList<QStringList> l = leTabela("esquema");
    return l;
}

/// A hash of the list, kept as the database's user_version: while it is the same there, the start need not look at every table.
static quint32 resumo(Banco banco, int versao)
{
    QFile arquivo(":/dados/esquema.tsv"); // as one text: taking it apart would cost as much as looking
    arquivo.open(QIODevice::ReadOnly);
    const QByteArray texto = arquivo.readAll() + QByteArray::number(int(banco)) + ' ' + QByteArray::number(versao);
    return qFromBigEndian<quint32>(QCryptographicHash::hash(texto, QCryptographicHash::Sha1).constData()) >> 1;
}

QStringList comandosDoEsquema(Banco banco, int versao, const QSet<QString> &tem)
{
    const QString esquema = tem.isEmpty() ? "" : QString(bancos[int(banco)].esquema) + '.'; // a new database is open alone
    QMap<QString, QStringList> tabelas, indices;                                            // to be created, with their columns
    QStringList comandos;
    for (const QStringList &c : lista()) {
        if (c[NoBanco].toInt() != int(banco) || c.value(Desde).toInt() > versao) continue;
        const QString coluna = c[Coluna] + ' ' + c[Tipo];
        if (!tem.contains(c[Tabela].toUpper()))
            tabelas[c[Tabela]] << coluna;
        else if (!tem.contains((c[Tabela] + '.' + c[Coluna]).toUpper()))
            comandos << "ALTER TABLE " + esquema + c[Tabela] + " ADD COLUMN " + coluna;
        for (const QString &indice : c.value(Indice).split(' ', Qt::SkipEmptyParts))
            if (!tem.contains(indice.toUpper())) indices[indice + " ON " + c[Tabela]] << c[Coluna];
    }
    for (const auto &[tabela, colunas] : tabelas.asKeyValueRange())
        comandos << "CREATE TABLE " + esquema + tabela + '(' + colunas.join(", ") + ')';
    for (const auto &[indice, colunas] : indices.asKeyValueRange())
        comandos << (indice.startsWith("unico") ? "CREATE UNIQUE INDEX " : "CREATE INDEX ") + esquema + indice + '(' +
                        colunas.join(", ") + ')';
    return comandos << QString("PRAGMA %1user_version = %2").arg(esquema).arg(resumo(banco, versao));
}

static QStringList faltam(Banco banco, int versao)
{
    clsBaseRc base(banco);
    const QString esquema = bancos[int(banco)].esquema;
    QSet<QString> tem;
    for (const auto &nome : base.Executa(QString("SELECT upper(name) AS n FROM %1.sqlite_schema UNION ALL "
                                                 "SELECT upper(t.name || '.' || c.name) FROM %1.sqlite_schema t, "
                                                 "pragma_table_info(t.name, '%1') c WHERE t.type = 'table'")
                                             .arg(esquema)))
        tem << nome["n"];
    return comandosDoEsquema(banco, versao, tem);
}

void completaEsquema(Banco banco, int versao)
{
    if (!falhaDoBanco(int(banco)).isEmpty()) return; // missing or cut: the start names it, an empty one never stands in
    clsBaseRc base(banco);
    const QString marca = QString("PRAGMA %1.user_version").arg(bancos[int(banco)].esquema);
    if (base.Executa(marca).valor(0, 0).toUInt() == resumo(banco, versao)) return;
    clsTransacao t({banco});
    for (QString comando : faltam(banco, versao)) {
        // An older office may have two rows where now there is one: it gets the index without the rule.
        static const QRegularExpression unico("UNIQUE .* ON (\\w+)\\((.*)\\)");
        if (const auto m = unico.match(comando); m.hasMatch()) {
            const QString colunas = m.captured(2);
            const QString repetidas = QString("SELECT 1 FROM %1 WHERE %2 IS NOT NULL GROUP BY %3 HAVING count(*) > 1 LIMIT 1")
                                          .arg(m.captured(1), QString(colunas).replace(", ", " || "), colunas);
            if (base.Executa(repetidas).RecordCount()) comando.remove("UNIQUE ");
        }
        base.ExeCommand(comando);
    }
    t.grava();
}
