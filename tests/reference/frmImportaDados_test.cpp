#include "core/globais.h"
#include "escritorio.h"
#include "images/imagens.h"
#include "platform/Caminhos.h"
#include "platform/clsLigacao.h"
#include "reference/frmImportaDados.h"
#include <csignal>
#include <sys/wait.h>

/// Another installation's databases in the import folder. They begin as copies of this office's.
class Importa : public Escritorio {
protected:
    void origem(Banco banco, const QStringList &comandos)
    {
        const QString arquivo = Caminhos::nativo(QString("C:\\Vessora\\import\\") + bancos[int(banco)].arquivo);
        QFile::copy(Caminhos::nativo(clsBaseRc::LeConfig(int(banco))), arquivo);
        le("ATTACH '" + arquivo + "' AS fora");
        for (const QString &sql : comandos) le(sql);
        le("DETACH fora");
    }
    static QStringList mensagens(const frmImportaDados &f)
    {
        QStringList r;
        for (int i = 0; i < f.lstMensagem->count(); ++i) r << f.lstMensagem->texto(i);
        return r;
    }
};

TEST_F(Importa, nascimentosComAverbacoes)
{
    origem(Banco::NA,
           {"ALTER TABLE fora.NASCIMENTO ADD nu_antigo TEXT", "ALTER TABLE fora.NASCIMENTO DROP nu_cpf",
            "INSERT INTO fora.NASCIMENTO (ID, cd_registro, no_pessoa, dt_registro, nu_antigo) VALUES "
            "(40, 7, 'Ana D´Ávila ', '2001-02-03 10:20:00', 'x'), (41, 8, 'JOSÉ', null, null), (42, 9, null, null, null)",
            "INSERT INTO fora.NA_PAIS (ID, no_mae) VALUES (40, 'Rita')", "INSERT INTO fora.NA_AVOS (ID) VALUES (40)",
            "INSERT INTO fora.NA_TESTEMUNHA (ID) VALUES (40)", "INSERT INTO fora.NA_DECLARANTE (ID) VALUES (40)",
            "INSERT INTO fora.NA_GEMEOS (ID, no_irmao) VALUES (40, 'Bia'), (40, 'Caio')"});
    origem(Banco::FI, {"INSERT INTO fora.AV_CADASTRO (ID, CD_DESTINO, id_destino, TEXTO_AVB) VALUES (3, 1, 40, 'a'), "
                       "(4, 2, 40, 'outro'), (5, 1, 40, 'b')"});
    le("INSERT INTO NASCIMENTO (ID, cd_registro, no_pessoa) VALUES (1, 8, 'José ')");
    le("UPDATE NA_SISTEMA SET CD_ID = 2");

    const auto f = janela<frmImportaDados>();
    mostra(f.get());
    f->chkNA->click();
    f->chkCA->click();
    f->chkFI->click();
    f->cmdImportar->click();
    EXPECT_EQ(mensagens(*f).join('\n'),
              "Arquivo NA aberto OK\nArquivo FI aberto OK\nid NA: 43\nArquivo NA de Origem: 3 registros\n"
              "Coluna não importada, não existe neste cartório: NASCIMENTO.nu_antigo\n"
              "A Tabela de Origem NA_ANOAVE não possui dados correspondentes a este registro: 40\n"
              "Nascimento : Ana D´Ávila importado.\nJá existe:8 JOSÉ\nRegistro vazio ! \n"
              "Importação de Nascimento realizada !\nNº de Registros lidos: 3 Data: 05/03/2024 14:35:00\n"
              "Erro: Não abriu Arquivo CA");
    fotografa(f.get(), "frmImportaDados-pronto");
    EXPECT_TRUE(f->picNascimento->isVisible() && f->PicFI->isVisible() && !f->picCasamento->isVisible());
    EXPECT_EQ(
        le("SELECT n.ID, dt_registro, no_pessoa, n.nu_cpf IS NULL, no_mae, no_irmao, (SELECT count(*) FROM NA_ANOAVE), CD_ID "
           "FROM NASCIMENTO n JOIN NA_PAIS USING (ID) JOIN NA_GEMEOS USING (ID), NA_SISTEMA"),
        "43|03/02/2001 10:20:00|Ana D´Ávila|1|Rita|Bia|1|44 43|03/02/2001 10:20:00|Ana D´Ávila|1|Rita|Caio|1|44");
    EXPECT_EQ(le("SELECT ID, id_destino, TEXTO_AVB, id_cadavb FROM AV_CADASTRO, CONTADOR"), "1|43|a|3 2|43|b|3");
    EXPECT_EQ(le("SELECT cd_registro, no_movim, dh_movim FROM NA_LOG"), "7|MIGRAÇÃO|05/03/2024 14:35:00");

    espera("Salva mensagens da migração?");
    espera("Arquivo gerado: C:\\Vessora\\RegistroCivil\\IMPORTA1435000503.TXT");
    f->cmdSalvar->click();
}

