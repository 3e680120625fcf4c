#include "Pane.h"
#include "exportacao.h"
#include "exports/national_centre/cargaCRC.h"
#include "platform/gravaArquivo.h"

class Carga : public Exportacao {
protected:
    const CargaCRC::Selecao maio{QDate(2019, 5, 1), QDate(2019, 5, 31)};
    static QString arquivo(const QString &nome) { return CargaCRC::pasta + nome + ".xml"; }
    static QString enviados() { return Caminhos::lista(QString(CargaCRC::pasta) + "*.*").join(' '); }
    QString estados()
    {
        return le("SELECT status_crc FROM NASCIMENTO UNION SELECT status_crc FROM CASAMENTO UNION SELECT status_crc FROM OBITO");
    }
};

TEST_F(Carga, umNascimentoVaiUmaVez)
{
    nascimento();
    EXPECT_EQ(CargaCRC::total(CargaCRC::gera(maio).value()), 1);
    confereXml(arquivo("NA_INC_20190515_1"), {{"CNS", "12345"},
                                              {"NOMEREGISTRADO", "ANA LIMA"},
                                              {"MATRICULA", "01234501552019100012034000567919"},
                                              {"DNV", "19"},
                                              {"HORANASCIMENTO", "08:30"},
                                              {"POSSUIGEMEOS", "N"},
                                              {"CODIGOIBGEMUNNASCIMENTO", "3201506"},
                                              {"INDICEFILIACAO", "1|"},
                                              {"NOME", "Eva Fernao"},
                                              {"LOGRADOURO", "Av Brasil n 10"},
                                              {"CODIGOIBGEMUNNATURALIDADE", "2925105"},
                                              {"CODIGOOCUPACAOSDC", "none"}});
    EXPECT_EQ(le("SELECT status_crc, dt_geracao_crc, INDICE FROM NASCIMENTO"), "G|15/05/2019|1");

    EXPECT_EQ(CargaCRC::total(CargaCRC::gera(maio).value()), 0);
    EXPECT_EQ(enviados(), "NA_INC_20190515_1.xml");

    le("UPDATE NASCIMENTO SET status_crc = 'A'");
    EXPECT_EQ(CargaCRC::total(CargaCRC::gera({maio.inicio, maio.fim, true}).value()), 1);
    EXPECT_EQ(enviados(), "NA_ALT_20190515_1.xml");
    const QString anteriores = QString(CargaCRC::pasta) + "ANTERIORES\\20190515_"; // the first may not have been delivered yet
    EXPECT_EQ(Caminhos::lista(anteriores + "1\\*").join(' '), "NA_INC_20190515_1.xml");
    le("UPDATE NASCIMENTO SET status_crc = 'A'");
    EXPECT_TRUE(CargaCRC::gera(maio));
    EXPECT_EQ(Caminhos::lista(anteriores + "2\\*").join(' '), "NA_ALT_20190515_1.xml");
    const QByteArray naoEntregue = bytes(arquivo("NA_ALT_20190515_1"));
    le("UPDATE NASCIMENTO SET status_crc = 'A', no_pessoa = 'RUI'");
    gravaArquivo(anteriores + "3", QByteArray("no folder")); // so the file cannot make room
    espera("Não foi possível gravar o arquivo " + arquivo("NA_ALT_20190515_1"));
    EXPECT_FALSE(CargaCRC::gera(maio));
    EXPECT_EQ(bytes(arquivo("NA_ALT_20190515_1")), naoEntregue);
    confereXml(arquivo("NA_ALT_20190515_1"),
               {{"CODIGOMOTIVOALTERACAO", "60"}, {"NOME", "EVA FERNAO FALECIDA|"}, {"INFORMACOESCONSULADO", "none"}});
}

TEST_F(Carga, oQueACentralTemECorrigidoDeQualquerAno)
{
    nascimento();
    casamento();
    obito();
    const CargaCRC::Selecao junho{QDate(2019, 6, 1), QDate(2019, 6, 30), true};
    const auto alteracoes = [&](const QString &dia) {
        for (const char *tabela : {"NASCIMENTO", "CASAMENTO", "OBITO"})
            le(QString("UPDATE %1 SET status_crc = 'A', dt_geracao_crc = %2").arg(tabela, dia));
        int quantas = 0;
        for (const CargaCRC::Livro livro : CargaCRC::livros) quantas += CargaCRC::confere(livro, junho)->contagem.alteracoes;
        return quantas;
    };
    EXPECT_EQ(alteracoes("NULL"), 0); // never sent: it waits for its month
    EXPECT_EQ(alteracoes("'2019-05-11'"), 3);
    le("UPDATE CASAMENTO SET nu_registro = 0");
    EXPECT_EQ(CargaCRC::total(CargaCRC::gera(junho).value()), 2);
    EXPECT_EQ(enviados(), "NA_ALT_20190515_1.xml OB_ALT_20190515_1.xml");
    EXPECT_EQ(CargaCRC::total(CargaCRC::gera(junho).value()), 0);
}

