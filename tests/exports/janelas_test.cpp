#include "birth/frmNascimento.h"
#include "exportacao.h"
#include "exports/frmGeraArqTRE.h"
#include "exports/frmGeraArquivoSisobi.h"
#include "exports/frmRelatSisobiAntigo.h"
#include "exports/national_centre/FrmExportaDadosIndice_CRC.h"
#include "exports/national_centre/frmGeraXMLSegundaVIaCRCNacional.h"
#include "marriage/frmCasamento.h"
#include "platform/clsArquivoTexto.h"
#include "search/frmPesquisa.h"

static const char *const confirma = "Confirma geração do arquivo?";

TEST_F(Exportacao, aCargaEsperaAteOsErrosSeremCorrigidos)
{
    nascimento();
    le("UPDATE NASCIMENTO SET nu_livro = 'A'");
    le("UPDATE NA_PAIS SET no_mae = ' '");
    const auto f = janela<FrmExportaDadosIndice_CRC>();
    mostra(f.get());
    espera("Informe o prazo!");
    f->cmdPesquisar->click();

    f->txtDtInicial->setText("01/05/2019");
    f->txtDtFinal->setText("31/05/2019");
    espera("Favor Ajustar Registros com Erros !!! ");
    f->cmdPesquisar->click();
    EXPECT_EQ(f->lblQtdeNA->text(), "1 Registro(s) Encontrado(s) com erro(s)!");
    EXPECT_EQ(f->lblinformNa->text(), "Ausência de:  | Nome_da_Mãe | Nº_do_Livro");
    EXPECT_FALSE(f->cmdExportar->isEnabled());
    fotografa(f.get(), "FrmExportaDadosIndice_CRC-erros");

    atende<frmNascimento>([&](frmNascimento &registro) {
        le("UPDATE NASCIMENTO SET nu_livro = '012 A'");
        le("UPDATE NA_PAIS SET no_mae = 'EVA'");
        registro.esconde();
    });
    espera("Nenhum erro encontrado. Arquivo já pode ser Gerado !!! ");
    tecla(Qt::Key_Return);
    EXPECT_EQ(f->lblTotal->text(), "1");
    espera("Os arquivos foram salvos no diretório C:\\VESSORA\\CRC\\ENVIAR");
    f->cmdExportar->click();
    espera("Não existem registros a serem exportados!");
    f->cmdExportar->click();
    f->chkReprocessar->click();
    EXPECT_FALSE(f->cmdExportar->isEnabled());
}

TEST_F(Exportacao, umaSegundaViaDeCasamentoPodeSerCompletada)
{
    Acesso.CaAlteraRegistros = "S";
    casamento();
    le("UPDATE CASAMENTO SET status_crc = 'I', nu_processo = 0, sexo1 = NULL, sexo2 = NULL");
    const auto f = janela<FrmExportaDadosIndice_CRC>();
    mostra(f.get());
    f->txtDtInicial->setText("01/05/2019");
    f->txtDtFinal->setText("31/05/2019");
    espera("Favor Ajustar Registros com Erros !!! ");
    f->cmdPesquisar->click();
    f->tabDados->setCurrentIndex(CargaCRC::Casamentos);
    clsJanela::foca(f->dtgCA);
    atende<frmCasamento>([&](frmCasamento &registro) {
        registro.cmbSexo1->setTexto("Masculino");
        registro.cmbSexo2->setTexto("Feminino");
        registro.cmdConfirma->click();
        registro.descarrega();
    });
    espera("Confirma Alteração de Casamento?");
    espera("Nenhum erro encontrado. Arquivo já pode ser Gerado !!! ");
    tecla(Qt::Key_Return);
    EXPECT_EQ(le("SELECT nu_processo, sexo1, sexo2 FROM CASAMENTO"), "0|0|1");
}

