#include "marriage/banns/frmAgendaCA.h"
#include "marriage/banns/frmRelatGazeta.h"
#include "marriage/classCas.h"
#include "platform/clsArquivoTexto.h"
#include "proclamas.h"

using Listas = Proclamas;

TEST_F(Listas, theAgendaShowsTheWeddingsToComeAndPrintsItsLastSearch)
{
    const QDate dia(2019, 6, 15);
    outro(11, {}, {{"dt_casamento", dia}, {"ho_casamento", "09:00"}});
    outro(12, 102, {{"dt_casamento", dia}, {"cd_situacao_termo", 1}});
    outro(13, 103, {{"dt_casamento", dia}, {"cd_tipo_cas", int(TipoCasamento::EditalDeFora)}});
    outro(14, 104, {{"dt_casamento", dia}, {"nu_registro", 5}});
    atende<frmAgendaCA>([&](frmAgendaCA &j) {
        EXPECT_EQ(j.lblMaxData->text() + j.lblSemanaMax->text(), "28/08/2019Quarta");
        ASSERT_EQ(j.TreeView1->topLevelItemCount(), 1);
        const QTreeWidgetItem *ramo = j.TreeView1->topLevelItem(0);
        EXPECT_EQ(ramo->text(0), "15/06/2019-Sábado (02)");
        EXPECT_EQ(ramo->child(1)->text(0), "000101  10:00 Cartório   JOSE LIMA E ANA REIS");
        j.TreeView1->expandAll();
        fotografa(&j, "agenda_cheia");
        j.txtDtFinal->setText("01/0");
        j.cmdImprimir->click();
        espera("Data inválida!");
        j.cmdLocalizar->click();
        j.cmdImprimir->click();
        j.cmdRetornar->click();
    });
    frmAgendaCA::abre(300, nullptr);
    EXPECT_EQ(papel.filter("Período de 15/05/2019 até 10/03/2020").size(), 1);
    EXPECT_EQ(papel.filter("000101 10:00 JOSE LIMA" + QString(31, ' ') + " e ANA REIS").size(), 1);
}

TEST_F(Listas, theControlListNamesWhoIncludedEachProcess)
{
    executa("UPDATE CASAMENTO SET NU_CONTROLE = 7");
    outro(11, 10, {{"dt_processo", QDate(2019, 5, 3)}, {"NU_CONTROLE", 8}});
    executa("INSERT INTO CA_LOG (cd_registro, no_movim, no_usuario, dh_movim) VALUES "
            "(101, 'CANCELAMENTO CASAM.', 'RUI', '2001-01-01 08:00:00'), (10, 'INCLUSÃO', 'EVA', '2019-05-02 09:30:00'), "
            "(10, 'INCLUSÃO', 'RUI', '2019-05-09 09:30:00'), (10, 'Cad.Processo', 'IVO', '2019-05-03 11:00:00')");
    atende<frmRelatGazeta>([&](frmRelatGazeta &j) {
        j.txtDtInicial->setData({2019, 5, 1});
        j.txtDtFinal->setData({2019, 5, 3});
        escolheALaser();
        j.cmdConfirmar->click();
        j.cmdRetornar->click();
    });
    frmRelatGazeta::abreControle(nullptr);
    ASSERT_EQ(papel.size(), 7);
    EXPECT_EQ(papel[5], QString("000007 000101 JOSE LIMA").leftJustified(45) + QString("ANA REIS").leftJustified(31) +
                            "EVA 02/05/2019 09:30");
    EXPECT_EQ(papel[6].mid(76), "IVO 03/05/2019 11:00");
}

