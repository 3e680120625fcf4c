#include "annotations/anotacoesDoAto.h"
#include "core/records/ligacao.h"
#include "marriage/frmAnulaTermoCA.h"
#include "marriage/segundaVia.h"
#include "processos.h"

/// JOSE and ANA, who was a widow, were born here.
class AnterioresDoCasamento : public Processos {
protected:
    AnterioresDoCasamento()
    {
        executa("INSERT INTO NASCIMENTO (ID, cd_registro, nu_livro, nu_folha, no_pessoa, dt_registro) VALUES "
                "(4, 76, '002 A', '006', 'JOSE LIMA', '1989-02-03'), (5, 77, '002 A', '007', 'JOSE LIMA', '1990-02-03'), "
                "(6, 78, '002 A', '008', 'ANA SÁ', '1991-02-03')");
    }
    Casamento realizado()
    {
        Casamento c = processo({{"cd_cart_noivo", 6},
                                {"nu_regnasci_noivo", 77},
                                {"cd_cart_noiva", 6},
                                {"nu_regnasci_noiva", 78},
                                {"nu_livronasci_noiva", "2"}, // as she says it: the book is "002 A"
                                {"nu_folhanasci_noiva", "8"},
                                {"dt_regnasci_noiva", QDate(1991, 2, 3)}});
        realiza(c);
        return c;
    }
    void realiza(Casamento &c)
    {
        for (const char *texto :
             {"Confirma realização do casamento do tipo Somente Civil?", "Confirma anotação no registro de Nascimento do Noivo?",
              "Confirma anotação no registro de Nascimento da Noiva?", "Casamento realizado com sucesso!"})
            espera(texto);
        ASSERT_TRUE(realizaCasamento(c, TabelasRegistro(c.tabelas)));
    }
    void esperaExcluir(const QString &comMais = {})
    {
        const QString exclui = "Exclui a anotação deste ato no registro de Nascimento de %1? O estorno não a traz de volta.";
        espera(exclui.arg("JOSE LIMA"));
        espera(exclui.arg("ANA SÁ") + comMais);
    }
    static QString doNoivo(const char *noiva, const char *dia)
    {
        return QString("JOSE LIMA, deste assento casou-se no dia %2  passando a assinar : JOSE LIMA com %1 passando a assinar : "
                       "ANA REIS LIMA , conforme consta no Livro: 012 B, Folha: 045 V sob o Nro: 000678, deste cartório.")
            .arg(noiva, dia);
    }
    static QString daNoiva(const char *noiva, const char *dia)
    {
        return QString("%1, deste assento casou-se no dia %2  passando a assinar : ANA REIS LIMA com JOSE LIMA passando a "
                       "assinar : JOSE LIMA , conforme consta no Livro: 012 B, Folha: 045 V sob o Nro: 000678, deste cartório.")
            .arg(noiva, dia);
    }
    void esperaCorrigir(const QString &noRegistroDe, const QString &antes, const QString &agora)
    {
        espera(QString("Corrige também a anotação no registro de Nascimento de %1?\n\nComo está:\n%2\n\nComo fica:\n%3")
                   .arg(noRegistroDe, antes, agora));
    }
    QString anotacoes() { return le("SELECT id_destino, TEXTO_AVB FROM AV_CADASTRO ORDER BY id_destino"); }
};

