#include "core/sessao.h"
#include "escritorio.h"
#include "platform/Estacao.h"
#include "upgrade/Eventual.h"
#include "upgrade/esquema.h"
#include <QDir>

static const char fecha[] = "Devido às atualizações o sistema será fechado!!\n"
                            "Este procedimento é normal e pode ocorrer outras vezes, clique no ícone novamente.";

/// An office whose banks stand at an earlier version.
class Escada : public Escritorio {
protected:
    Escada() { Estacao::relogioNoTeste = QDateTime(QDate(2017, 5, 2), QTime(8, 0)); }

    void monta(int versao, int temporario = 20)
    {
        abrePastas(m_antiga.path(), m_antiga.path());
        for (const QString &arquivo : QDir(m_antiga.path()).entryList(QDir::Files)) QFile::remove(m_antiga.filePath(arquivo));
        for (int banco = 0; banco <= int(Banco::Lavratura); ++banco)
            ASSERT_TRUE(criaBanco(banco, comandosDoEsquema(Banco(banco), banco == int(Banco::TMP) ? temporario : versao)));
        le(versao ? QString("INSERT INTO SISTEMA_CONFIG (versao_banco) VALUES (%1)").arg(versao)
                  : "INSERT INTO SISTEMA_CONFIG (cd_serventia) VALUES (6000)");
        le(temporario ? QString("INSERT INTO RC_USUARIO (VERSAO_BANCO) VALUES (%1)").arg(temporario)
                      : "INSERT INTO RC_USUARIO (no_usuario) VALUES ('ANA')");
    }

    /// Tables with their columns, and indexes, in whatever order they came to be.
    static QStringList tabelas(const QString &banco)
    {
        clsBaseRc base;
        base.Conecta(0);
        QStringList nomes;
        for (const auto &l : base.Executa(
                 QString("SELECT t.name || '.' || c.name || ' ' || c.type || ' ' || coalesce(c.dflt_value, '') || c.pk AS n "
                         "FROM %1.sqlite_schema t, pragma_table_info(t.name, '%1') c WHERE t.type = 'table' "
                         "UNION ALL SELECT sql FROM %1.sqlite_schema WHERE type = 'index' ORDER BY n")
                     .arg(banco)))
            nomes << l["n"];
        return nomes;
    }

    /// Every bank against one made anew at that version.
    void confere(int versao)
    {
        const char *esquemas[] = {"main", "na", "ca", "ob", "tmp", "fi", "livroe", "notas", "lavratura"};
        for (int banco = 0; banco <= int(Banco::Lavratura); ++banco) {
            le("ATTACH ':memory:' AS novo");
            for (QString comando : comandosDoEsquema(Banco(banco), versao))
                le(comando.replace("CREATE TABLE ", "CREATE TABLE novo.").replace("INDEX ", "INDEX novo."));
            EXPECT_EQ(tabelas(esquemas[banco]).join('\n'), tabelas("novo").join('\n'));
            le("DETACH novo");
        }
    }

private:
    QTemporaryDir m_antiga;
};

TEST_F(Escada, cadaDegrauLevaAoEsquemaSeguinte)
{
    monta(96);
    for (int versao = 96; versao < 132; ++versao) {
        SCOPED_TRACE(versao);
        const bool segue = versao == 119 || (versao >= 123 && versao <= 125) || versao == 130;
        if (!segue) espera(fecha);
        EXPECT_EQ(Eventual::AtualizaVersaoBanco(), segue);
        EXPECT_EQ(le("SELECT versao_banco FROM SISTEMA_CONFIG"), QString::number(versao + 1));
        confere(versao + 1);
    }
    EXPECT_TRUE(Eventual::AtualizaVersaoBanco());
}