TEST_F(Carga, whoCameAfterTheLastLoadGoesWithTheNext)
{
    nascimento();
    casamento();
    obito();
    le("UPDATE CASAMENTO SET status_crc = 'I'");
    le("INSERT INTO NASCIMENTO (ID, cd_registro, no_pessoa, dt_registro, status_crc) VALUES (11, 5680, 'RUI', '2019-05-31', "
       "'I'), "
       "(12, 1, 'OLD, FOR A SECOND COPY', '2019-04-30', 'I')");
    const CargaCRC::Selecao junho{QDate(2019, 6, 1), QDate(2019, 6, 30)};
    const auto nascimentos = CargaCRC::confere(CargaCRC::Nascimentos, junho);
    EXPECT_EQ(nascimentos->contagem.inclusoes, 2);
    EXPECT_EQ(nascimentos->erros["no_pessoa"], "RUI");
    EXPECT_EQ(CargaCRC::total(CargaCRC::gera(junho).value()), 4);
    EXPECT_EQ(CargaCRC::total(CargaCRC::gera(junho).value()), 0);
    EXPECT_EQ(CargaCRC::total(CargaCRC::gera({junho.inicio, junho.fim, true}).value()), 0); // it sends June alone once more
}

TEST_F(Carga, umPaiRiscadoNaoVai)
{
    nascimento();
    le("UPDATE NA_PAIS SET no_pai = '//', no_profiss_pai = '//', no_natural_pai = '//', no_estado_pai = '//'");
    EXPECT_TRUE(CargaCRC::gera(maio));
    confereXml(arquivo("NA_INC_20190515_1"), {{"NOME", "Eva Fernao"}, {"INDICEFILIACAO", "1|"}});
}

TEST_F(Carga, umCasamentoAlteradoContaPeloSeuDia)
{
    casamento();
    EXPECT_EQ(CargaCRC::confere(CargaCRC::Casamentos, maio)->contagem.alteracoes, 1);
    EXPECT_TRUE(CargaCRC::gera(maio));
    confereXml(arquivo("CA_ALT_20190515_1"), {{"CODIGOMOTIVOALTERACAO", "20"},
                                              {"NOMECONJUGE1", "Jose Lima"},
                                              {"NOVONOMECONJUGE2", "Ana Reis"},
                                              {"SEXOPAICONJUGE1", "none"},
                                              {"CODIGOOCUPACAOSDCCONJUGE1", "true"},
                                              {"DATAREGISTRO", "20/03/2019"},
                                              {"DATACASAMENTO", "10/05/2019"},
                                              {"REGIMECASAMENTO", "COMUNHAO_PARCIAL"},
                                              {"OBSERVACOES", "A &amp; B"}});
    EXPECT_EQ(estados(), "G");

    le("UPDATE CASAMENTO SET dt_processo = NULL, status_crc = 'A'"); // copied from an old book
    EXPECT_TRUE(CargaCRC::gera(maio));
    confereXml(arquivo("CA_ALT_20190515_1"), {{"DATAREGISTRO", "10/05/2019"}});
}

TEST_F(Carga, umObitoNaoGanhaAnosNemPerdeDocumentos)
{
    obito();
    le("UPDATE OBITO SET dt_nascimento = ' ', idade_pessoa = 3, tipo_idade = 1, nu_rg = '1234567', nu_pis_pasep = '1.2', "
       "nu_benef_inss_2 = '55', nu_guia = '123.456-7'");
    EXPECT_TRUE(CargaCRC::gera(maio));
    confereXml(arquivo("OB_INC_20190515_1"), {{"NOMEFALECIDO", "JOAO D AVILA"},
                                              {"HORAOBITO", "14 30"},
                                              {"IDADE", ""},
                                              {"ELEITOR", "I"},
                                              {"NUMEROBENEFICIO", "55"},
                                              {"TIPO_DOC", "RG"},
                                              {"UF_EMISSAO", "none"},
                                              {"NUMDECLARACAOOBITO", "1234567"}});

    le("UPDATE OBITO SET nu_guia = 'Testemunhas Qualificadas', status_crc = 'I'");
    EXPECT_TRUE(CargaCRC::gera(maio));
    confereXml(arquivo("OB_INC_20190515_1"), {{"NUMDECLARACAOOBITO", "none"}, {"NUMDECLARACAOOBITOIGNORADA", "S"}});
}