TEST_F(AnterioresDoCasamento, AsAnotacoesSeguemOCasamentoCorrigido)
{
    Casamento c = realizado();
    const char *hoje = "15/05/2019", *ontem = "14/05/2019";
    EXPECT_EQ(anotacoes(), "5|" + doNoivo("ANA REIS", hoje) + " 6|" + daNoiva("ANA REIS", hoje));

    TabelasRegistro antes = c.tabelas;
    c.tabelas["CASAMENTO"].insert({{"no_noiva", "ANA RIOS"}, {"nu_tel_noiva", "3333"}});
    esperaCorrigir("JOSE LIMA", doNoivo("ANA REIS", hoje), doNoivo("ANA RIOS", hoje));
    esperaCorrigir("ANA SÁ", daNoiva("ANA REIS", hoje), daNoiva("ANA RIOS", hoje));
    ASSERT_TRUE(alteraCasamento(c, antes));

    const QString certifico = "Certifico que "; // a clerk's words
    le("UPDATE AV_CADASTRO SET TEXTO_AVB = '" + certifico + "' || TEXTO_AVB WHERE id_destino = 6");
    antes = c.tabelas;
    c.tabelas["CASAMENTO"]["dt_casamento"] = QDate(2019, 5, 14);
    esperaCorrigir("JOSE LIMA", doNoivo("ANA RIOS", hoje), doNoivo("ANA RIOS", ontem));
    esperaCorrigir("ANA SÁ", certifico + daNoiva("ANA RIOS", hoje), certifico + daNoiva("ANA RIOS", ontem));
    ASSERT_TRUE(alteraSegundaVia(c, antes, [] {}));
    EXPECT_EQ(anotacoes(), "5|" + doNoivo("ANA RIOS", ontem) + " 6|" + certifico + daNoiva("ANA RIOS", ontem));

    c = leCasamento(c.id);
    antes = c.tabelas;
    c.tabelas["CASAMENTO"]["nu_regnasci_noivo"] = 76; // the other one is his namesake's
    espera("Exclui a anotação deste ato no registro de Nascimento de JOSE LIMA? O estorno não a traz de volta.");
    espera("Confirma anotação no registro de Nascimento do Noivo?");
    ASSERT_TRUE(alteraCasamento(c, antes));
    EXPECT_EQ(anotacoes(), "4|" + doNoivo("ANA RIOS", ontem) + " 6|" + certifico + daNoiva("ANA RIOS", ontem));
    antes = c.tabelas;
    c.tabelas["CASAMENTO"].insert({{"nu_livronasci_noivo", "2 A"}, {"nu_folhanasci_noivo", "6"}}); // still the same record
    ASSERT_TRUE(alteraCasamento(c, antes));
    EXPECT_EQ(le("SELECT count(*) FROM CA_LOG WHERE no_movim LIKE '%anot. Nascimento n. 7%'"), "5");

    const QString ela = "Ela" + daNoiva("ANA RIOS", ontem).remove("ANA RIOS"); // reworded, it is still the bride's
    le("UPDATE AV_CADASTRO SET TEXTO_AVB = '" + ela + "' WHERE id_destino = 6");
    antes = c.tabelas;
    c.tabelas["CASAMENTO"]["dt_casamento"] = QDate(2019, 5, 15);
    esperaCorrigir("ANA SÁ", ela, daNoiva("ANA RIOS", hoje));
    esperaCorrigir("JOSE LIMA", doNoivo("ANA RIOS", ontem), doNoivo("ANA RIOS", hoje));
    ASSERT_TRUE(alteraCasamento(c, antes));
}

TEST_F(AnterioresDoCasamento, QuemSoSeAchaComONomeCertoEAnotadoDepois)
{
    Casamento c = processo({{"no_noivo", "JOSE LMIA "}, {"cd_cart_noivo", 6}, {"nu_regnasci_noivo", 77}});
    for (const char *texto :
         {"Confirma realização do casamento do tipo Somente Civil?", "Confirma anotação no registro de Nascimento do Noivo?",
          "Casamento realizado com sucesso!", "Nascimento não encontrado!\n77 JOSE LMIA"})
        espera(texto);
    ASSERT_TRUE(realizaCasamento(c, TabelasRegistro(c.tabelas)));
    const TabelasRegistro antes = c.tabelas;
    c.tabelas["CASAMENTO"]["no_noivo"] = "JOSE LIMA ";
    espera("Confirma anotação no registro de Nascimento do Noivo?");
    ASSERT_TRUE(alteraSegundaVia(c, antes, [] {}));
    EXPECT_EQ(anotacoes(), "5|" + doNoivo("ANA REIS", "15/05/2019"));
}

