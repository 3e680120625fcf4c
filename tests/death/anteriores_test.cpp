#include "Obitos.h"
#include "core/records/ligacao.h"
#include "death/anteriores.h"
#include "death/frmCancelaObi.h"
#include "reference/cartorios.h"
#include "soEnter.h"

/// JOÃO SOUZA and a namesake were born here. Our own office has code 90.
class AnterioresDoObito : public Obitos {
protected:
    AnterioresDoObito()
    {
        CAIXAPOSTAL = "cart12345";
        le("INSERT INTO SISTEMA_CARTORIOS (ID, no_cartorio, cd_caixa_postal) VALUES (90, 'NOSSO', 'cart12345')");
        le(R"(
            INSERT INTO NASCIMENTO (ID, cd_registro, nu_livro, nu_folha, no_pessoa, dt_registro, dt_nascimento)
            VALUES (7, 12, '012 A', '034', 'JOÃO SOUZA ', '1945-03-09', NULL),
                (8, 13, '012 A', '035', 'JOÃO SOUZA', '1945-03-10', NULL),
                (9, 14, '012 A', '035 V', 'EVA REIS', '1945-03-11', '2/3/1945'),
                (10, 15, '012 A', '036', 'LIA REIS', NULL, '02/03/19__'))");
        le("INSERT INTO CASAMENTO (nu_sequencia, nu_registro, nu_livro, nu_folha, no_noivo, no_noiva, no_noiva_casada) "
           "VALUES (4, 9, '002 B', '005', 'JOSÉ LIMA', 'EVA REIS', 'EVA REIS LIMA')");
    }
    static QVariantMap nascimento(int termo, const char *folha, const char *livro = "12 A")
    {
        return {{"cd_cartorio_na", 90}, {"nu_reg_na", QString::number(termo)}, {"nu_livro_na", livro}, {"nu_pag_na", folha}};
    }
    /// JOÃO's death, noted on the birth of term 12.
    Obito anotado()
    {
        Obito obito = joao();
        obito.tabelas["OBITO"].insert(nascimento(12, "34"));
        espera("Confirma anotação no registro de Nascimento de JOÃO SOUZA?");
        const Anotacoes anotacoes = Anotacoes::pergunta(obito, {});
        EXPECT_TRUE(incluiObito(obito, Lugar::Proximo, [&](const Obito &gravado) { return anotacoes.grava(gravado); }));
        return obito;
    }
    static void cadastraDeNovo(const Obito &obito) ///< in the same place, with key 90
    {
        QVariantMap linha = leLinha("OBITO", obito.id);
        linha["ID"] = 90;
        clsTransacao t({Banco::OB});
        ASSERT_TRUE(incluiLinha("OBITO", linha) && t.grava());
    }
    QString anotacoes() { return le("SELECT id_destino, TEXTO_AVB FROM AV_CADASTRO"); }

    static QString noTermo(const char *dia)
    {
        return QString("JOÃO SOUZA, faleceu no dia %1, conforme termo 51, fls.001 do livro 003 C, neste Cartório.").arg(dia);
    }
    const QString exclui = "Exclui a anotação deste ato no registro de Nascimento de JOÃO SOUZA? O estorno não a traz de volta.";
};