TEST_F(Importa, oCentroNacionalNaoTomaUmRegistroPorOutro)
{
    origem(Banco::OB, {"INSERT INTO fora.OBITO (ID, nu_registro, no_pessoa, status_crc, dt_geracao_crc) VALUES "
                       "(2, 1, 'ANA', 'G', '2010-01-02'), (3, 2, 'LIA', 'A', '2010-01-02'), (4, 3, 'RUI', 'A', NULL), "
                       "(5, 4, 'EVA', 'I', NULL), (9, 5, 'IVO', NULL, NULL)"});
    le("UPDATE OB_SISTEMA SET CD_ID = 2");
    for (int vez = 0; vez < 2; ++vez) nova<frmImportaDados>()->ImportaOB();
    EXPECT_EQ(le("SELECT ID, no_pessoa, ifnull(status_crc, '-'), dt_geracao_crc IS NULL FROM OBITO"),
              "10|ANA|G|1 11|LIA|G|1 12|RUI|I|1 13|EVA|I|1 14|IVO|-|1");
    EXPECT_EQ(le("SELECT CD_ID FROM OB_SISTEMA"), "15");
}

TEST_F(Importa, casalSemDataJaExisteEAHoraVemSemDia)
{
    origem(Banco::CA,
           {"ALTER TABLE fora.CASAMENTO DROP ho_casamento", "ALTER TABLE fora.CASAMENTO ADD ho_casamento DATE",
            "INSERT INTO fora.CASAMENTO (nu_sequencia, no_noivo, no_noiva, dt_casamento, ho_casamento, naturalidade_noivo) "
            "VALUES (9, 'RUI', 'Eva', null, null, null), (8, 'Rui', 'Eva', '2000-01-02', null, null), "
            "(7, 'Rui', 'Eva', '2000-01-03', '1899-12-30 16:30:00', '" +
                QString(60, 'x') + "')"});
    le("INSERT INTO CASAMENTO (nu_sequencia, no_noivo, no_noiva, dt_casamento) VALUES (1, 'rui', 'eva ', '2000-01-02')");
    le("UPDATE CA_SISTEMA SET nu_sequencia = 2");
    const auto f = janela<frmImportaDados>();
    f->ImportaCA();
    EXPECT_EQ(mensagens(*f).filter("Rui").join('\n') + mensagens(*f).filter("RUI").join('\n'),
              "Casamento de Rui e Eva importado.\nJá existe:0 RuiJá existe:0 RUI");
    EXPECT_EQ(le("SELECT nu_sequencia, ho_casamento, length(naturalidade_noivo), tela FROM CASAMENTO WHERE nu_sequencia > 1"),
              "10|16:30|50|0");
}

