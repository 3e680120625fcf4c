#include "Comunicacoes.h"
#include "communications/FrmExportaDadosIndice.h"
#include "communications/frmExportaComunicCRCca.h"
#include "communications/frmExportaComunicCRCob.h"
#include "communications/frmIntranet.h"
#include "communications/indice.h"
#include "core/records/ligacao.h"
#include "core/records/livros.h"
#include "platform/clsArquivoTexto.h"
#include "reference/frmCartorios.h"
#include <QProcess>

class Arquivos : public Comunicacoes {
protected:
    static QString textoDe(const QString &caminho) { return de1252(bytes(caminho)); }
    void exporta(clsJanelaComunicCRC &f, const QStringList &mensagens)
    {
        f.mskDtInicial->setData(Estacao::hoje());
        f.mskDtFinal->setData(Estacao::hoje());
        espera("Confirma geração do arquivo?");
        for (const QString &texto : mensagens) espera(texto);
        f.cmdExportar->click();
    }
};

TEST_F(Arquivos, paraACentral)
{
    le("UPDATE CASAMENTO SET cd_cart_intranet_noivo1 = 23456, cd_cart_intranet_noivo2 = NULL, cd_cart_intranet_noiva1 = 0, "
       "no_obs = 'a;b' || char(13, 10) || 'c'");
    const QString civil = naRede("CRC\\Casamento\\COMUNIC_CA_CIVIL_150520191030.TXT");
    const QString religioso = naRede("CRC\\Casamento\\COMUNIC_CA_RELIGIOSO_150520191030.TXT");
    const QString obito = naRede("CRC\\Obito\\COMUNIC_OB_150520191030.TXT");
    const QString nada = "Não foram encontrados registros para o período pesquisado no Casamento ";
    const QString casal = "JOSE LIMA;ANA REIS LIMA;JOSE LIMA;ANA REIS;;EVA LIMA;7;045 V;2 A;012 B;15;678;M;a b c;";
    exporta(*nova<frmExportaComunicCRCca>(), {nada + "Religioso.", "Arquivo de Casamento Civil gerado no Caminho " + civil});
    EXPECT_EQ(textoDe(civil), "3;023456;012345;;N;03/02/1990;15/05/2019;" + casal + ";;;;;;;*\r\n");

    le("UPDATE CASAMENTO SET cd_tipo_cas = 1, dt_inscr_religioso = '2019-05-10'");
    exporta(*nova<frmExportaComunicCRCca>(), {"Arquivo de Casamento Religioso gerado no Caminho " + religioso, nada + "Civil."});
    EXPECT_EQ(textoDe(religioso), "2;023456;012345;;N;10/05/2019;10/05/2019;15/05/2019;" + casal + "*\r\n");

    exporta(*nova<frmExportaComunicCRCob>(), {"Arquivo de Óbito gerado no Caminho " + obito});
    EXPECT_EQ(textoDe(obito), "4;006002;012345;;C;IG/05/1950;;01/05/2019;15/05/2019;Serra ES;JOÃO SOUZA;RUI SOUZA;LIA "
                              "SOUZA;6;001;5 B;003 C;33;51;M;;*\r\n");
}

TEST_F(Arquivos, paraUmCartorio)
{
    const auto f = nova<frmIntranet>();
    mostra(f.get());
    espera("Selecione o Cartório destinatário!");
    f->cmdGeraObito->click();
    f->SSTab1->setCurrentIndex(1);
    atende<frmCartorios>([](frmCartorios &lista) {
        lista.optCartorio->click();
        lista.txtPesquisa->setText("Ofício Sete");
        lista.cmdLocalizar->click();
        QTest::keyClick(lista.BrowseCart, Qt::Key_Return);
    });
    f->cmdBuscaCartorio1->click();
    EXPECT_EQ(f->Destinatario1->text() + '|' + f->Destinatario->text() + '|' + f->Remetente1->text(),
              "Ofício Sete-7|Ofício Sete-7|6001");

    const QString pasta = "C:\\Vessora\\Intranet\\CA\\";
    espera("Salvar como", pasta + "qualquer.txt");
    f->cmdGeraCasamCivil->click();
    EXPECT_EQ(textoDe(pasta + "casamcivil6001.txt"), "*2;7;6001;ANA;C;00/00/0000;15/05/2019;JOSE LIMA;ANA REIS LIMA;JOSE "
                                                     "LIMA;ANA REIS;EVA LIMA;;7;045 V;2 A;012 B;15;678;M;;\r\n");
    EXPECT_EQ(f->lblInfo1->text(), "Exportação concluida");
    espera("Salvar como", pasta + "outro.txt");
    espera("O arquivo " + pasta + "casamcivil6001.txt já existe. Deseja substituí-lo?", false);
    f->cmdGeraCasamCivil->click();
    EXPECT_EQ(f->lblInfo1->text(), "");

    le("UPDATE CASAMENTO SET nu_registro = 0"); // scheduled, but not yet realized
    espera("Salvar como", pasta + "x.txt");
    espera("Os dados não foram alterados desde a última exportação!\nA exportação não será necessária.");
    f->cmdGeraCasamCivil->click();

    le("UPDATE OBITO SET cd_cartorio_na = 0");
    espera("Salvar como", pasta + "x.txt");
    f->cmdGeraObito->click();
    EXPECT_EQ(textoDe(pasta + "obito6001.txt"), "*4;C;7;\r\n");
}