TEST_F(AnterioresDoCasamento, OsNascimentosDaquiSaoAnotadosSemOCodigoDoCartorio)
{
    executa("INSERT INTO NASCIMENTO (ID, cd_registro, nu_livro, nu_folha, no_pessoa, dt_registro) VALUES "
            "(3, 78, '001 A', '003', 'ANA REIS', '1970-02-03'), (7, 78, '002 A', '009', 'ANA REIS', '1991-02-03')");
    Casamento c = processo({{"cd_cart_intranet_noivo1", 12345}, // our own office in the national list
                            {"nu_regnasci_noivo", 77},
                            {"cd_cart_intranet_noiva1", -1},
                            {"nu_regnasci_noiva", 78},
                            {"nu_livronasci_noiva", "2 A"},
                            {"nu_folhanasci_noiva", "9"}});
    realiza(c);
    EXPECT_EQ(le("SELECT id_destino FROM AV_CADASTRO ORDER BY id_destino"), "5 7");
    EXPECT_EQ(le("SELECT coalesce(cd_cart_noivo, 0), cd_cart_noiva FROM CASAMENTO WHERE nu_sequencia = " + QString::number(c.id)),
              "0|6");
    const TabelasRegistro antes = c.tabelas;
    c.tabelas["CASAMENTO"]["cd_cart_intranet_noivo1"] = 999;
    espera("Exclui a anotação deste ato no registro de Nascimento de JOSE LIMA? O estorno não a traz de volta.");
    ASSERT_TRUE(alteraCasamento(c, antes));
}

TEST_F(AnterioresDoCasamento, OCasamentoAnteriorDelaNasCaixasDeleEAnotadoDeNovo)
{
    executa("INSERT INTO CASAMENTO (nu_sequencia, nu_registro, nu_livro, nu_folha, no_noivo, no_noiva) "
            "VALUES (3, 9, '2 B', '5', 'RUI', 'ANA REIS')");
    Casamento c = processo({{"cd_cart_noivo2", 6}, {"nu_termo_noivo2", 9}, {"nu_livro_noivo2", "2 B"}, {"nu_folha_noivo2", "5"}});
    for (const char *texto : {"Confirma realização do casamento do tipo Somente Civil?",
                              "Confirma anotação no registro de Casamento do Noivo?", "Casamento realizado com sucesso!"})
        espera(texto);
    ASSERT_TRUE(realizaCasamento(c, TabelasRegistro(c.tabelas)));
    EXPECT_EQ(anotacoes(), "3|" + doNoivo("ANA REIS", "15/05/2019"));

    const TabelasRegistro antes = c.tabelas;
    for (const char *coluna : {"cd_cart_%1", "nu_termo_%1", "nu_livro_%1", "nu_folha_%1"}) {
        QVariantMap &ato = c.tabelas["CASAMENTO"];
        ato[QString(coluna).arg("noiva2")] = std::exchange(ato[QString(coluna).arg("noivo2")], QVariant());
    }
    espera("Exclui a anotação deste ato no registro de Casamento de RUI e ANA REIS? O estorno não a traz de volta.");
    espera("Confirma anotação no registro de Casamento da Noiva?");
    ASSERT_TRUE(alteraCasamento(c, antes));
    EXPECT_EQ(anotacoes(), "3|" + daNoiva("ANA REIS", "15/05/2019"));
}

