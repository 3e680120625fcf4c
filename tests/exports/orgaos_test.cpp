#include "exportacao.h"
#include "exports/FrmGeraArpnSP2.h"
#include "exports/frmDefensoriaPublica.h"
#include "exports/frmDetran.h"
#include "exports/frmGeraArpenSP.h"
#include "exports/frmProcessamentoKAV.h"
#include "exports/frmRelatPoliciaFederal.h"
#include "platform/clsArquivoTexto.h"

class Orgaos : public Exportacao {
protected:
    Orgaos()
    {
        le("UPDATE SISTEMA_CONFIG SET cd_corregedoria = '12345'");
        nascimento();
        casamento();
        obito();
        le("UPDATE OBITO SET no_pessoa = 'João D´Ávila Jr.', idade_pessoa = 79, tipo_idade = 0, nu_rg = '1.234.567', "
           "orgao_emiss_rg = 1, uf_rg = 'ES', est_civil_pessoa = '4', SEXO = 'M'");
    }
    void encheTudo()
    {
        for (const char *tabela : {"NASCIMENTO", "NA_PAIS"}) enche(Banco::NA, tabela, hostil(), {"no_pai"});
        enche(Banco::CA, "CASAMENTO", hostil());
        for (const char *tabela : {"OBITO", "OB_PAIS", "OB_ELEITOR"}) enche(Banco::OB, tabela, hostil());
    }
    bool impresso(const QString &texto) const { return papel.join('\n').contains(texto); }
};

TEST_F(Orgaos, oDepartamentoDeTransito)
{
    const QString arquivo = "R:\\Vessora\\DETRAN\\DET1234515052019.TXT";
    const auto f = janela<frmDetran>();
    espera("Nenhum registro encontrado para pesquisa !");
    f->Command2->click();
    EXPECT_TRUE(impresso("Informo que no período do mês 04/2019 não houve"));
    f->mskCompetencia->setText("13/2019");
    espera("Competência inválida.");
    f->Command2->click();

    f->mskCompetencia->setText("05/2019");
    f->Command2->click();
    const auto gera = [&](QPushButton *botao) {
        espera("Deseja gerar arquivo para  o Detran - MG ?");
        espera("Arquivo Gerado com Sucesso, no diretório R:\\VESSORA\\DETRAN");
        espera("Deseja enviar o arquivo para  o Detran agora ?");
        espera("Não foi executar o site do Vessora!");
        botao->click();
        EXPECT_EQ(bytes(arquivo).size(), 156 + 2);
    };
    gera(f->cmdImprimir);
    EXPECT_EQ(bytes(arquivo).simplified(), "0000000012345JOAO D AVILA JR ANA 19400302M12345678909000000001234567SSP ES20190509");
    encheTudo();
    gera(f->Command1);
}

TEST_F(Orgaos, aDefensoria)
{
    const QString pasta = "R:\\VESSORA\\DEFENSORIA", arquivo = pasta + "\\DEF91234515052019.txt";
    le("UPDATE NA_PAIS SET no_cidade_ender_mae = '//'");
    const auto f = janela<frmDefensoriaPublica>();
    f->Command2->click();
    EXPECT_TRUE(impresso("NADA CONSTA"));
    f->mskCompetencia->setText("05/2019");
    f->Command2->click();
    EXPECT_TRUE(impresso("Av. Brasil, nº 10.") && !impresso("//"));
    le("INSERT INTO NA_DECLARANTE (ID, no_suposto_pai) VALUES (10, 'PEDRO LUZ')");
    for (const char *informado : {"N", "S"}) {
        le(QString("UPDATE NA_PAIS SET cd_casados = '%1'").arg(informado));
        f->Command2->click();
        EXPECT_EQ(impresso("PEDRO LUZ"), *informado == 'S');
    }

    const auto gera = [&] {
        espera("Deseja gerar arquivo para  a Defensoria Pública DO DEVEZARO ROVUZ ?");
        espera("Arquivo Gerado com Sucesso, no diretório '" + pasta + "'");
        espera("Deseja enviar o arquivo para  a Defensoria Pública DO DEVEZARO ROVUZ agora ?", false);
        f->Command1->click();
        EXPECT_EQ(bytes(arquivo).size(), 532 + 2);
    };
    gera();
    EXPECT_EQ(bytes(arquivo).mid(73, 9), "F03021950");
    EXPECT_EQ(bytes(arquivo).mid(222, 16), "AV BRASIL, N 10 ");
    EXPECT_EQ(bytes(arquivo).mid(502), "5679      012       034       \r\n");
    encheTudo();
    gera();
    le("UPDATE NA_PAIS SET no_pai = 'Ignorado'");
    gera();

    QDir(Caminhos::nativo(pasta)).removeRecursively();
    espera("Deseja gerar arquivo para  a Defensoria Pública DO DEVEZARO ROVUZ ?");
    espera("Não foi possível gravar o arquivo " + arquivo);
    f->Command1->click();
    EXPECT_EQ(f->lblInfo->text(), "");
}

