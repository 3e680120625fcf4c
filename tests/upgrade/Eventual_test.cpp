#include "escritorio.h"
#include "platform/Estacao.h"
#include "platform/clsLigacao.h"
#include "upgrade/Eventual.h"
#include "upgrade/esquema.h"

static const char fecha[] = "Devido às atualizações o sistema será fechado!!\n"
                            "Este procedimento é normal e pode ocorrer outras vezes, clique no ícone novamente.";

/// An office whose databases stand at an earlier version.
class Escada : public Escritorio {
protected:
    Escada() { Estacao::relogioNoTeste = QDateTime(QDate(2017, 5, 2), QTime(8, 0)); }

    void monta(int versao)
    {
        for (int banco = 0; banco <= int(Banco::Lavratura); ++banco)
            montaBanco(Banco(banco), banco == int(Banco::TMP) ? 20 : versao);
        le(versao ? QString("INSERT INTO SISTEMA_CONFIG (versao_banco) VALUES (%1)").arg(versao)
                  : "INSERT INTO SISTEMA_CONFIG (cd_serventia) VALUES (6000)");
        le("INSERT INTO RC_USUARIO (VERSAO_BANCO) VALUES (20)");
    }

    void montaBanco(Banco banco, int versao)
    {
        abrePastas(m_antiga.path(), m_antiga.path());
        QFile::remove(m_antiga.filePath(bancos[int(banco)].arquivo));
        ASSERT_TRUE(criaBanco(int(banco), comandosDoEsquema(banco, versao)));
    }

    /// Tables with their columns, and indexes, in whatever order they came to be.
    static QStringList tabelas(const QString &banco)
    {
        clsBaseRc base(Banco::RC);
        QStringList nomes;
        for (const auto &l : base.Executa(
                 QString("SELECT t.name || '.' || c.name || ' ' || c.type || ' ' || coalesce(c.dflt_value, '') || c.pk AS n "
                         "FROM %1.sqlite_schema t, pragma_table_info(t.name, '%1') c WHERE t.type = 'table' "
                         "UNION ALL SELECT sql FROM %1.sqlite_schema WHERE type = 'index' ORDER BY n")
                     .arg(banco)))
            nomes << l["n"];
        return nomes;
    }

    /// Against a database made anew at that version.
    void confere(Banco banco, int versao = 9999)
    {
        le("ATTACH ':memory:' AS novo");
        for (QString comando : comandosDoEsquema(banco, versao))
            le(comando.replace("CREATE TABLE ", "CREATE TABLE novo.").replace("INDEX ", "INDEX novo."));
        EXPECT_EQ(tabelas(bancos[int(banco)].esquema).join('\n'), tabelas("novo").join('\n'));
        le("DETACH novo");
    }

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
        for (int banco = 0; banco <= int(Banco::Lavratura); ++banco)
            if (banco != int(Banco::TMP)) confere(Banco(banco), versao + 1);
    }
    EXPECT_TRUE(Eventual::AtualizaVersaoBanco());
}

TEST_F(Escada, osDegrausCuidamDasLinhas)
{
    const struct {
        int versao;
        const char *antes, *consulta, *depois;
    } casos[] = {
        {102, "INSERT INTO SE_ATOS (CD_ATO, CD_CORREGEDORIA) VALUES (110, '77'), (115, 'EQLG29'), (116, 'EQLG29')",
         "SELECT CD_ATO, CD_CORREGEDORIA, QTDE_SELO, nu_ato FROM SE_ATOS, CONTADOR", "110|77||112 111|EQLG29|1|112"},
        {109, "DELETE FROM SE_ATOS_GRUPO", "SELECT count(*) FROM SE_ATOS_GRUPO", "0"},
        {109, "INSERT INTO SE_ATOS_GRUPO (ID, CD_GRUPO, CD_ATO) VALUES (113, 70, 71)", "SELECT ID, CD_ATO FROM SE_ATOS_GRUPO",
         "113|71 152|13"},
        {113, "INSERT INTO SE_ATOS (CD_ATO, VALOR_ATO, VALOR_FUNEMP) VALUES (1, 88.19, 3.49), (2, 10, NULL)",
         "SELECT CD_ATO, round(VALOR_ATO, 2), VALOR_FUNCAD FROM SE_ATOS", "1|91,68|3,49 2|10|0"},
        {115, "INSERT INTO SISTEMA_ESTADO (cd_estado) VALUES ('RO'), ('ET'), ('ZZ')",
         "SELECT cd_estado, CodigoUfIBGE FROM SISTEMA_ESTADO UNION ALL SELECT count(DISTINCT CodMunicCompleto), "
         "max(CodMunicCompleto) "
         "FILTER (WHERE NomeUF = 'Tocantins' AND NomeMunicipio = 'PAU D´ARCO' COLLATE PT) FROM SISTEMA_CIDADE_IBGE",
         "RO|11 ET|98 ZZ| 5570|1716307"},
        {118, "INSERT INTO OBITO (ID) VALUES (1), (2)", "SELECT STATUS_CRC FROM OBITO", "I I"},
        {119, "INSERT INTO CASAMENTO (nu_sequencia, STATUS_CRC) VALUES (1, 'G'), (2, NULL)", "SELECT STATUS_CRC FROM CASAMENTO",
         "G I"},
        {131, "UPDATE SISTEMA_CONFIG SET cd_serventia = 5621, nu_codigoServentia_CNJ = '123456 '",
         "SELECT cd_serventia, cd_caixa_postal FROM SISTEMA_CONFIG", "123456|cart123456"},
        {131, "UPDATE SISTEMA_CONFIG SET cd_serventia = 5621, cd_caixa_postal = 'cartX', nu_codigoServentia_CNJ = ' '",
         "SELECT cd_serventia, cd_caixa_postal FROM SISTEMA_CONFIG", "5621|cartX"},
    };
    monta(132);
    le("INSERT INTO CONTADOR (nu_ato) VALUES (111)");
    for (const auto &c : casos) {
        SCOPED_TRACE(c.versao);
        le("DELETE FROM SE_ATOS");
        le(QString("UPDATE SISTEMA_CONFIG SET versao_banco = %1").arg(c.versao));
        le(c.antes);
        if (c.versao != 119) espera(fecha);
        Eventual::AtualizaVersaoBanco();
        EXPECT_EQ(le(c.consulta), c.depois);
    }
}