TEST_F(Exportacao, oArquivoDoTribunalEleitoral)
{
    const QString arquivo = "R:\\Vessora\\TRE\\INFODIP15052019.txt";
    const auto f = janela<frmGeraArqTRE>();
    const auto gera = [&](const QString &resposta) {
        espera(confirma);
        espera(resposta);
        f->cmdGerar->click();
    };
    gera("Nenhum registro encontrado!");
    EXPECT_EQ(f->mskDtInicial->texto(), "15/05/2018");

    obito();
    gera("Arquivo gerado no Caminho " + arquivo);
    EXPECT_EQ(bytes(arquivo),
              para1252("JOÃO D´ÁVILA;02/03/1940;;ANA;Colatina;123456789012;123.456.789-09;09/05/2019;007 C;015 V;321;\r\n"));

    for (const char *tabela : {"OBITO", "OB_PAIS"}) enche(Banco::OB, tabela, hostil());
    gera("Arquivo gerado no Caminho " + arquivo);
    EXPECT_EQ(bytes(arquivo).count(';'), 11);
    EXPECT_EQ(bytes(arquivo).count('\n'), 1);

    QDir(Caminhos::nativo("R:\\Vessora\\TRE")).removeRecursively();
    gera("Não foi possível gravar o arquivo " + arquivo);
}

class Previdencia : public Exportacao {
protected:
    Previdencia()
    {
        obito();
        le("UPDATE OBITO SET nu_rg = '1.234.567', orgao_emiss_rg = 1, uf_rg = 'ES', nu_livro_na = '12-A', nu_pag_na = '034 V', "
           "nu_reg_na = '5678', nu_pis_pasep = '123.45678.90-1', nu_benef_inss = '123.456.789-0'");
    }
    QByteArrayList gera(frmGeraArquivoSisobi &f)
    {
        espera(confirma);
        espera("Arquivo gravado em C:\\VESSORA\\SISOBI\\MAI2019.TXT");
        f.cmdGerar->click();
        QByteArrayList linhas = bytes("C:\\Vessora\\SISOBI\\MAI2019.TXT").split('\n');
        EXPECT_EQ(linhas.takeLast(), "");
        for (const QByteArray &linha : linhas) EXPECT_EQ(linha.size(), 319); // with its carriage return
        return linhas;
    }
};

TEST_F(Previdencia, oArquivoTemCadaCampoNoSeuLugar)
{
    const auto f = janela<frmGeraArquivoSisobi>();
    mostra(f.get());
    espera(confirma);
    espera("Selecione a competência da Referência\nNome do arquivo está em branco.\n");
    f->cmdGerar->click();

    f->cmbCompet->setTexto("Mai/2019");
    tecla(Qt::Key_Return);
    clsJanela::foca(f->txtNomeDoArquivo);
    const QByteArrayList linhas = gera(*f);
    ASSERT_EQ(linhas.size(), 3);
    EXPECT_EQ(linhas[0].left(46), "0000010700120190513201905151030111222333000181");
    EXPECT_EQ(linhas[1].left(179).simplified(), "2 007 015 321 2019051020190509JOAO DAVILA IGNORADA");
    EXPECT_EQ(linhas[1].mid(179, 68), "119400302ES320150123456789090000000123456701ESN12    034  0000005678");
    EXPECT_EQ(linhas[1].mid(247, 71), "12345678901200000000000  1234567890112345678900000000000000000000000001");
    EXPECT_EQ(linhas[2].trimmed(), "000013");
    EXPECT_EQ(le("SELECT no_movim FROM OB_LOG"), "GERAÇÃO ARQUIVO SISOBI");

    for (const char *tabela : {"OBITO", "OB_PAIS", "OB_ELEITOR"}) enche(Banco::OB, tabela, hostil(), {"nu_livro"});
    le("UPDATE OBITO SET nu_folha = '1'");
    le("INSERT INTO OBITO (ID, nu_registro, nu_livro, nu_folha, no_pessoa, cd_tipo, dt_cadastro) VALUES "
       "(21, 322, ' ', '1', 'RUI', 0, '2019-05-31'), (22, 323, '7 C', '2', 'IDA', 0, '2019-05-31'), "
       "(23, 325, '1234567 C', '2', 'EVA', 0, '2019-05-31'), (24, 326, '7 C', '2', 'LIA', 0, '2019-06-01')");
    EXPECT_EQ(gera(*f).size(), 4);
    EXPECT_EQ(f->lblRegistrosIncorretos->text(), "5 registro(s) com divergência.");
    EXPECT_EQ(f->lstLogErros->texto(0), "Registro 322 com livro em branco ");
    EXPECT_EQ(f->lstLogErros->texto(3), "Banco de Dados : 325");
    EXPECT_EQ(f->lstLogErros->texto(4), "Registro 325 com livro, folha ou termo grande demais");
}