TEST_F(Orgaos, aSecretariaRecebeSempreTodosOsCampos)
{
    const QString nascimentos = "R:\\Vessora\\CRC\\NASCIMENTO\\NAS_012345_20190515_1030.txt";
    const QString obitos = "R:\\Vessora\\CRC\\OBITO\\OBI_012345_20190515_1030.txt";
    const auto f = janela<FrmGeraArpnSP2>();
    const auto gera = [&] {
        espera("Confirma geração dos arquivos?");
        f->cmdGerar->click();
    };
    gera();
    EXPECT_EQ(de1252(bytes(nascimentos)), "05/2019;012345;012 A;034;5679;01234501552019100012034000567919;2019/05/10;Ana Lima;;"
                                          "Eva Fernão falecida;feminino;;;;;1950/02/03;;COLATINA;ES;\r\n");
    EXPECT_TRUE(de1252(bytes(obitos)).endsWith(";123.456.789-09;1.234.567;ES;;ANA;masculino;1940/03/02;2019/05/09;viúvo;;;\r\n"));
    EXPECT_EQ(f->lstMensagens->texto(7), "  5 - Termo: 005679");
    EXPECT_EQ(f->lstMensagens->texto(9), "  7 - Data do Registro: 10/05/2019");

    encheTudo();
    le("UPDATE NASCIMENTO SET nu_matriculaCNJ = '99999999999999999999999999999-99'");
    gera();
    EXPECT_FALSE(Caminhos::existe(nascimentos));
    EXPECT_EQ(bytes(obitos).count(';'), 22);
    EXPECT_EQ(bytes(obitos).count('\n'), 1);
}

