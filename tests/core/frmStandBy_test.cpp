#include "core/frmStandBy.h"
#include "escritorio.h"
#include "platform/Ajustes.h"

TEST_F(Escritorio, listaDeCartoriosEntraInteiraOuFicaAAntiga)
{
    const auto atualiza = [] {
        const auto f = janela<frmStandBy>();
        f->setWindowModality(Qt::ApplicationModal);
        f->show();
        EXPECT_TRUE(QTest::qWaitFor([&] { return f->isHidden(); }));
    };
    const QString servidor = qEnvironmentVariable("VESSORA_UNIDADES") + "/servidor";
    QFile(servidor).open(QIODevice::WriteOnly);
    Ajustes::grava("ListaCartorios/Driver", "QSQLITE");
    Ajustes::grava("ListaCartorios/Conexao", servidor);
    le("INSERT INTO CARTORIOS_CRC_NACIONAL (numero_cnj, nome) VALUES ('1', 'Antigo')");
    espera("Não foi possível obter a Lista de Cartórios .");
    atualiza();
    EXPECT_EQ(le("SELECT nome FROM CARTORIOS_CRC_NACIONAL"), "Antigo");

    le("ATTACH '" + servidor + "' AS servidor");
    le("CREATE TABLE servidor.CARTORIOS_CRC_NACIONAL AS SELECT * FROM main.CARTORIOS_CRC_NACIONAL");
    le("UPDATE servidor.CARTORIOS_CRC_NACIONAL SET nome = ' Pau D''Alho ', uf = 'PE'");
    le("DETACH servidor");
    espera("Lista de Cartórios atualizada com SUCESSO!!!.1 registros...");
    atualiza();
    EXPECT_EQ(le("SELECT numero_cnj, nome, uf FROM CARTORIOS_CRC_NACIONAL"), "1|Pau D´Alho|PE");
}