TEST_F(Importa, outroTermoOuOutroLivroEOutroRegistro)
{
    origem(Banco::CA, {"INSERT INTO fora.CASAMENTO (nu_sequencia, no_noivo, no_noiva, dt_casamento, nu_registro, "
                       "cd_situacao_termo) VALUES (1, 'Rui', 'Eva', '2000-01-02', 5, 1), (2, 'Rui', 'Eva', '2000-01-02', 6, 0)"});
    origem(Banco::OB, {"INSERT INTO fora.OBITO (ID, nu_registro, no_pessoa, nu_livro) VALUES (1, 7, 'IGNORADO', '001 C'), "
                       "(2, 7, 'IGNORADO', '2'), (3, 7, 'IGNORADO', '002 C AUX'), (4, 7, 'IGNORADO', NULL)"});
    origem(Banco::NA, {"INSERT INTO fora.NASCIMENTO (ID, cd_registro, no_pessoa, nu_livro) VALUES (1, 7, 'Ana', '2')"});
    le("INSERT INTO NASCIMENTO (ID, cd_registro, no_pessoa, nu_livro) VALUES (1, 7, 'Ana', '002 A')");
    for (int vez = 0; vez < 2; ++vez) { // the second time all are there
        const auto f = nova<frmImportaDados>();
        for (QCheckBox *opcao : {f->chkNA, f->chkCA, f->chkOB}) opcao->click();
        f->cmdImportar->click();
        EXPECT_EQ(mensagens(*f).filter("Já existe").size(), vez ? 7 : 2);
    }
    EXPECT_EQ(le("SELECT nu_registro, cd_situacao_termo FROM CASAMENTO"), "5|1 6|0");
    EXPECT_EQ(le("SELECT nu_livro FROM OBITO ORDER BY ID"), "001 C 2 002 C AUX");
    EXPECT_EQ(le("SELECT count(*) FROM NASCIMENTO"), "1");
}

TEST_F(Importa, oCanceladoEOQueSeDigitouDeNovoSaoDois)
{
    origem(Banco::NA, {"INSERT INTO fora.NASCIMENTO (ID, cd_registro, no_pessoa, nu_livro, cd_situacao) VALUES "
                       "(1, 7, 'Ana', '001 A', 1), (2, 7, 'Ana', '001 A', 0), (3, 7, 'Ana', '001 A', NULL)"});
    origem(Banco::CA, {"INSERT INTO fora.CASAMENTO (nu_sequencia, nu_processo, no_noivo, no_noiva, dt_casamento, nu_registro) "
                       "VALUES (1, 10, 'Rui', 'Eva', '2000-01-02', 0), (2, 11, 'Rui', 'Eva', '2000-01-02', 6)"});
    const auto importa = [] {
        const auto f = nova<frmImportaDados>();
        f->ImportaNA();
        f->ImportaCA();
    };
    importa();
    le("UPDATE NASCIMENTO SET cd_situacao = 1"); // cancelled here since: it must not come back
    importa();
    EXPECT_EQ(le("SELECT cd_registro, (SELECT count(*) FROM CASAMENTO) FROM NASCIMENTO"), "7|2 7|2");
}