TEST_F(Previdencia, oNomePropostoSegueOMesEODigitadoFica)
{
    const auto f = janela<frmGeraArquivoSisobi>();
    mostra(f.get());
    f->mskCompetencia->setText("04/2019");
    clsJanela::foca(f->txtNomeDoArquivo);
    f->mskCompetencia->setText("06/2019");
    EXPECT_EQ(f->txtNomeDoArquivo->texto(), "C:\\VESSORA\\SISOBI\\JUN2019.TXT");

    f->txtNomeDoArquivo->setText("MAIO.TXT");
    f->mskCompetencia->setText("05/2019");
    espera(confirma);
    espera("Arquivo gravado em C:\\VESSORA\\SISOBI\\MAIO.TXT");
    f->cmdGerar->click();
}

TEST_F(Previdencia, aMonthProposesItsDays)
{
    const auto f = janela<frmGeraArquivoSisobi>();
    mostra(f.get());
    const auto dias = [&](ctlTexto *termo, const char *texto) {
        termo->setText(texto);
        return f->mskDtInicial->texto() + ' ' + f->mskDtFinal->texto();
    };
    f->mskCompetencia->setText("02/2019");
    EXPECT_EQ(dias(f->txtTermoInicial, "1"), "01/02/2019 28/02/2019");
    EXPECT_EQ(dias(f->txtTermoInicial, "300"), "__/__/____ __/__/____");
    f->mskCompetencia->setText("05/2019");
    EXPECT_EQ(dias(f->txtTermoFinal, "321"), "__/__/____ __/__/____");
    dias(f->txtTermoFinal, "999999");
    EXPECT_EQ(dias(f->txtTermoInicial, "1"), "01/05/2019 31/05/2019");
    f->mskDtFinal->setText("15/05/2019");
    f->mskCompetencia->setText("06/2019");
    EXPECT_EQ(dias(f->txtTermoInicial, "300"), "01/05/2019 15/05/2019");
}

TEST_F(Previdencia, oQueNaoCabeNoArquivoPedeUmPeriodo)
{
    le("WITH RECURSIVE n(i) AS (SELECT 100 UNION ALL SELECT i + 1 FROM n WHERE i < 100098) "
       "INSERT INTO OBITO (ID, nu_registro, cd_tipo) SELECT i, i, 0 FROM n");
    const auto f = janela<frmGeraArquivoSisobi>();
    mostra(f.get());
    f->mskCompetencia->setText("05/2019");
    clsJanela::foca(f->txtNomeDoArquivo);
    for (ctlData *dia : {f->mskDtInicial, f->mskDtFinal}) dia->setData({});
    espera(confirma);
    espera("O arquivo comporta no máximo 99.999 óbitos. Informe o período da Data do Registro.");
    f->cmdGerar->click();
    f->mskDtInicial->setText("01/05/2019");
    f->mskDtFinal->setText("31/05/2019");
    EXPECT_EQ(gera(*f).size(), 3);
}

TEST_F(Previdencia, aListaDoMesTrazTambemAsDatasIgnoradas)
{
    le("INSERT INTO OBITO (ID, nu_registro, no_pessoa, cd_tipo, cd_situacao, dt_cadastro, dt_nascimento) VALUES "
       "(21, 322, 'ANA SEM DATA', 0, 0, '2019-05-31', 'IG/IG/IGIG'), (22, 323, 'CANCELADO', 0, 1, '2019-05-11', '')");
    le("UPDATE OB_PAIS SET no_pai = '//'");
    const auto f = janela<frmRelatSisobiAntigo>();
    espera("Informe o mês e o ano de referência.");
    f->cmdImprimir->click();
    f->mskCompetencia->setText("05/2019");
    f->cmdImprimir->click();
    EXPECT_EQ(le("SELECT NO_PESSOA, NO_PAI, DT_NASCIMENTO, SEXO, ORGAO_EMISS_RG, TIPO_CERT, LIVRO_CI, TERMO_CI FROM TMP_SISOBI"),
              "ANA SEM DATA|||Ig||||0 JOÃO D´ÁVILA||02/03/1940|Masc.|SSP|Nasc.|12|5678");
    EXPECT_TRUE(papel.join('\n').contains("REGISTRO CIVIL DE COLATINA - ES"));
}

