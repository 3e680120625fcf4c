#include "birth/frmNascimento.h"
#include "core/Functions.h"
#include "exportacao.h"
#include "exports/statistics/frmIBGE.h"
#include "exports/statistics/frmIBGE2014.h"
#include "exports/statistics/frmIBGE_Inconsistencias.h"

class Estatistica : public Exportacao {
protected:
    const QByteArray cabeca = "32015060501219";
    Estatistica()
    {
        Config.CodigoCartorioIBGE = "32015060501";
        Config.CodServentia = 6000;
        nascimento();
        le("UPDATE NASCIMENTO SET dt_registro = '2019-05-15', dt_nascimento = '10/05/2019', cd_gemeo = 0, nu_dn = "
           "'30-12345678-9'");
        le("UPDATE NA_PAIS SET no_uf_ender_mae = 'ES', no_cidade_ender_mae = 'Colatina', no_nac_mae = 'brasileira'");
        le("INSERT INTO NASCIMENTO (ID, cd_registro, nu_livro, dt_registro, cd_situacao) VALUES (11, 5680, '012 A', "
           "'2019-05-16', 1), "
           "(12, 5682, '12 A', '2019-06-30', 2)");
        le("INSERT INTO CASAMENTO (nu_sequencia, nu_registro, nu_livro, cd_tipo_cas, dt_casamento, dt_inscr_religioso, "
           "cd_situacao_termo) "
           "VALUES (1, 100, '012 B', 0, '2019-04-01', NULL, 0), (2, 101, '012 B', 0, '2019-04-02', NULL, 0), "
           "(3, 5, '012 B AUX', 1, '2019-04-03', '2019-04-01', 0), (4, 6, '012 B AUX', 2, '2019-04-04', NULL, 0), "
           "(5, 0, '', 0, '2019-04-04', NULL, 0)");
        obito();
        le("UPDATE OBITO SET nu_livro = '7 C', cd_local_falecimento = 0, cidade_res_pessoa = 'Colatina', estado_res_pessoa = "
           "'ES', "
           "idade_pessoa = 79, tipo_idade = 0, est_civil_pessoa = '4', est_natural_pessoa = 'MG', no_nac_pessoa = 'Brasileiro', "
           "nu_guia = '123456789'");
        le("INSERT INTO OB_MOTIVO_MORTE (ID, cd_causa_morte) VALUES (20, 1)");
        le("INSERT INTO OBITO (ID, nu_registro, nu_livro, cd_tipo, dt_cadastro) VALUES (21, 13, '001 C AUX', 1, '2019-05-02')");
    }
    template <class T>
    std::shared_ptr<T> abre()
    {
        const auto f = janela<T>();
        f->cmbTriAtual->setTexto("2");
        f->cmbAnoAtu->setTexto("2019");
        return f;
    }
    void gera(frmIBGE2014 &f)
    {
        espera("Confirma geração dos arquivos para IBGE?");
        espera("Arquivo gerado com Sucesso!!!");
        espera("Clique em \"Detalhes da Geração\" \ne verifique as inconsistências dos\nregistros gerados.");
        f.cmdGera2014->click();
    }
    void gera(frmIBGE &f)
    {
        espera("Confirma geração dos arquivos para IBGE?");
        f.cmdGerar->click();
    }
    static QByteArrayList linhas(const QString &nome)
    {
        QByteArrayList todas = bytes("C:\\Vessora\\IBGE\\" + nome + ".TXT").replace("\r\n", "\n").split('\n');
        todas.removeLast();
        return todas;
    }
    static QString compactados(const QString &arquivo)
    {
        QProcess unzip;
        unzip.start("unzip", {"-Z1", Caminhos::nativo(arquivo)});
        unzip.waitForFinished();
        return unzip.readAllStandardOutput().simplified();
    }
};