TEST_F(Importa, oQueSeCorrigiuAquiNaoVolta)
{
    origem(Banco::NA, {"INSERT INTO fora.NASCIMENTO (ID, cd_registro, no_pessoa, nu_livro, nu_folha, nu_matriculaCNJ) VALUES "
                       "(1, 7, 'Ana', '001 A', '003', '01234501552019100012034000567919'), (2, 8, 'Bia', '001 A', '004', NULL)"});
    origem(Banco::CA,
           {"INSERT INTO fora.CASAMENTO (nu_sequencia, nu_processo, no_noivo, no_noiva, dt_casamento, nu_registro, nu_livro, "
            "nu_folha, nu_matriculaCNJ) VALUES (1, 10, 'Rui', 'Eva', '2000-01-02', 0, ' ', ' ', NULL), "
            "(2, 11, 'Ivo', 'Lia', '2000-01-02', 6, '001 B', '003', '01234501552019200012045000067813')"});
    le("INSERT INTO CASAMENTO (nu_sequencia, nu_processo, no_noivo, no_noiva, dt_casamento) VALUES (1, 1, 'Rui', 'Eva', "
       "'2000-01-02')"); // the couple came again before the import
    for (int vez = 0; vez < 2; ++vez) {
        const auto f = nova<frmImportaDados>();
        f->ImportaNA();
        f->ImportaCA();
        le("UPDATE NASCIMENTO SET no_pessoa = 'Anna' WHERE cd_registro = 7");
        le("UPDATE CASAMENTO SET dt_casamento = '2000-01-03' WHERE nu_registro = 6");
    }
    EXPECT_EQ(le("SELECT no_pessoa FROM NASCIMENTO") + '|' + le("SELECT nu_processo FROM CASAMENTO"), "Anna Bia|1 11");
}

TEST_F(Importa, oTermoAnuladoGuardaOSeuLugar)
{
    origem(Banco::CA, {"INSERT INTO fora.CASAMENTO (nu_sequencia, no_noivo, no_noiva, dt_casamento, nu_registro, nu_livro, "
                       "nu_folha, cd_situacao_termo) VALUES (1, 'Rui', 'Eva', '2000-01-02', 0, ' ', ' ', 0), "
                       "(2, NULL, NULL, '2000-01-02', 5, '001 B', '003', 1), (3, NULL, NULL, NULL, 0, ' ', ' ', 1)"});
    for (int vez = 0; vez < 2; ++vez) nova<frmImportaDados>()->ImportaCA();
    EXPECT_EQ(le("SELECT nu_registro, cd_situacao_termo, no_noivo IS NULL FROM CASAMENTO"), "0|0|0 5|1|1");
}

TEST_F(Importa, aFolhaDigitalizadaFicaComONossoTermo)
{
    origem(Banco::NA, {"INSERT INTO fora.NASCIMENTO (ID, cd_registro, no_pessoa, nu_livro) VALUES (40, 1, 'BIA', '1')"});
    le("INSERT INTO NASCIMENTO (ID, cd_registro, no_pessoa, nu_livro) VALUES (1, 1, 'ANA', '001 A')");
    le("UPDATE NA_SISTEMA SET CD_ID = 2");
    const Digitalizado ana{TipoImagem::Nascimento, 1, "1", "001 A", "1"}, bia{TipoImagem::Nascimento, 41, "1", "1", "1"};
    const auto frente = [](const Digitalizado &ato) { return caminhoDaPagina(ato, Digitalizado::Lado::Frente); };
    ASSERT_TRUE(gravaPagina(ana, Digitalizado::Lado::Frente, {"de Ana", false}));
    le("UPDATE IMA_NASCIMENTO SET CD_IMA_FRENTE = " + QString::number(ana.chave())); // as earlier versions kept it
    const QString antes = frente(ana);
    janela<frmImportaDados>()->ImportaNA();
    EXPECT_EQ(le("SELECT ID FROM NASCIMENTO WHERE no_pessoa = 'BIA'") + frente(bia), "41");
    ASSERT_TRUE(gravaPagina(bia, Digitalizado::Lado::Frente, {"de Bia", false}));
    EXPECT_EQ(frente(ana), antes);
    EXPECT_TRUE(Caminhos::existe(antes));
}

TEST_F(Importa, semAsAverbacoesSoComUmSim)
{
    origem(Banco::NA, {"INSERT INTO fora.NASCIMENTO (ID, cd_registro, no_pessoa) VALUES (40, 7, 'Ana')"});
    origem(Banco::FI, {});
    const auto f = janela<frmImportaDados>();
    f->chkNA->click();
    for (const bool resposta : {false, true}) {
        espera(
            "As averbações (FI.mdb) estão na pasta de importação, mas não foram marcadas. Os registros ficarão sem elas, e não "
            "será possível importá-las depois. Importa assim mesmo?",
            resposta);
        f->cmdImportar->click();
        EXPECT_EQ(le("SELECT count(*) FROM NASCIMENTO"), resposta ? "1" : "0");
    }
}