class SegundaVia : public Exportacao {
protected:
    void responde(const QString &resposta)
    {
        atende<frmGeraXMLSegundaVIaCRCNacional>([=, this](frmGeraXMLSegundaVIaCRCNacional &f) {
            espera("Informe o código do pedido!");
            f.cmdConfirmar->click();
            digita("12a3456");
            espera(confirma);
            espera(resposta);
            f.cmdConfirmar->click();
            EXPECT_EQ(f.lblArquivoGerado->text().isEmpty(), !resposta.startsWith("Arquivo gerado"));
            tecla(Qt::Key_Escape);
        });
    }
    const QString pasta = "R:\\Vessora\\2VIACRC\\";
};

TEST_F(SegundaVia, deUmNascimentoAchadoNaPesquisa)
{
    nascimento();
    le("INSERT INTO NA_ANOAVE (ID, texto) VALUES (10, ' ')");
    const auto pesquisa = janela<frmPesquisa>();
    pesquisa->txtPesquisa->setText("ANA");
    pesquisa->cmdLocalizar->click();
    responde("Arquivo gerado no Caminho " + pasta + "NA5679.XML");
    pesquisa->cmdGeraXML->click();
    confereXml(pasta + "NA5679.XML",
               {{"codigo_hash", "CE0BFD15059B68D67688884D7A3D3E8C"},
                {"qtd_averbacoes", "0"},
                {"data_nascimento_extenso", "três dias do mês de fevereiro do ano de um mil novecentos e cinquenta"},
                {"data_registro_extenso", "dez dias do mês de maio do ano de dois mil e dezenove"},
                {"filiacao", "Mãe:Eva Fernão falecida"},
                {"flag_gemeo", "Não"}});

    QDir(Caminhos::nativo(pasta)).removeRecursively();
    responde("Não foi possível gravar o arquivo " + pasta + "NA5679.XML");
    pesquisa->cmdGeraXML->click();
    le("DELETE FROM NASCIMENTO");
    espera("Registro não encontrado!!");
    pesquisa->cmdGeraXML->click();
}

TEST_F(SegundaVia, oQueNaoFoiDitoNaoENegado)
{
    nascimento();
    obito();
    le("UPDATE NASCIMENTO SET cd_gemeo = 1");
    responde("Arquivo gerado no Caminho " + pasta + "NA5679.XML");
    frmGeraXMLSegundaVIaCRCNacional::abre(Banco::NA, 10, nullptr);
    confereXml(pasta + "NA5679.XML", {{"flag_gemeo", "none"}, {"qtd_irmaos", "0"}});
    le("INSERT INTO NA_GEMEOS (ID, no_irmao, nu_matriculaCNJ) VALUES (10, 'BIA LIMA ', '0')");
    responde("Arquivo gerado no Caminho " + pasta + "NA5679.XML");
    frmGeraXMLSegundaVIaCRCNacional::abre(Banco::NA, 10, nullptr);
    confereXml(pasta + "NA5679.XML", {{"qtd_irmaos", "1"}, {"nome_matricula", "BIA LIMA"}});

    le("UPDATE OBITO SET cd_eleitor = -1, est_civil_pessoa = 'viúvo'");
    responde("O registro tem um valor inválido no campo obito.est_civil_pessoa. O arquivo não foi gerado.");
    frmGeraXMLSegundaVIaCRCNacional::abre(Banco::OB, 20, nullptr);
    le("UPDATE OBITO SET est_civil_pessoa = 4");
    responde("Arquivo gerado no Caminho " + pasta + "OB321.XML");
    frmGeraXMLSegundaVIaCRCNacional::abre(Banco::OB, 20, nullptr);
    confereXml(pasta + "OB321.XML", {{"eleitor", "Ignorado"}});
}

TEST_F(SegundaVia, deUmObitoAntigoContaSoOQueOLivroDiz)
{
    obito();
    le("INSERT INTO OB_RESUMO (ID, obs1) VALUES (20, 'Deixou os filhos RUI e LIA')");
    const auto notas = [this](const char *colunas) {
        le(QString("UPDATE OBITO SET ") + colunas);
        responde("Arquivo gerado no Caminho " + pasta + "OB321.XML");
        frmGeraXMLSegundaVIaCRCNacional::abre(Banco::OB, 20, nullptr);
        return elementos(pasta + "OB321.XML", "observacoes_averbacoes");
    };
    EXPECT_EQ(notas("deixou_bens = 3, deixou_filhos = 3"), "Deixou os filhos RUI e LIA.");
    for (const char *semResposta : {"deixou_filhos = NULL", "deixou_filhos = 2"}) // nobody has answered
        EXPECT_EQ(notas(semResposta), "Deixou os filhos RUI e LIA.");
    EXPECT_EQ(notas("cd_tipo = 1, deixou_bens = NULL"), "");

    le("UPDATE OBITO SET nu_matriculaCNJ = ' '");
    responde("O registro ainda não tem número de matrícula. Abra-o e confirme-o primeiro. O arquivo não foi gerado.");
    frmGeraXMLSegundaVIaCRCNacional::abre(Banco::OB, 20, nullptr);
}