TEST_F(AnterioresDoCasamento, OCasamentoDeEstranhosNaoRecebeAAnotacao)
{
    executa("INSERT INTO CASAMENTO (nu_sequencia, nu_registro, nu_livro, nu_folha, no_noivo, no_noiva) "
            "VALUES (3, 9, '002 B', '005', 'RUI SÁ', 'EVA REIS'), (4, 10, '002 B', '005', 'JOZÉ LIMA', 'BIÁ SÁ')");
    Casamento c = processo({{"cd_cart_noivo2", 6}, {"nu_termo_noivo2", 9}, {"nu_livro_noivo2", "2 B"}, {"nu_folha_noivo2", "5"}});
    for (const char *texto :
         {"Confirma realização do casamento do tipo Somente Civil?", "Confirma anotação no registro de Casamento do Noivo?",
          "Casamento realizado com sucesso!", "Casamento não encontrado!!\n9 JOSE LIMA"})
        espera(texto);
    ASSERT_TRUE(realizaCasamento(c, TabelasRegistro(c.tabelas)));
    EXPECT_EQ(anotacoes(), "");

    const TabelasRegistro antes = c.tabelas;
    c.tabelas["CASAMENTO"]["nu_termo_noivo2"] = 10;
    c.tabelas["CA_COMPLEMENTO"]["no_ex_noiva"] = "BIA SÁ LIMA"; // his name was misspelled then
    espera("Confirma anotação no registro de Casamento do Noivo?");
    ASSERT_TRUE(alteraCasamento(c, antes));
    EXPECT_EQ(anotacoes(), "4|" + doNoivo("ANA REIS", "15/05/2019"));
}

TEST_F(AnterioresDoCasamento, UmTermoForaDoLivroPerguntaPelasAnotacoes)
{
    Casamento c = realizado();
    esperaExcluir();
    ASSERT_TRUE(anulaTermo(c.id));
    EXPECT_EQ(anotacoes(), "");

    c = leCasamento(c.id);
    realiza(c);
    EXPECT_EQ(le("SELECT count(*) FROM AV_CADASTRO"), "2"); // and not two weddings
    const auto f = nova<frmAnulaTermoCA>();
    f->txtNuProcesso->setText("101");
    f->cmdLocalizar->click();
    espera("Cancela registro?");
    esperaExcluir();
    espera("Registro cancelado com sucesso!");
    f->cmdCancela->click();
    EXPECT_EQ(anotacoes(), "");

    c = realizado();
    le("UPDATE AV_CADASTRO SET TEXTO_AVB = TEXTO_AVB || ' Divorciaram-se.' WHERE id_destino = 6"); // would go, too
    esperaExcluir("\n\nComo está:\n" + le("SELECT TEXTO_AVB FROM AV_CADASTRO WHERE id_destino = 6"));
    ASSERT_TRUE(excluiSegundaVia(c));
    EXPECT_EQ(anotacoes(), "");
}

TEST_F(AnterioresDoCasamento, UmCasamentoCadastradoDuasVezesDeixaAsAnotacoesDoOutro)
{
    const Casamento c = realizado();
    const auto copia = [&](const char *tabela, const QVariantMap &mais) {
        QVariantMap linha = leLinha(tabela, c.id, "nu_sequencia");
        linha.insert(mais);
        clsTransacao t({Banco::CA});
        EXPECT_TRUE(incluiLinha(tabela, linha) && t.grava());
    };
    copia("CASAMENTO", {{"nu_sequencia", 90}});
    copia("CA_COMPLEMENTO", {{"nu_sequencia", 90}});
    executa("INSERT INTO CASAMENTO (nu_sequencia, no_noivo, no_noiva) VALUES (3, 'JOSE LIMA', 'ANA SÁ')"); // they marry again
    executa("INSERT INTO AV_CADASTRO (ID, CD_DESTINO, id_destino, TEXTO_AVB) SELECT ID + 20, 2, 3, TEXTO_AVB FROM AV_CADASTRO");
    AnotacoesDoAto::desfaz(Averbacao::Destino::Casamento, 90).grava();
    EXPECT_EQ(le("SELECT id_destino FROM AV_CADASTRO ORDER BY ID"), "5 6 3 3");
    le("DELETE FROM AV_CADASTRO WHERE id_destino = 3");

    executa("INSERT INTO AV_CADASTRO (ID, CD_DESTINO, id_destino, TEXTO_AVB) SELECT ID + 50, CD_DESTINO, id_destino, TEXTO_AVB "
            "FROM AV_CADASTRO"); // the second one was noted, too
    esperaExcluir();
    AnotacoesDoAto::desfaz(Averbacao::Destino::Casamento, 90).grava();
    EXPECT_EQ(le("SELECT id_destino FROM AV_CADASTRO WHERE ID < 50"), "5 6");

    esperaCorrigir("JOSE LIMA", doNoivo("ANA REIS", "15/05/2019"), doNoivo("ANA REIS", "14/05/2019"));
    esperaCorrigir("ANA SÁ", daNoiva("ANA REIS", "15/05/2019"), daNoiva("ANA REIS", "14/05/2019"));
    Casamento certo = leCasamento(c.id); // nobody knows yet that there are two
    const TabelasRegistro antes = certo.tabelas;
    certo.tabelas["CASAMENTO"]["dt_casamento"] = QDate(2019, 5, 14);
    ASSERT_TRUE(alteraCasamento(certo, antes));
    AnotacoesDoAto::desfaz(Averbacao::Destino::Casamento, 90).grava();
    EXPECT_EQ(anotacoes(), "5|" + doNoivo("ANA REIS", "14/05/2019") + " 6|" + daNoiva("ANA REIS", "14/05/2019"));
}