TEST_F(Carga, semOArquivoInteiroNadaFicaMarcado)
{
    nascimento();
    le("WITH RECURSIVE n(i) AS (SELECT 1 UNION ALL SELECT i + 1 FROM n WHERE i < 201) "
       "INSERT INTO OBITO (ID, no_pessoa, dt_cadastro, status_crc) SELECT i, 'RUI', '2019-05-31 09:00:00', 'I' FROM n");
    const QString segundo = arquivo("OB_INC_20190515_2");
    Caminhos::criaPasta(segundo);
    espera("Não foi possível gravar o arquivo " + segundo);
    EXPECT_FALSE(CargaCRC::gera(maio));
    EXPECT_EQ(enviados(), "");
    EXPECT_EQ(estados(), "I");

    QDir().rmdir(Caminhos::nativo(segundo));
    EXPECT_EQ(CargaCRC::gera(maio).value()[CargaCRC::Obitos].inclusoes, 201);
    EXPECT_EQ(elementos(arquivo("OB_INC_20190515_1"), "NOMEFALECIDO").count("RUI"), 200);
    confereXml(arquivo("OB_INC_20190515_1"), {{"VERSAO", "2.6"}});
    confereXml(segundo, {{"VERSAO", "2.1"}, {"NOMEFALECIDO", "RUI"}});
    EXPECT_EQ(estados(), "G");
}

TEST_F(Carga, aConferenciaMarcaSoOsIncompletos)
{
    nascimento();
    casamento();
    obito();
    for (const char *tabela : {"NA_PAIS", "OB_PAIS"}) // there is no mother to name
        le(QString("UPDATE %1 SET no_mae = '//'").arg(tabela));
    EXPECT_EQ(CargaCRC::confere(CargaCRC::Obitos, maio)->erros.RecordCount(), 0);
    le("INSERT INTO NASCIMENTO (ID, cd_registro, nu_livro, no_pessoa, dt_registro) VALUES (11, 5680, 'A', 'RUI', '2019-05-11')");
    le("UPDATE CASAMENTO SET status_crc = NULL, cd_tipo_cas = NULL");
    EXPECT_EQ(CargaCRC::confere(CargaCRC::Nascimentos, maio)->erros["no_pessoa"], "RUI");
    EXPECT_EQ(le("SELECT INDICE FROM NASCIMENTO"), "1 99");
    EXPECT_EQ(CargaCRC::confere(CargaCRC::Casamentos, maio)->erros.RecordCount(), 1);
    le("UPDATE CASAMENTO SET cd_tipo_cas = 3, sexo1 = NULL");
    EXPECT_EQ(CargaCRC::confere(CargaCRC::Casamentos, maio)->erros.RecordCount(), 0);
}

TEST_F(Carga, oCanceladoSoVaiCompleto)
{
    nascimento();
    casamento();
    obito();
    le("UPDATE NASCIMENTO SET cd_situacao = 1, cd_sexo = -1");
    le("UPDATE CASAMENTO SET cd_situacao_termo = 1, no_noivo = NULL");
    le("UPDATE OBITO SET cd_situacao = 1, status_crc = 'I'");
    le("UPDATE OB_PAIS SET no_mae = ' '");
    for (const CargaCRC::Livro livro : CargaCRC::livros) {
        const auto conferencia = CargaCRC::confere(livro, maio).value();
        EXPECT_EQ(conferencia.erros.RecordCount(), 0);
        EXPECT_EQ(conferencia.contagem.inclusoes + conferencia.contagem.alteracoes, livro == CargaCRC::Nascimentos);
    }
    EXPECT_EQ(CargaCRC::total(CargaCRC::gera(maio).value()), 1);
    EXPECT_EQ(enviados(), "NA_INC_20190515_1.xml");
    confereXml(arquivo("NA_INC_20190515_1"), {{"SEXO", "|F"}}); // of the child, and of the mother
    EXPECT_EQ(estados(), "A G I");
}

TEST_F(Carga, semSaberSeForamMarcadosOsArquivosFicam)
{
    nascimento();
    const Pane outraGravou("COMMIT", Pane::NaResposta, [] { executaNoBanco(int(Banco::NA), "PRAGMA application_id = -7"); });
    espera(Pane::aviso(queda::naoSeSabe));
    rotina([&] { EXPECT_FALSE(CargaCRC::gera(maio)); });
    EXPECT_EQ(enviados(), "NA_INC_20190515_1.xml");
    EXPECT_EQ(estados(), "G");
}

TEST_F(Carga, nenhumTextoEstragaOXml)
{
    nascimento();
    casamento();
    obito();
    for (const char *tabela : {"NASCIMENTO", "NA_PAIS"}) enche(Banco::NA, tabela, hostil(), {"status_crc"});
    enche(Banco::CA, "CASAMENTO", hostil(), {"status_crc"});
    for (const char *tabela : {"OBITO", "OB_PAIS", "OB_ELEITOR"}) enche(Banco::OB, tabela, hostil(), {"status_crc"});
    EXPECT_TRUE(CargaCRC::gera(maio));
    for (const char *nome : {"NA_INC_20190515_1", "CA_ALT_20190515_1", "OB_INC_20190515_1"}) confereXml(arquivo(nome), {});
}