TEST_F(SegundaVia, deUmCasamentoEDeUmObito)
{
    casamento();
    obito();
    responde("Arquivo gerado no Caminho " + pasta + "CA678.XML");
    frmGeraXMLSegundaVIaCRCNacional::abre(Banco::CA, 7, nullptr);
    confereXml(pasta + "CA678.XML",
               {{"qtd_averbacoes", "1"}, {"data_registro", "10/05/2019"}, {"observacoes_averbacoes", "A &amp; B"}});

    responde("Arquivo gerado no Caminho " + pasta + "OB321.XML");
    frmGeraXMLSegundaVIaCRCNacional::abre(Banco::OB, 20, nullptr);
    confereXml(pasta + "OB321.XML", {{"sexo", "MASCULINO"},
                                     {"documento_identificacao", "CPF: 123.456.789-09"},
                                     {"eleitor", "Ignorado"},
                                     {"residencia_filiacao", "FILHO DE ANA"},
                                     {"data_hora_falecimento_extenso", "9 de maio de 2019 ÀS 14:30 HORAS"}});
    for (const char *arquivo : {"CA678.XML", "OB321.XML"})
        EXPECT_FALSE(bytes(pasta + arquivo).contains("&lt;")) << bytes(pasta + arquivo).constData();
}

TEST_F(SegundaVia, levaAsAverbacoesMarcadas)
{
    nascimento();
    casamento();
    obito();
    le("UPDATE CASAMENTO SET no_obs = '//'");
    for (const int livro : {1, 2, 3})
        le(QString("INSERT INTO AV_CADASTRO (cd_destino, id_destino, NOME_AVB, TEXTO_AVB, DT_AVB) VALUES "
                   "(%1, %2, 'Um', 'Foi decretado o DIVÓRCIO.', '2019-05-11'), (%1, %2, 'Outro', 'Foi adotada', '2019-05-12')")
               .arg(livro)
               .arg(QList{10, 7, 20}[livro - 1]));
    const auto responde = [this](Banco livro, qint64 id, const QString &arquivo, const QList<int> &desmarcadas) {
        atende<frmGeraXMLSegundaVIaCRCNacional>([=, this](frmGeraXMLSegundaVIaCRCNacional &f) {
            digita("1");
            for (const int i : desmarcadas) f.lstTipoAvb->marca(i, false);
            f.lstTipoAvb->setIndice(0);
            EXPECT_EQ(f.txtTextoAvb->texto(), "Foi decretado o DIVÓRCIO.");
            EXPECT_TRUE(f.txtTextoAvb->isReadOnly());
            espera(confirma);
            espera("Arquivo gerado no Caminho " + pasta + arquivo);
            f.cmdConfirmar->click();
            f.descarrega();
        });
        frmGeraXMLSegundaVIaCRCNacional::abre(livro, id, nullptr);
        return elementos(pasta + arquivo, "qtd_averbacoes") + ' ' + elementos(pasta + arquivo, "observacoes_averbacoes");
    };
    EXPECT_EQ(responde(Banco::NA, 10, "NA5679.XML", {1}), "1 Foi decretado o DIVÓRCIO.");
    EXPECT_EQ(responde(Banco::CA, 7, "CA678.XML", {}), "1 Foi decretado o DIVÓRCIO. Foi adotada");
    EXPECT_EQ(responde(Banco::CA, 7, "CA678.XML", {0, 1}), "0 ");
    const QString doObito = responde(Banco::OB, 20, "OB321.XML", {});
    EXPECT_TRUE(doObito.startsWith("1 Foi decretado o DIVÓRCIO. Foi adotada.  ")) << qPrintable(doObito);
}