TEST_F(AnterioresDoCasamento, DoisTermosTrocadosLevamCadaUmAsSuasAnotacoesESelos)
{
    executa("INSERT INTO NASCIMENTO (ID, cd_registro, nu_livro, nu_folha, no_pessoa) VALUES (7, 79, '002 A', '009', 'RUI SÁ')");
    Casamento jose = realizado(), rui = processo({{"no_noivo", "RUI SÁ "},
                                                  {"no_noiva", "EVA REIS "},
                                                  {"no_noiva_casada", "EVA REIS "},
                                                  {"cd_cart_noivo", 6},
                                                  {"nu_regnasci_noivo", 79}});
    for (const char *texto : {"Confirma realização do casamento do tipo Somente Civil?",
                              "Confirma anotação no registro de Nascimento do Noivo?", "Casamento realizado com sucesso!"})
        espera(texto);
    ASSERT_TRUE(realizaCasamento(rui, TabelasRegistro(rui.tabelas)));
    executa("INSERT INTO SE_SELOS (NU_SELO, NU_TERMO, NU_LIVRO, NU_FOLHA, CD_SITUACAO, no_observacao) VALUES "
            "('J', '000678', '012 B', '045 V', 1, 'Cas.de: JOSE LIMA e  ANA REIS'), "
            "('R', '000679', '012 B', '046', 1, 'Cas.de: RUI SÁ e  EVA REIS')");

    QStringList lidas;
    const auto passaPara = [&](Casamento &c, int termo, const char *folha) {
        const auto antes = std::exchange(respondeSemTela, [&](const QString &texto) {
            lidas << texto.section('\n', 0, 0).section(" de ", -1);
            return true;
        });
        const TabelasRegistro gravado = c.tabelas;
        c.tabelas["CASAMENTO"].insert({{"nu_registro", termo}, {"nu_folha", folha}});
        EXPECT_TRUE(alteraCasamento(c, gravado));
        respondeSemTela = antes;
    };
    passaPara(jose, 679, "046");
    passaPara(rui, 678, "045 V");
    EXPECT_EQ(lidas.join('|'), "JOSE LIMA?|ANA SÁ?|Registro já cadastrado!|RUI SÁ?");
    EXPECT_EQ(le("SELECT NU_SELO, NU_TERMO FROM SE_SELOS ORDER BY NU_SELO"), "J|000679 R|000678");
    EXPECT_EQ(
        le("SELECT id_destino, substr(TEXTO_AVB, 1, 3), substr(TEXTO_AVB, instr(TEXTO_AVB, 'Nro: ') + 5, 6) FROM AV_CADASTRO "
           "ORDER BY id_destino"),
        "5|JOS|000679 6|ANA|000679 7|RUI|000678");
}