TEST_F(Listas, theGazetteFileRepeatsItsHeadingAndSortsByTheDayOfDeath)
{
    le("INSERT INTO OBITO (nu_registro, cd_tipo, dt_cadastro, no_pessoa, dt_falecimento, local_sepultamento, uf_sepultamento) "
       "WITH RECURSIVE r(i) AS (VALUES (1) UNION SELECT i + 1 FROM r WHERE i < 52) "
       "SELECT i, i = 52, '2019-05-10 00:00:00', 'JOÃO', iif(i = 9, '30/03/2019', '02/04/2019'), 'Jardim', 'ES' FROM r");
    const QString caminho = "C:\\Vessora\\RegistroCivil\\Gazeta15052019.TXT";
    const auto j = abre<frmRelatGazeta>();
    j->txtDtInicial->setText("01/05/20");
    j->txtDtFinal->setData({2020, 5, 10});
    espera("Datas incorretas!");
    j->cmdConfirmar->click();
    j->txtDtInicial->setData({2019, 5, 1});
    j->txtDtFinal->setData({2019, 5, 10});
    j->cmbClassific->setTexto("Dt Falecimento");
    j->chkDisquete->setChecked(true);
    espera("Confirma geração do arquivo : " + caminho);
    espera("Arquivo gerado com sucesso!!\n Copia para disquete?");
    espera("Não foi possível gravar o arquivo A:\\Gazeta15052019.TXT");
    j->cmdConfirmar->click();

    const QStringList linhas = QString::fromLatin1(bytes(caminho)).chopped(2).split("\r\n");
    ASSERT_EQ(linhas.size(), 67);
    EXPECT_EQ(linhas[4].size(), 129);
    EXPECT_EQ(linhas[6], QString("000009 JOÃO").leftJustified(60) + QString("30/03/2019    Jardim").leftJustified(65) + "ES");
    EXPECT_EQ(linhas[57], "Relatório de Óbitos registrados de :01/05/2019 até 10/05/2019  Pag : 002");
    EXPECT_EQ(linhas[65], "Quantidade de Registros:0051");
}

TEST_F(Listas, theIndexesComeAsLayoutsOrAsAListing)
{
    for (int i = 0; i < 32; ++i) outro(11 + i, 102 + i, {{"no_noivo", "MÁRIO DA CONCEIÇÃO"}, {"cd_situacao_termo", int(i == 3)}});
    executa("UPDATE CASAMENTO SET nu_livro = '012 B', nu_folha = '045 V', nu_registro = 678, no_noiva = 'ANA REIS', "
            "no_noiva_casada = 'ANA REIS LIMA', dt_casamento = '2019-05-15 00:00:00', dt_edital = '2019-05-02 00:00:00', "
            "cd_tipo_cas = 1, dt_inscr_religioso = '2019-05-10 00:00:00', "
            "nu_livro_edital = 3, nu_folha_edital = 45, nu_edital = 321");
    const QDate inicio(1900, 1, 1), fim = Estacao::hoje();
    const auto todos = [&] {
        classCas::ChamaRelatIndice("012 B", inicio, fim);
        classCas::ChamaRelatIndiceEdital("3", inicio, fim);
        classCas::ChamaRelatLivroFeitos(inicio, fim);
    };
    todos();
    for (const char *titulo : {"Livro de Casamento Nro.012 B", "Livro de Edital.3", "Livro de Feitos"})
        EXPECT_FALSE(papel.filter(titulo).isEmpty()) << titulo;
    EXPECT_EQ(papel.filter("JOSE LIMA").size(), 3);
    EXPECT_EQ(papel.filter("10/05/2019").size(), 2 * 33); // "D.Casamento" is the day of the ceremony

    papel.clear();
    Impressora.escolhe("Matricial", "LPT1");
    espera("Essa Impressora não suporta este relatório!!");
    todos();
    const QString nomes = QString("     JOSE LIMA").leftJustified(56) + QString("ANA REIS").leftJustified(51);
    EXPECT_EQ(papel.filter("JOSE LIMA"), (QStringList{nomes + "045 V         678", nomes + "045         321"}));
    EXPECT_EQ(papel.filter("Registro Cancelado").size(), 2);
    for (const char *titulo : {"DE CASAMENTO  No.012 B", "DE CASAMENTO No.012 B", "DE EDITAL  No.3"})
        EXPECT_EQ(papel.filter(titulo).size(), 1) << titulo;
    espera("Nenhum registro encontrado!!");
    classCas::ChamaRelatIndice("013 B", inicio, fim);
}