TEST_F(Estatistica, oLeiauteDe2015)
{
    const auto f = abre<frmIBGE2014>();
    gera(*f);
    const QByteArray brancos(24, ' ');
    EXPECT_EQ(linhas("CARTINF01")[0],
              cabeca + "         A12000567915051005201913201506129999929999320150699930" + brancos + "30123456789");
    EXPECT_EQ(linhas("CARTINF01")[1], cabeca + "         A120005680" + QByteArray(44, '9') + brancos + "00000000000");
    EXPECT_EQ(linhas("CARTINF02")[2].left(45), cabeca + "        B0120000100010401042019");
    EXPECT_EQ(linhas("CARTINF03")[0],
              cabeca + "          C7000032110050905201911320150699910794331999  " + brancos + "123456789");
    EXPECT_EQ(linhas("CARTINF10"), (QByteArrayList{cabeca + "         A12000567900056820000200000000000000000020000",
                                                   cabeca + " BAUXILIAR12000000500000060000000002000000000000000000",
                                                   cabeca + "         B12000010000001010000000002000000000000000000",
                                                   cabeca + "          C7000032100003210000000000000010000000000000",
                                                   cabeca + "  CAUXILIAR1000001300000130000000000000000000100000000"}));
    EXPECT_EQ(le("SELECT nu_termo, nu_livro, no_registrado FROM TEMP_IBGE_ICON WHERE no_tp_reg IN ('NASCIMENTO', 'ÓBITO')"),
              "5681|012 A|*Inexistente*");
    EXPECT_EQ(compactados("C:\\Vessora\\IBGE\\CARTINF.ZIP"),
              "CARTINF01.TXT CARTINF02.TXT CARTINF03.TXT CARTINF04.TXT CARTINF10.TXT CONTROLE.SIS");

    f->cmbTriAtual->setTexto("1");
    f->cmdImprimir->click();
    const QString folha = papel.join('\n').remove(' ');
    EXPECT_TRUE(folha.contains("2ºTrimestrede2019"));
    EXPECT_TRUE(folha.contains("|01|A12|0005678|0005679|0005682|00002|00000|00000|00000|0002|0000|0000|")) << qPrintable(folha);
    EXPECT_TRUE(folha.contains("|02|BAUXILIAR12|0000004|"));
    f->cmbTriAtual->setTexto("2");
    for (const char *tipo : {"1", "2", "3", "4", "5"}) {
        espera("Selecione o tipo de registro a ser impresso:\n\n1 -> Nascimento\n2 -> Casamento\n3 -> Óbito\n4 -> Natimorto",
               tipo);
        f->cmdImprime->click();
    }
    EXPECT_EQ(papel.filter("IBGE - Registros de").size(), 4);
    EXPECT_EQ(papel.filter("-> Vessora - Automação de Cartórios").size(), 4);
}

TEST_F(Estatistica, semDeclaracaoVaiOMotivoComoFoiDigitado)
{
    const auto f = abre<frmIBGE2014>();
    for (const auto &[digitado, noArquivo] :
         {std::pair("Testemunhas ", "TESTEMUNHAS"), {"sentença judicial", "SENTENCA JUDICIAL"}, {"parteira", " 00000000000"}}) {
        le(QString("UPDATE NASCIMENTO SET nu_dn = '%1' WHERE ID = 10").arg(digitado));
        gera(*f);
        EXPECT_TRUE(linhas("CARTINF01")[0].endsWith(QByteArray(" ") + QByteArray(noArquivo).trimmed())) << digitado;
    }
}

TEST_F(Estatistica, oLeiauteAntigo)
{
    le("DELETE FROM CASAMENTO WHERE cd_tipo_cas = 0");
    const auto f = abre<frmIBGE>();
    espera("Confirma geração dos arquivos para IBGE?");
    espera("Nenhum registro encontrado para este período no Casamento Civil");
    f->cmdGerar->click();
    EXPECT_EQ(linhas("CARTIN01")[0].simplified(),
              "219012 A 56791505201905101ESCOLATINA 12IGIGNORADO BABAHIA ESCOLATINA 3030123456789");
    EXPECT_EQ(linhas("CARTIN01")[1].size(), 185);
    EXPECT_EQ(linhas("CARTIN02")[0].left(36), "219012 B AUX   000000503042019040199");
    EXPECT_EQ(linhas("CARTIN03")[0].simplified(), "219007 C 000032110052019050911ESCOLATINA 107943MGMINAS GERAIS 123456789");
    EXPECT_EQ(linhas("CARTIN10")[1], "219   012 B AUX0000005000000600000000020000000000000000000000");

    for (const QString pasta : {"R:\\Vessora\\", "C:\\Vessora\\IBGE\\"}) {
        espera("Caso deseja escolher o local para salvar o arquivo: e clique em SIM para copiar!");
        espera("Salvar como", pasta + "outro.zip");
        espera("Arquivo copiado com sucesso para " + pasta + "CARTIN.ZIP");
        f->cmdCopiaDisquete->click();
        EXPECT_EQ(compactados(pasta + "CARTIN.ZIP"), "CARTIN01.TXT CARTIN02.TXT CARTIN03.TXT CARTIN04.TXT CARTIN10.TXT");
    }
}

TEST_F(Estatistica, oReligiosoContaNoTrimestreDaInscricao)
{
    const auto termos = [](Ibge::Selecao selecao, int trimestre) {
        QStringList achados;
        for (const auto &ato : Ibge::seleciona(Ibge::Casamentos, selecao, {trimestre, 2019})) achados << ato["termo"];
        return achados.join(' ');
    };
    for (const char *dias : {"dt_casamento = '2019-07-02', dt_inscr_religioso = '2019-06-30'",
                             "dt_casamento = '2019-06-30', dt_inscr_religioso = '2019-07-02'"}) {
        le(QString("UPDATE CASAMENTO SET %1 WHERE cd_tipo_cas = 1").arg(dias));
        for (const auto selecao : {Ibge::Selecao::Lista, Ibge::Selecao::Termos})
            EXPECT_EQ(termos(selecao, 2) + '|' + termos(selecao, 3), "6 100 101|5");
        EXPECT_EQ(termos(Ibge::Selecao::Religiosos, 2) + '|' + termos(Ibge::Selecao::Religiosos, 3), "6|5");
    }
}