TEST_F(Orgaos, aAssociacaoRecebeUmArquivoDeCadaTipo)
{
    le("UPDATE CASAMENTO SET nu_docto_noivo = 'RG 12345678901', nu_docto_noivo2 = '529.982.247-25', cd_tipo_cas = 1, "
       "dt_inscr_religioso = '2019-05-04'"); // the ceremony
    le("INSERT INTO CASAMENTO (nu_sequencia, nu_registro, dt_casamento) VALUES (8, 0, '2019-05-01')");
    for (const char *tabela : {"E_EMANCIPACAO", "E_INTERDICAO", "E_AUSENCIA", "E_TRANSCRICAO_NASCIMENTO",
                               "E_TRANSCRICAO_CASAMENTO", "E_TRANSCRICAO_OBITO"})
        le(QString("INSERT INTO %1 (nu_matriculaCNJ) VALUES ('1')").arg(tabela));
    const auto f = janela<frmGeraArpenSP>();
    const auto arquivo = [](const QString &nome) { return de1252(bytes("R:\\Vessora\\CRC\\CRC_" + nome + ".txt")); };
    espera("Confirma geração dos arquivos?");
    f->cmdGerar->click();
    EXPECT_EQ(arquivo("CASAMENTO"), "C;012345;José Lima;Ana Reis;;Ana Reis;M;F;52998224725;;;;"
                                    "01234501552019200012045000067813;04/05/2019;20/03/2019;I;;;*\r\n");
    EXPECT_EQ(arquivo("OBITO"),
              "O;012345;João D´Ávila Jr.;;ANA;01234501552019400007015000032100;09/05/2019;10/05/2019;I;;;02/03/1940;"
              "076;320150;M;;;;;;00000000123456789012;000000000001.234.567;12345678909;N;IGNORADA;079;;*\r\n");

    encheTudo();
    espera("Confirma geração dos arquivos?");
    le("DELETE FROM CASAMENTO WHERE nu_registro = 0");
    f->cmdGerar->click();
    const std::pair<const char *, int> campos[] = {{"NASCIMENTO", 14},
                                                   {"CASAMENTO", 18},
                                                   {"OBITO", 27},
                                                   {"EMANCIPACAO", 14},
                                                   {"INTERDICAO", 14},
                                                   {"AUSENCIA", 14},
                                                   {"TRANSCRICAO_NASCIMENTO", 14},
                                                   {"TRANSCRICAO_CASAMENTO", 18},
                                                   {"TRANSCRICAO_OBITO", 11}};
    for (const auto &[nome, quantos] : campos) {
        EXPECT_EQ(arquivo(nome).count(';'), quantos) << nome;
        EXPECT_EQ(arquivo(nome).count('\n'), 1) << nome;
    }
}

TEST_F(Orgaos, aPoliciaFederalSoOuveDeEstrangeiros)
{
    le("UPDATE OBITO SET no_nac_pessoa = '-'");
    const auto f = janela<frmRelatPoliciaFederal>();
    espera("Datas incorretas");
    f->cmdImprimir->click();
    f->txtDtInicial->setText("10/05/2019");
    f->txtDtFinal->setText("10/05/2019");
    for (const char *daqui : {"brasileiro", "brasileiro ", "Brasileira nata", "naturalizado(a) brasileiro(a)"}) {
        papel.clear();
        le(QString("UPDATE CASAMENTO SET nacionalidade_noivo = 'brasileiro', nacionalidade_noiva = '%1'").arg(daqui));
        f->cmdImprimir->click();
        EXPECT_TRUE(impresso(" NÃO  FOI  REALIZADO   ATO  ENVOLVENDO  PESSOAS DE  NACIONALIDADE")) << daqui;
    }

    papel.clear();
    le("UPDATE CASAMENTO SET nacionalidade_noivo = 'italiano', cidade_res_noivo = 'Roma', estado_res_noivo = 'ET'");
    le("INSERT INTO CA_PAIS (nu_sequencia, no_pai_noivo) SELECT nu_sequencia, 'IVO' FROM CASAMENTO");
    le("UPDATE OBITO SET no_nac_pessoa = 'Português', idade_pessoa = 3, tipo_idade = 1");
    f->cmdImprimir->click();
    EXPECT_TRUE(impresso(" HOMEM: José Lima, nacionalidade: italiano"));
    EXPECT_TRUE(impresso(", Roma\n") && impresso(" Nome adotado: Ana Reis\n"));
    EXPECT_TRUE(impresso(" Filho de: IVO\n"));
    EXPECT_TRUE(impresso("idade: 3 dias."));
    EXPECT_FALSE(impresso(" Nascimento"));
}

TEST_F(Orgaos, aAgendaDeAvisosNaoSeRepete)
{
    for (int vez = 0; vez < 2; ++vez) {
        espera("Devido às atualizações o sistema será fechado!!\nEste procedimento é normal e pode ocorrer outras vezes, clique "
               "no ícone novamente.");
        janela<frmProcessamentoKAV>()->sbCriaAgendaAvisos();
    }
    EXPECT_EQ(le("SELECT count(*), max(ID), max(DT_FIM) FROM SISTEMA_AGENDA_AVISOS"), "126|120|2013-01-05");
}