TEST_F(AnterioresDoObito, EnterAnotaSoNoRegistroDoFalecido)
{
    const QVariantMap casamento{{"cd_cartorio_ca", 90}, {"nu_reg_ca", "9"}, {"nu_livro_ca", "2b"}, {"nu_pag_ca", "5"}};
    const struct {
        const char *nome;
        QVariantMap referencia;
        QDate registro;
        bool anota;
        const char *nascida = "";
    } casos[] = {{"joão souza", nascimento(12, "34"), {}, true},
                 {"JOÃO LIMA", nascimento(12, "34"), {}, false},
                 {"EVA REIS LIMA", nascimento(14, "35V"), QDate(1945, 3, 11), true}, // her name since the wedding
                 {"EVA REIS LIMA", nascimento(14, "35V"), QDate(1945, 3, 12), false},
                 {"EVA REIS LIMA", nascimento(14, "35V"), {}, false},
                 {"EVA REIS LIMA", nascimento(14, "35V", "12"), {}, true, "02/03/1945"},
                 {"EVA REIS LIMA", nascimento(14, "35V"), {}, false, "02/03/1946"},
                 {"ANA REIS LIMA", nascimento(14, "35V"), {}, false, "02/03/1945"},
                 {"EVA SÁ REIS", nascimento(14, "35V"), {}, false, "02/03/1945"},  // her twin
                 {"EVA SÁ LIMA", nascimento(14, "35V"), {}, false, "02/03/1945"},  // the same, married
                 {"LIA REIS LIMA", nascimento(15, "36"), {}, false, "02/03/19__"}, // nobody knows the year
                 {"EVA REIS", nascimento(14, "35V"), {}, false, "01/04/1920"},     // her mother
                 {"EVA REIS", nascimento(14, "35V"), {}, true, "02/03/1925"},      // a mistyped year
                 {"EVA REIS", nascimento(14, "35V"), {}, true, "01/04/1950"},
                 {"EVA REIS", nascimento(14, "35V"), {}, true, "IG/04/1920"},
                 {"JOAO SOUZA", nascimento(12, "34"), {}, false}, // his father, or a letter that the hospital left out
                 {"JOSE LIMA", casamento, {}, true},
                 {"EVA REIS LIMA", casamento, {}, true},
                 {"ANA LIMA", casamento, {}, false}};
    le("INSERT INTO NA_GEMEOS (ID, no_irmao) VALUES (9, 'EVA SÁ REIS')");
    for (const auto &caso : casos) {
        Obito obito = joao();
        obito.tabelas["OBITO"].insert(caso.referencia);
        obito.tabelas["OBITO"].insert({{"no_pessoa", caso.nome}, {"dt_reg_na", caso.registro}, {"dt_nascimento", caso.nascida}});
        const SoEnter enter;
        EXPECT_EQ(Anotacoes::pergunta(obito, {}).confirmadas.size(), caso.anota) << caso.nome;
        EXPECT_EQ(enter.lidas.size(), 1);
    }
}

TEST_F(AnterioresDoObito, NossoCartorioTambemPeloNumeroNacionalOuSemNada)
{
    const struct {
        int codigo, nacional;
        const char *nome, *folha;
        bool pergunta;
        int ficaCodigo;
        QDate registro = {};
        const char *livro = "12 A";
    } casos[] = {{0, 12345, "JOÃO SOUZA", "34", true, 0},
                 {7, 12345, "JOÃO SOUZA", "34", false, 7}, // the address book decides
                 {0, 999, "JOÃO SOUZA", "34", false, 0},
                 {0, -1, "joão  souza", "34", true, 90},
                 {0, 0, "JOÃO LIMA", "34", false, 0}, // born elsewhere under the same numbers
                 {0, 0, "JOÃO SOUZA", "35", false, 0},
                 {0, 0, "JOÃO SOUZA", "34", false, 0, QDate(1950, 3, 9)}, // a namesake
                 {0, 0, "JOÃO SOUZA", "34", true, 90, {}, "12"},
                 {0, 0, "JOÃO SOUZA", "34", false, 0, {}, "12 B"}};
    for (const auto &caso : casos) {
        Obito obito = joao();
        obito.tabelas["OBITO"].insert(nascimento(12, caso.folha, caso.livro));
        obito.tabelas["OBITO"].insert({{"no_pessoa", caso.nome},
                                       {"cd_cartorio_na", caso.codigo},
                                       {"cd_cart_intranet_na", caso.nacional},
                                       {"dt_reg_na", caso.registro}});
        if (caso.pergunta) espera("Confirma anotação no registro de Nascimento de JOÃO SOUZA?");
        EXPECT_EQ(Anotacoes::pergunta(obito, {}).confirmadas.size(), caso.pergunta) << caso.nome << caso.nacional;
        EXPECT_EQ(obito.tabelas["OBITO"]["cd_cartorio_na"], caso.ficaCodigo) << caso.nome << caso.nacional;
    }
    Obito eva = joao();
    eva.tabelas["OBITO"].insert({{"no_pessoa", "EVA REIS LIMA"}, {"nu_reg_ca", "9"}, {"nu_livro_ca", "2 B"}, {"nu_pag_ca", "5"}});
    espera("Confirma anotação no registro de Casamento de JOSÉ LIMA e EVA REIS?");
    EXPECT_EQ(Anotacoes::pergunta(eva, {}).confirmadas.size(), 1);
    CodigoServentiaCNJ = "0"; // not known yet
    EXPECT_FALSE(eNossoCartorio(0, 0));

    Obito obito = anotado();
    const TabelasRegistro antes = obito.tabelas;
    obito.tabelas["OBITO"]["cd_cartorio_na"] = 0; // he was born elsewhere: it must not come back
    EXPECT_TRUE(Anotacoes::pergunta(obito, antes).confirmadas.isEmpty());
    espera(exclui);
    EXPECT_TRUE(alteraObito(obito, antes));
    EXPECT_EQ(anotacoes(), "");
}

