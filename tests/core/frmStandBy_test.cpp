#include "core/windows/frmStandBy.h"
#include "death/frmObito.h"
#include "escritorio.h"
#include "marriage/frmComunicNoiva.h"
#include "platform/Ajustes.h"
#include <QScopedValueRollback>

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

    // The windows that choose a national office fetch the list, too, and keep their choice.
    const QScopedValueRollback semAtendente(atendeNoTeste, {}); // the wait window closes by itself
    const auto pelaJanela = [this](ctlCombo *uf, ctlCombo *cartorios, QPushButton *botao) {
        le("UPDATE CARTORIOS_CRC_NACIONAL SET nome = 'Antigo'");
        uf->setTexto("PE");
        cartorios->setIndice(0);
        espera("Lista de Cartórios atualizada com SUCESSO!!!.1 registros...");
        botao->click();
        EXPECT_EQ(cartorios->texto().section(" -", 0, 0), "Pau D´Alho");
    };
    const auto obito = janela<frmObito>();
    pelaJanela(obito->cmbUfNacionalNA, obito->cmbCartNacionalNA, obito->cmdAtualizaCRCCA);
    const auto noiva = janela<frmComunicNoiva>();
    pelaJanela(noiva->nascimento.ufNacional, noiva->nascimento.cartorioNacional, noiva->nascimento.atualiza);
}
