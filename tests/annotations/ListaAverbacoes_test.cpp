#include "Pane.h"
#include "annotations/ListaAverbacoes.h"
#include "annotations/frmAlteraTituloAvb.h"
#include "escritorio.h"

namespace {
struct Registro : clsJanela {
    CONTROLES(ctlLista, lstTipoAvb)
    CONTROLES(ctlTextoLongo, txtTextoAvb)
    CONTROLES(QPushButton, cmdCriaNovaAVB)
    ListaAverbacoes averbacoes{
        this, Averbacao::Destino::Nascimento, lstTipoAvb, txtTextoAvb, cmdCriaNovaAVB, [] { return 10; }, [](const auto &) {}};
    Registro() : clsJanela("frmNascimento", "") { monta(coluna({lstTipoAvb, txtTextoAvb, cmdCriaNovaAVB})); }
};
} // namespace

TEST_F(Escritorio, listaDeAverbacoes)
{
    clsBaseRc base(Banco::FI);
    const auto averba = [&](int id, int destino, int registro, const QString &nome, const QString &texto, const QDate &dia) {
        base.ExeCommand("INSERT INTO AV_CADASTRO (ID, cd_destino, id_destino, NOME_AVB, CAIXA_AVB, TEXTO_AVB, DT_AVB) "
                        "VALUES (?, ?, ?, ?, 3, ?, ?)",
                        {id, destino, registro, nome, texto, dia});
    };
    averba(1, 1, 10, "Divórcio ", "Um.\r\nDois.", QDate(2020, 2, 1));
    averba(2, 1, 10, "Casamento", "Casou.", QDate(2010, 2, 1));
    averba(3, 2, 10, "de um casamento", "", QDate(2010, 2, 1));
    averba(4, 1, 0, "de ninguém", "", QDate(2010, 2, 1));

    const auto f = nova<Registro>();
    f->averbacoes.mostra(0);
    EXPECT_EQ(f->lstTipoAvb->count(), 0);
    f->averbacoes.mostra(10);
    ASSERT_EQ(f->lstTipoAvb->count(), 2);
    EXPECT_EQ(f->lstTipoAvb->texto(0), "Casamento (01/02/2010) - 3");
    EXPECT_EQ(f->averbacoes.marcadas(), QStringList({"Casou.", "Um.\r\nDois."}));
    EXPECT_EQ(f->averbacoes.nomesMarcadas(), QStringList({"Casamento", "Divórcio"}));
    {
        const Pane pane("FROM AV_CADASTRO");
        espera(Pane::aviso(queda::semLeitura));
        rotina([&] { f->averbacoes.mostra(10); });
        EXPECT_EQ(f->averbacoes.marcadas().size(), 2); // a failed read takes none from the certificate
    }

    mostra(f.get());
    f->lstTipoAvb->setIndice(1); // only looked at
    f->lstTipoAvb->setIndice(0);
    f->txtTextoAvb->setFocus();
    QTest::keyClick(f->txtTextoAvb, Qt::Key_End, Qt::ControlModifier);
    digita(" Ontem ");
    f->lstTipoAvb->setIndice(1);
    f->lstTipoAvb->setIndice(0);
    EXPECT_EQ(f->txtTextoAvb->texto(), "Casou. Ontem");
    base.ExeCommand("UPDATE AV_CADASTRO SET TEXTO_AVB = 'de outra estação' WHERE ID = 1");
    f->averbacoes.grava();
    EXPECT_EQ(le("SELECT TEXTO_AVB FROM AV_CADASTRO WHERE ID < 3 ORDER BY ID"), "de outra estação Casou. Ontem");
    f->averbacoes.gravadas();
    base.ExeCommand("UPDATE AV_CADASTRO SET TEXTO_AVB = 'Casou. Hoje' WHERE ID = 2");
    f->averbacoes.grava();
    EXPECT_EQ(le("SELECT TEXTO_AVB FROM AV_CADASTRO WHERE ID = 2"), "Casou. Hoje");
    EXPECT_EQ(f->averbacoes.marcadas()[0] + f->txtTextoAvb->texto(), "Casou. HojeCasou. Hoje");

    f->lstTipoAvb->setFocus();
    atende<frmAlteraTituloAvb>([](auto &t) { t.cmdRetorna->click(); });
    tecla(Qt::Key_F3);
    mostra(f.get());
    atende<frmAlteraTituloAvb>([this](auto &t) {
        EXPECT_EQ(t.txtTitulo->texto() + t.mskData->texto() + t.txtCaixa->texto() + t.txtPosicao->texto(),
                  "Casamento01/02/20103");
        t.txtTitulo->setText("D'Ávila");
        t.mskData->setText("31/02/2011");
        espera("Erro na Data!");
        t.cmdConfirma->click();
        t.mskData->setText("02/03/2011");
        t.txtCaixa->setText("12a");
        espera("Confirma Alteração?", false);
        t.cmdConfirma->click();
        espera("Confirma Alteração?");
        t.cmdConfirma->click();
    });
    tecla(Qt::Key_F3);
    EXPECT_EQ(f->lstTipoAvb->texto(0), "D'Ávila (02/03/2011) 12a");
    EXPECT_EQ(f->averbacoes.nomesMarcadas()[0], "D`Ávila"); // still printed
    EXPECT_EQ(le("SELECT NOME_AVB, DT_AVB, CAIXA_AVB, TERMO_AVB, TEXTO_AVB FROM AV_CADASTRO WHERE ID = 2"),
              "D`Ávila|02/03/2011|12|0|Casou. Hoje");
    f->averbacoes.mostra(0); // the next record
    EXPECT_EQ(f->txtTextoAvb->texto(), "");
    EXPECT_TRUE(f->txtTextoAvb->isReadOnly());
}