TEST_F(Arquivos, indice)
{
    le("UPDATE CASAMENTO SET nu_registro = 0");
    le("UPDATE OBITO SET INDICE = 99, dt_falecimento = 'IG/IG/IGIG'");
    le("INSERT INTO NASCIMENTO (ID, no_pessoa, dt_nascimento, INDICE) VALUES (1, 'A & B' || char(1), '03/02/1990', NULL), "
       "(2, 'SEM DIA', 'IG/02/1990', 0), (3, 'ANTIGO', '01/01/1790', 0), (4, 'SEM ANO', '2/3/19__', 0)");
    le("INSERT INTO NA_PAIS (ID, no_mae) SELECT ID, 'INÊS <' FROM NASCIMENTO");
    const auto f = nova<FrmExportaDadosIndice>();
    const auto exporta = [&] {
        espera("Arquivo(s) gravado em " + IndiceWeb::pasta());
        f->cmdExportar->click();
        for (const QString &nome : Caminhos::lista(naRede("Indice\\*")))
            EXPECT_EQ(QProcess::execute("xmllint", {"--noout", Caminhos::nativo(naRede("Indice\\" + nome))}), 0);
        return arquivos(IndiceWeb::pasta());
    };
    EXPECT_EQ(exporta(), "NA_ID12315052019.xml");
    EXPECT_EQ(textoDe(naRede("Indice\\NA_ID12315052019.xml")).remove("\r\n").section("?>", 1),
              "<NAS> <NA> <ID>1</ID> <TO>0</TO> <LO></LO> <FA></FA> <NP>A &amp; B </NP> <NM>INÊS &lt;</NM> <DT>1990-02-03</DT> "
              "<CD>123</CD> </NA></NAS>");
    EXPECT_EQ(le("SELECT INDICE FROM NASCIMENTO ORDER BY ID") + '|' + le("SELECT QTD_ARQ FROM SE_INDICE"), "1 1 0 1|3");
    EXPECT_EQ(f->lblUltimaExportacao->text(), "Data última exportação: 15/05/2019");

    le("UPDATE CASAMENTO SET nu_registro = 678");
    EXPECT_EQ(exporta(), "CA_ID12315052019.xml");
    f->cmdExportar->click(); // nothing is new: no message, and the file waits for its delivery
    EXPECT_EQ(arquivos(IndiceWeb::pasta()), "CA_ID12315052019.xml");
    QVariantMap ato = leLinha("CASAMENTO", 10, "nu_sequencia");
    ASSERT_TRUE(alteraRegistro(livroCasamentos(), 10, ato, {{"CASAMENTO", {{"no_noivo", "JOSUÉ LIMA"}}}}, "x"));
    exporta();
    EXPECT_TRUE(textoDe(naRede("Indice\\CA_ID12315052019.xml")).contains("<NO>JOSUÉ LIMA</NO>"));
    f->optGerarBaseP->click();
    EXPECT_EQ(exporta().split(' ').size(), 3);
    EXPECT_TRUE(textoDe(naRede("Indice\\OB_ID12315052019.xml")).contains("\r\n<DT></DT>\r\n"));
    EXPECT_EQ(le("SELECT INDICE FROM OBITO"), "99");
}

TEST_F(Arquivos, indiceSoMarcaOQueTemSeuArquivo)
{
    le("INSERT INTO NASCIMENTO (ID, dt_nascimento, INDICE) VALUES (1, '03/02/1990', 0)");
    le("INSERT INTO NA_PAIS (ID) VALUES (1)");
    le("UPDATE OBITO SET INDICE = 0");
    for (const QString noCaminho : {"OB_ID12315052019.xml", "OB_ID12315052019.xml.novo"}) { // the second file cannot be written
        Caminhos::criaPasta(naRede("Indice\\" + noCaminho));
        espera("Não foi possível gravar o arquivo " + naRede("Indice\\OB_ID12315052019.xml"));
        EXPECT_FALSE(IndiceWeb::sbGeraIndice(IndiceWeb::Alcance::Novos));
        EXPECT_EQ(le("SELECT INDICE FROM NASCIMENTO") + le("SELECT min(INDICE) FROM OBITO"), "00");
        QDir().rmdir(Caminhos::nativo(naRede("Indice\\" + noCaminho)));
    }
    EXPECT_EQ(IndiceWeb::sbGeraIndice(IndiceWeb::Alcance::Novos), 3);
    EXPECT_EQ(arquivos(IndiceWeb::pasta()), "CA_ID12315052019.xml NA_ID12315052019.xml OB_ID12315052019.xml");
}

TEST_F(Arquivos, indiceEmBlocosSoMarcaOQueLeu)
{
    le("WITH RECURSIVE n(i) AS (SELECT 1 UNION ALL SELECT i + 1 FROM n WHERE i < 2100) "
       "INSERT INTO NASCIMENTO (ID, dt_nascimento) SELECT 2 * i, '03/02/1990' FROM n");
    le("INSERT INTO NA_PAIS (ID) SELECT ID FROM NASCIMENTO");
    IndiceWeb::sbGeraIndice(IndiceWeb::Alcance::Tudo,
                            [this](const QString &, int) { le("INSERT OR IGNORE INTO NASCIMENTO (ID) VALUES (3)"); });
    EXPECT_EQ(bytes(naRede("Indice\\NA_ID12315052019.xml")).count("<NA>"), 2100);
    EXPECT_EQ(le("SELECT ID FROM NASCIMENTO WHERE INDICE = 0"), "3");
}