TEST_F(Importa, osCartoriosSeguemOsRegistros)
{
    CodigoServentiaCNJ = "12345";
    origem(Banco::CA,
           {"INSERT INTO fora.CASAMENTO (nu_sequencia, no_noivo, no_noiva, cd_cart_noivo, cd_cart_noivo2, cd_cart_noiva, "
            "cd_cart_noiva2, cd_cart_intranet_noivo1) VALUES (1, 'Rui', 'Eva', 1, 2, 3, -1, 2)",
            "INSERT INTO fora.CA_COMPLEMENTO (nu_sequencia, CD_CART_HAB_NOIVO, CD_CART_HAB_NOIVA) VALUES (1, 4, 77)"});
    origem(Banco::OB, {"INSERT INTO fora.OBITO (ID, nu_registro, no_pessoa, cd_cartorio_na) VALUES (1, 7, 'Ana', 2)"});
    le("INSERT INTO SISTEMA_CARTORIOS (ID, no_cartorio, cidade_cartorio, estado_cartorio) VALUES (2, 'Ofício de Linhares', "
       "'Linhares', 'ES'), (3, 'OFICIO  DE VIANA ', 'Viana', ' ')");
    const auto importa = [&](const QString &pergunta, bool resposta) {
        for (const char *tabela : {"CASAMENTO", "CA_COMPLEMENTO", "OBITO"}) le(QString("DELETE FROM ") + tabela);
        const auto f = nova<frmImportaDados>();
        f->chkCA->click();
        f->chkOB->click();
        if (!pergunta.isEmpty()) espera(pergunta, resposta);
        f->cmdImportar->click();
        return le("SELECT cd_cart_noivo, cd_cart_noivo2, cd_cart_noiva, cd_cart_noiva2, cd_cart_intranet_noivo1, "
                  "CD_CART_HAB_NOIVO, CD_CART_HAB_NOIVA FROM CASAMENTO JOIN CA_COMPLEMENTO USING (nu_sequencia)") +
               le("SELECT cd_cartorio_na FROM OBITO");
    };
    const char *semCadastro =
        "Há casamentos ou óbitos com registros de outros cartórios, mas o cadastro destes (RC.mdb) não está na pasta de "
        "importação. Os registros ficarão sem eles, e não será possível importá-los depois. Importa assim mesmo?";
    EXPECT_EQ(importa(semCadastro, false), "");
    EXPECT_EQ(importa(semCadastro, true), "0|0|0|-1|2|0|00");

    origem(Banco::RC, {"DELETE FROM fora.SISTEMA_CARTORIOS",
                       "INSERT INTO fora.SISTEMA_CARTORIOS (ID, no_cartorio, cidade_cartorio, estado_cartorio) VALUES "
                       "(1, 'Nosso antigo nome', 'Serra', 'ES'), (2, 'Ofício de Serra', 'Serra', 'ES'), "
                       "(3, 'Ofício de Viana', 'VIANA', 'ES'), (4, 'Ofício de Linhares', 'Linhares', 'MA')",
                       "UPDATE fora.SISTEMA_CONFIG SET nu_codigoServentia_CNJ = '012345'"});
    le("UPDATE SISTEMA_CONFIG SET cd_ult_cart = 2");
    for (int vez = 0; vez < 2; ++vez) EXPECT_EQ(importa("", true), "1|4|3|-1|2|5|04"); // the second time all are known
    EXPECT_EQ(le("SELECT no_cartorio, estado_cartorio FROM SISTEMA_CARTORIOS WHERE ID > 3"),
              "Ofício de Serra|ES Ofício de Linhares|MA");

    CodigoServentiaCNJ = "54321"; // its own office is another one
    EXPECT_EQ(importa("", true), "6|4|3|-1|2|5|04");
}