TEST_F(Escada, degrauInteiroOuNenhum)
{
    monta(118);
    le("INSERT INTO OBITO (ID) VALUES (1)");
    le("CREATE TRIGGER cheio BEFORE UPDATE ON SISTEMA_CONFIG BEGIN SELECT RAISE(ABORT, 'disco cheio'); END");
    espera("UPDATE SISTEMA_CONFIG SET versao_banco = ?\ndisco cheio");
    EXPECT_TRUE(Eventual::AtualizaVersaoBanco()); // the clerk works on, and the next start tries again
    confere(Banco::OB, 118);

    le("DROP TRIGGER cheio");
    espera(fecha);
    EXPECT_FALSE(Eventual::AtualizaVersaoBanco());
    EXPECT_EQ(le("SELECT STATUS_CRC FROM OBITO"), "I");
}

TEST_F(Escada, bancosSemVersao)
{
    monta(0);
    le("INSERT INTO SE_ATOS (CD_ATO, NO_DESCRICAO, NU_PAGO, NU_ISENTO) VALUES (0, 'Nenhum', 1, 0), (5, 'Certidão', 0, 1), "
       "(11, 'Certidão', 0, 1), (12, 'Busca', 0, 0), (13, 'Guia', 1, 0), (60, 'Procuração', 0, 0), (61, 'Habilitação', 1, 0)");
    EXPECT_TRUE(Eventual::AtualizaVersaoBanco());
    EXPECT_EQ(le("SELECT CD_ATO, TIPO_SELO, QTDE_SELO FROM SE_ATOS"), "0|0|0 5|4|1 11|2|1 12|3|0 13|1|1 60|1|1 61|3|10");
    EXPECT_EQ(le("SELECT versao_banco FROM SISTEMA_CONFIG"), "1");
}

TEST_F(Escada, bancoDaEstacaoSobeDeUmaVez)
{
    monta(132);
    for (const int versao : {0, 1, 5, 9, 16, 19}) {
        SCOPED_TRACE(versao);
        montaBanco(Banco::TMP, versao);
        le(versao ? QString("INSERT INTO RC_USUARIO (VERSAO_BANCO) VALUES (%1)").arg(versao)
                  : "INSERT INTO RC_USUARIO (no_usuario) VALUES ('ANA')");
        if (versao == 16) le("CREATE TABLE tmp.TMP_OB_ADVFISC (FOLHA INTEGER)");
        EXPECT_TRUE(Eventual::AtualizaVersaoBanco());
        EXPECT_EQ(le("SELECT VERSAO_BANCO FROM RC_USUARIO"), "20");
        confere(Banco::TMP);
    }
}

TEST_F(Escada, tabelaDe2017SoNoSeuAno)
{
    Estacao::relogioNoTeste = QDateTime(QDate(2018, 1, 2), QTime(8, 0));
    monta(129);
    EXPECT_TRUE(Eventual::AtualizaVersaoBanco());
    EXPECT_EQ(le("SELECT versao_banco FROM SISTEMA_CONFIG"), "129");
}

TEST_F(Escada, linhasRepetidasFicam)
{
    monta(132);
    le("DROP INDEX fi.unico_LOTES");
    le("PRAGMA fi.user_version = 0"); // not looked at yet
    le("INSERT INTO SE_LOTES (cd_lote, ano_cad) VALUES (1, '12'), (1, '12'), (2, NULL), (2, NULL)");
    EXPECT_TRUE(Eventual::AtualizaVersaoBanco());
    EXPECT_EQ(le("SELECT sql FROM fi.sqlite_schema WHERE name = 'unico_LOTES'"),
              "CREATE INDEX unico_LOTES ON SE_LOTES(cd_lote, ano_cad)");
}

TEST_F(Escada, bancoCortadoNaoRenasceVazio)
{
    monta(132);
    abrePastas("", "");
    QFile::resize(m_antiga.filePath("NA.MDB"), 0);
    abrePastas(m_antiga.path(), m_antiga.path());
    EXPECT_TRUE(Eventual::AtualizaVersaoBanco());
    EXPECT_EQ(QFileInfo(m_antiga.filePath("NA.MDB")).size(), 0);
}