TEST_F(Escritorio, aSeparacaoReconciliadaNaoEImpressa)
{
    const auto f = nova<Registro>();
    ListaAverbacoes doCasamento(f.get(), Averbacao::Destino::Casamento, f->lstTipoAvb, f->txtTextoAvb, f->cmdCriaNovaAVB, {}, {});
    const auto averba = [&](const char *nome) {
        clsBaseRc(Banco::FI).ExeCommand("INSERT INTO AV_CADASTRO (cd_destino, id_destino, NOME_AVB) VALUES (2, 10, ?)", {nome});
        doCasamento.mostra(10);
        return doCasamento.nomesMarcadas().size();
    };
    averba("Retificação");
    EXPECT_EQ(averba("Separação Judicial"), 2);
    EXPECT_EQ(averba("Reconciliação"), 1);
    EXPECT_EQ(averba("Restabelecimento da Sociedade Conjugal"), 1);
    EXPECT_EQ(averba("Divórcio"), 5);
}

TEST_F(Escritorio, aPaperTellsWhatAColleagueHasNotedMeanwhile)
{
    const auto f = nova<Registro>();
    ListaAverbacoes doCasamento(f.get(), Averbacao::Destino::Casamento, f->lstTipoAvb, f->txtTextoAvb);
    const auto averba = [](int id, const QString &nome) {
        clsBaseRc(Banco::FI).ExeCommand(
            "INSERT INTO AV_CADASTRO (ID, cd_destino, id_destino, NOME_AVB, TEXTO_AVB) VALUES (?1, 2, 10, ?2, ?2)", {id, nome});
    };
    averba(1, "Retificação");
    averba(2, "Separação Judicial");
    doCasamento.mostra(10);
    f->lstTipoAvb->marca(0, false);
    averba(3, "Pacto");
    EXPECT_EQ(doCasamento.marcadas(), QStringList({"Separação Judicial", "Pacto"}));
    averba(4, "Reconciliação");
    EXPECT_EQ(doCasamento.marcadas(), QStringList("Pacto"));
    EXPECT_EQ(doCasamento.nomesMarcadas(), QStringList("Pacto"));
    f->lstTipoAvb->marca(1, true); // the couple wants it told
    EXPECT_EQ(doCasamento.marcadas().size(), 2);
    le("DELETE FROM AV_CADASTRO WHERE ID = 3"); // it belonged to another couple
    EXPECT_EQ(doCasamento.marcadas(), QStringList("Separação Judicial"));
}