TEST_F(Importa, chavesOcupadasSaoPuladas)
{
    origem(Banco::NA, {"INSERT INTO fora.NASCIMENTO (ID, cd_registro, no_pessoa) VALUES (40, 7, 'Ana')"});
    origem(Banco::FI, {"INSERT INTO fora.AV_CADASTRO (ID, CD_DESTINO, id_destino, TEXTO_AVB) VALUES (3, 1, 40, 'dela')"});
    le("INSERT INTO NASCIMENTO (ID, no_pessoa) VALUES (41, 'Rui'), (42, 'Eva')"); // both counters still say 1
    le("INSERT INTO AV_CADASTRO (ID) VALUES (1)");
    const auto f = janela<frmImportaDados>();
    f->chkNA->click();
    f->chkFI->click();
    f->cmdImportar->click();
    EXPECT_EQ(le("SELECT n.ID, no_pessoa, a.ID FROM NASCIMENTO n JOIN AV_CADASTRO a ON id_destino = n.ID"), "43|Ana|2");
}

TEST_F(Importa, tabelaQueFaltaEncerraSoAEspecie)
{
    origem(Banco::NA, {"DROP TABLE fora.NA_AVOS"});
    origem(Banco::OB, {});
    const auto f = janela<frmImportaDados>();
    f->chkNA->click();
    f->chkOB->click();
    espera("SELECT * FROM NA_AVOS LIMIT 0\n");
    f->cmdImportar->click();
    EXPECT_EQ(mensagens(*f).filter("realizada").join(' '), u"Importação do Óbito realizada !");
    EXPECT_EQ(Caminhos::lista("R:\\Vessora\\*05032024143500.err").size(), 1);
}

// The power goes off in the middle of the third marriage.
TEST_F(Importa, cortadaNoMeioContinuaDepois)
{
    origem(Banco::OB, {"INSERT INTO fora.OBITO (ID, nu_registro, no_pessoa) VALUES (1, 1, 'Ana'), (2, 2, 'Rui')"});
    origem(Banco::CA,
           {"INSERT INTO fora.CASAMENTO (nu_sequencia, no_noivo, no_noiva) VALUES (1, 'A', 'B'), (2, 'C', 'D'), (3, 'E', 'F')"});
    origem(Banco::NA, {"INSERT INTO fora.NASCIMENTO (ID, cd_registro, no_pessoa) VALUES (1, 1, 'Ana')"});
    const auto importa = [] {
        const auto f = janela<frmImportaDados>();
        for (QCheckBox *opcao : {f->chkNA, f->chkCA, f->chkOB}) opcao->setChecked(true);
        f->cmdImportar->click();
    };
    const char *registros = "SELECT (SELECT count(*) FROM NASCIMENTO), (SELECT count(*) FROM CASAMENTO), "
                            "(SELECT count(*) FROM CA_PAIS), (SELECT count(*) FROM OBITO), nu_sequencia FROM CA_SISTEMA";
    abrePastas("", "");
    if (const pid_t filho = fork(); !filho) {
        le("SELECT 1");
        sqlite3_update_hook(
            lig.db,
            [](void *, int, const char *, const char *tabela, sqlite3_int64 id) {
                if (id == 6 && !qstrcmp(tabela, "CA_TESTEMUNHAS")) raise(SIGKILL);
            },
            nullptr);
        importa();
        _exit(0);
    } else {
        int estado = 0;
        waitpid(filho, &estado, 0);
        EXPECT_EQ(estado, SIGKILL);
    }
    EXPECT_EQ(le(registros), "1|0|0|0|4");
    importa();
    EXPECT_EQ(le(registros), "1|3|3|2|7");
}