TEST_F(AnterioresDoObito, AAnotacaoSegueOObitoCorrigido)
{
    Obito obito = anotado();
    le("UPDATE AV_CADASTRO SET DT_AVB = '2019-05-01', usuario_avb = 'EVA'");
    const auto corrige = [&](const QVariantMap &colunas) {
        const TabelasRegistro antes = obito.tabelas;
        obito.tabelas["OBITO"].insert(colunas);
        EXPECT_TRUE(alteraObito(obito, antes));
    };
    corrige({{"no_cidade_fale", "Serra"}});
    espera("Corrige também a anotação no registro de Nascimento de JOÃO SOUZA?\n\nComo está:\n" + noTermo("01/05/2019") +
           "\n\nComo fica:\n" + noTermo("02/05/2019"));
    corrige({{"dt_falecimento", "02/05/2019"}});
    EXPECT_EQ(le("SELECT id_destino, TEXTO_AVB, DT_AVB, usuario_avb FROM AV_CADASTRO"),
              "7|" + noTermo("02/05/2019") + "|01/05/2019|EVA");

    le("UPDATE AV_CADASTRO SET TEXTO_AVB = 'Ele' || substr(TEXTO_AVB, 11)"); // the clerk has reworded it
    {
        const SoEnter enter;
        corrige({{"dt_falecimento", "03/05/2019"}});
        EXPECT_EQ(enter.lidas.size(), 1);
    }
    EXPECT_TRUE(anotacoes().startsWith("7|Ele, faleceu no dia 02/05/2019"));
    EXPECT_EQ(le("SELECT no_movim, cd_registro FROM OB_LOG WHERE no_movim LIKE '%anot.%'"), "Corrigiu anot. Nascimento n. 12|51");

    le("UPDATE AV_CADASTRO SET TEXTO_AVB = '" + noTermo("03/05/2019") + " Dou fé.'"); // or added to it
    espera("Corrige também a anotação no registro de Nascimento de JOÃO SOUZA?\n\nComo está:\n" + noTermo("03/05/2019") +
           " Dou fé.\n\nComo fica:\n" + noTermo("04/05/2019") + " Dou fé.");
    corrige({{"dt_falecimento", "04/05/2019"}});
}

TEST_F(AnterioresDoObito, AAnotacaoDizODiaComoACertidao)
{
    const std::pair<const char *, const char *> casos[] = {
        {"5/3/10", "faleceu no dia 05/03/2010, "},
        {"02/03/19__", "faleceu em data ignorada, "}, // of 2019 or 1900
        {"IG/05/2019", "faleceu em dia ignorado do mês de maio do ano de 2019, "}};
    for (const auto &[gravado, dito] : casos) {
        const QString texto = textosDoObito({{"dt_falecimento", gravado}}).textos.first();
        EXPECT_TRUE(texto.contains(dito)) << qPrintable(texto);
    }
}

TEST_F(AnterioresDoObito, OHomonimoDeixaDeConstarComoFalecido)
{
    Obito obito = anotado();
    const TabelasRegistro antes = obito.tabelas;
    obito.tabelas["OBITO"].insert(nascimento(12, "034")); // the same place
    EXPECT_TRUE(Anotacoes::pergunta(obito, antes).confirmadas.isEmpty());
    EXPECT_TRUE(alteraObito(obito, antes));

    const TabelasRegistro errada = obito.tabelas;
    obito.tabelas["OBITO"].insert(nascimento(13, "35"));
    espera(exclui);
    EXPECT_TRUE(alteraObito(obito, errada));
    EXPECT_EQ(anotacoes(), "");
}

TEST_F(AnterioresDoObito, AAnotacaoVaiComODuploQueMudouDeTermo)
{
    Obito certo = anotado();
    cadastraDeNovo(certo);
    const TabelasRegistro antes = certo.tabelas;
    certo.tabelas["OBITO"]["nu_registro"] = 60;
    ASSERT_TRUE(alteraObito(certo, antes));
    const QString dele = noTermo("01/05/2019");
    espera("Corrige também a anotação no registro de Nascimento de JOÃO SOUZA?\n\nComo está:\n" + dele + "\n\nComo fica:\n" +
           QString(dele).replace("termo 51", "termo 60"));
    AnotacoesDoAto::desfaz(Averbacao::Destino::Obito, 90).grava();
    EXPECT_TRUE(anotacoes().contains("termo 60"));
}

