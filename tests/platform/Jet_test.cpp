#include "escritorio.h"
#include "platform/Caminhos.h"
#include "platform/Jet.h"

TEST_F(Escritorio, leBancoDeOutraInstalacao)
{
    const QString exemplo = QCoreApplication::applicationDirPath() + "/../../shared/dados/exemplo.mdb",
                  cortado = "C:\\cortado.mdb";
    if (!QFile::exists(exemplo)) GTEST_SKIP() << "no sample database beside this clone: nothing tries to read a Jet file";
    Jet jet;
    ASSERT_TRUE(jet.abre(exemplo));
    QStringList linhas;
    for (const auto &linha : jet.Executa("SELECT * FROM DateTest WHERE IDCol BETWEEN ? AND ?", {2, 6}))
        linhas << linha["DateTimeCol"] + ' ' + linha["DateCol"] + ' ' + linha["LongTextCol"];
    EXPECT_EQ(linhas,
              QStringList({"01/01/9999 01/01/9999 Year 9999", "01/01/1898 01/01/1899 Pre-1900 years",
                           "01/01/0632 01/01/0633 Pre-1000 years", "02/12/2021 02/12/2021 Escaped new line \\r\\n in field",
                           "02/12/2021 02/12/2021 New line\r\nin field"}));
    jet.indexa("DateTest", "IDCol");
    EXPECT_TRUE(jet.Executa("EXPLAIN QUERY PLAN SELECT * FROM DateTest WHERE IDCol = 2")["detail"].contains("INDEX"));

    QFile::copy(exemplo, Caminhos::nativo(cortado));
    QFile::setPermissions(Caminhos::nativo(cortado), QFile::ReadOwner | QFile::WriteOwner);
    QFile::resize(Caminhos::nativo(cortado), 60000);
    EXPECT_FALSE(jet.abre(cortado));
    EXPECT_FALSE(jet.Executa("SELECT * FROM DateTest")); // nothing left of the one before
}

TEST_F(Escritorio, leBancoJaConvertido)
{
    Jet jet;
    EXPECT_FALSE(jet.abre("C:\\falta.mdb"));
    ASSERT_TRUE(jet.abre(qEnvironmentVariable("VESSORA_UNIDADES") + "/r/Vessora/BancoDeDados/RC.MDB"));
    EXPECT_EQ(jet.Executa("SELECT no_estado FROM SISTEMA_ESTADO WHERE cd_estado = 'AC'")["no_estado"], "Acre");
}