TEST_F(Estatistica, nenhumTextoMudaOTamanhoDeUmaLinha)
{
    le("DELETE FROM NASCIMENTO WHERE ID > 10");
    le("INSERT INTO OB_PAIS (ID, nu_idade_mae) VALUES (21, 1234)");
    le("UPDATE OBITO SET idade_pessoa = 12345, nu_registro = 123456789, cd_sexo = 77");
    const auto nova = abre<frmIBGE2014>();
    const auto antiga = abre<frmIBGE>();
    for (const QString &texto : {QString(), "1234 " + hostil()}) {
        const QStringList menos = texto.isNull() ? QStringList{"nu_livro"} : QStringList();
        for (const char *tabela : {"NASCIMENTO", "NA_PAIS"}) enche(Banco::NA, tabela, texto, menos);
        enche(Banco::CA, "CASAMENTO", texto, menos);
        for (const char *tabela : {"OBITO", "OB_PAIS"}) enche(Banco::OB, tabela, texto, menos);
        gera(*nova);
        gera(*antiga);
        const std::pair<const char *, int> tamanhos[] = {
            {"CARTINF01", 112}, {"CARTINF02", 105}, {"CARTINF03", 103}, {"CARTINF04", 105}, {"CARTINF10", 68},
            {"CARTIN01", 195},  {"CARTIN02", 212},  {"CARTIN03", 126},  {"CARTIN04", 188},  {"CARTIN10", 61}};
        for (const auto &[arquivo, tamanho] : tamanhos) {
            EXPECT_FALSE(linhas(arquivo).isEmpty()) << arquivo;
            for (const QByteArray &linha : linhas(arquivo)) EXPECT_EQ(linha.size(), tamanho) << arquivo;
        }
    }
}

TEST_F(Estatistica, umAchadoSoSaiQuandoORegistroAbre)
{
    le("UPDATE NASCIMENTO SET dt_nascimento = 'IG/05/2019' WHERE ID = 10");
    le("UPDATE NASCIMENTO SET cd_registro = 56820 WHERE ID = 12");
    le("UPDATE NA_PAIS SET no_estado_mae = ' '");
    const auto f = abre<frmIBGE2014>();
    gera(*f);
    atende<frmIBGE_Inconsistencias>([&](frmIBGE_Inconsistencias &lista) {
        lista.cmbBusca->setTexto("NASCIMENTO");
        EXPECT_EQ(lista.GridIncon->celula(0, 1) + ' ' + lista.GridIncon->celula(1, 1), "0005681 0056819");
        lista.optInco->click();
        EXPECT_EQ(lista.txtDetalhes->texto(),
                  "Data de Nascimento\nUF - Naturalidade da Mãe - (Se for estrangeiro informe \"ET\")");
        fotografa(&lista, "frmIBGE_Inconsistencias-achados");
        {
            const Functions::MarcaRegistro outraEstacao(Banco::NA, "5679");
            espera("Registro aberto em outro computador!!");
            lista.cdmAbrir->click();
            EXPECT_EQ(lista.GridIncon->linhas(), 1);
        }
        atende<frmNascimento>([](frmNascimento &registro) { registro.esconde(); });
        lista.cdmAbrir->click();
        EXPECT_EQ(lista.txtEncontrado->text(), "Nenhum registro encontrado com inconsistência!!!");
        lista.cmdRetornar->click();
    });
    f->cmdRegistrosIncon->click();
}

TEST_F(Estatistica, umaRodadaQueFalhaNaoDeixaMeioTrimestre)
{
    const auto f = abre<frmIBGE2014>();
    gera(*f);
    Config.CodigoCartorioIBGE.chop(1);
    espera("Confirma geração dos arquivos para IBGE?");
    espera("Em Configurações do sistema.\nVerificar a (CHAVE IBGE).\nEla deve conter 11 dígitos.");
    f->cmdGera2014->click();
    EXPECT_EQ(Caminhos::lista("C:\\Vessora\\IBGE\\*.*").size(), 7);

    Config.CodigoCartorioIBGE += '1';
    const QString obitos = "C:\\Vessora\\IBGE\\CARTINF03.TXT";
    QFile::remove(Caminhos::nativo(obitos));
    Caminhos::criaPasta(obitos);
    espera("Confirma geração dos arquivos para IBGE?");
    espera("Não foi possível gravar o arquivo " + obitos);
    f->cmdGera2014->click();
    EXPECT_EQ(Caminhos::lista("C:\\Vessora\\IBGE\\*.*"), QStringList());
    EXPECT_TRUE(f->cmdGera2014->isEnabled());
}