TEST_F(AnterioresDoObito, ODuploQueErraDeNascimentoDeixaAAnotacaoDoCerto)
{
    cadastraDeNovo(anotado());
    Obito duplo = leObito(90);
    const TabelasRegistro antes = duplo.tabelas;
    duplo.tabelas["OBITO"].insert(nascimento(13, "35"));
    EXPECT_TRUE(alteraObito(duplo, antes)); // and nothing is asked
    EXPECT_EQ(anotacoes(), "7|" + noTermo("01/05/2019"));
}

TEST_F(AnterioresDoObito, UmObitoForaDeVigorPerguntaPelasAnotacoes)
{
    const Obito primeiro = anotado(), segundo = anotado();
    const auto f = janela<frmCancelaObi>();
    f->txtCdRegistro->setText("51");
    f->txtNuLivro->setText("3c");
    f->txtNuFolha->setText("1");
    f->cmdLocalizar->click();
    espera("Cancela registro?");
    espera(exclui);
    espera("Registro cancelado com sucesso!");
    f->cmdCancela->click();
    EXPECT_TRUE(anotacoes().contains("termo 52"));

    espera(exclui, false);
    ASSERT_TRUE(arquivaAverbacao(
        {.averbacao = {Averbacao::Destino::Obito, segundo.id, Averbacao::Quem::Ninguem, "", "Cancelado."}, .cancela = true}));
    EXPECT_EQ(le("SELECT count(*) FROM AV_CADASTRO"), "2");
}

TEST_F(AnterioresDoObito, UmObitoCadastradoDuasVezesDeixaAAnotacaoDoOutro)
{
    const auto nota = [](const char *id, const char *registro, const QString &texto) {
        return QString("INSERT INTO AV_CADASTRO (ID, CD_DESTINO, id_destino, TEXTO_AVB) VALUES (%1, 1, %2, '%3')")
            .arg(id, registro, texto);
    };
    const QString dele = noTermo("01/05/2019"), deRui = QString(dele).replace("JOÃO SOUZA", "RUI LIMA");
    const struct {
        const char *duplo; // how the second record of term 51 differs, which is withdrawn
        QStringList notas; // beside the first one's, which has key 1 and stands on his birth
        bool exclui;       // that with key 2
    } casos[] = {
        {"cd_tipo = 0", {}, false},
        {"CD_SITUACAO = 1", {}, false}, // cancelled before, and deleted now
        {"cd_tipo = 0", {nota("2", "7", dele)}, true},
        {"dt_falecimento = '02/05/2019'", {"UPDATE AV_CADASTRO SET TEXTO_AVB = '" + noTermo("02/05/2019") + "'"}, false},
        {"dt_falecimento = '02/05/2019'", {nota("2", "7", noTermo("02/05/2019"))}, true},
        {"cd_tipo = 0", {"UPDATE AV_CADASTRO SET TEXTO_AVB = 'Certifico que ele' || substr(TEXTO_AVB, 11)"}, false},
        {"nu_reg_na = '13', nu_pag_na = '35'", {nota("2", "8", dele)}, true}, // he had been taken for his namesake
        {"no_pessoa = 'RUI LIMA', nu_reg_na = '14'", {nota("2", "9", deRui)}, true},
        {"cd_tipo = 0", {"UPDATE NASCIMENTO SET cd_registro = 99 WHERE ID = 7"}, false}, // the birth's term was put right since
    };
    const Obito joao = anotado();
    for (const auto &caso : casos) {
        le("DELETE FROM AV_CADASTRO");
        le("DELETE FROM OBITO WHERE ID = 90");
        le(nota("1", "7", dele));
        cadastraDeNovo(joao);
        le(QString("UPDATE OBITO SET %1 WHERE ID = 90").arg(caso.duplo));
        for (const QString &sql : caso.notas) le(sql);
        const SoEnter enter;
        AnotacoesDoAto::desfaz(Averbacao::Destino::Obito, 90).grava();
        EXPECT_EQ(enter.lidas.size(), caso.exclui) << caso.duplo << qPrintable(caso.notas.join('|'));
        EXPECT_EQ(le("SELECT ID FROM AV_CADASTRO"), "1") << caso.duplo << qPrintable(caso.notas.join('|'));
    }
}
