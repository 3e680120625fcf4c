#include "Pane.h"
#include "marriage/classCas.h"
#include "marriage/segundaVia.h"
#include "processos.h"
#include <csignal>

static const char *const lugarDoTermo =
    "SELECT nu_registro, nu_livro, nu_folha, nu_matriculaCNJ FROM CASAMENTO WHERE nu_sequencia = 10";
static const char *const naoEHoje =
    "** Este casamento não está marcado para hoje! **\n\nDeseja mudar a data do casamento para 15/05/2019 ?";

TEST(LugarDoCasamento, CadaLivroAvancaPelaSuaTabela)
{
    using enum LivroCas;
    const struct {
        LivroCas livro;
        int porFolha, folha, posicao;
        const char *lado;
        bool soFrente, reserva;
        const char *proximo;
    } casos[] = {{Civil, 1, 9, 2, "Verso", false, false, "51 3 10 1 Frente"},
                 {Civil, 1, 10, 2, "Verso", false, false, "51 4 1 2 Verso"},
                 {Civil, 2, 10, 1, "Frente", false, false, "51 3 10 2 Verso"},
                 {Civil, 2, 10, 1, "Frente", false, true, "53 4 1 2 Verso"},
                 {Auxiliar, 2, 10, 1, "Frente", false, true, "51 3 10 1 Verso"},
                 {Auxiliar, 2, 10, 1, "Verso", false, false, "51 4 1 1 Frente"},
                 {Auxiliar, 4, 9, 3, "Verso", false, true, "53 4 1 2 Frente"},
                 {Civil, 4, 9, 0, "Frente", false, false, "51 3 9 2 Frente"},
                 {Civil, 4, 10, 4, "Verso", false, false, "51 4 1 1 Frente"},
                 {Proclamas, 1, 9, 1, "Frente", false, false, "51 3 9 3 Verso"},
                 {Proclamas, 1, 10, 1, "Frente", false, false, "51 4 1 1 Frente"},
                 {Proclamas, 2, 10, 1, "Frente", true, false, "51 4 1 1 Frente"},
                 {Proclamas, 3, 9, 3, "Frente", false, false, "51 3 10 1 Frente"}};
    for (const auto &c : casos) {
        ProximoLugar l{50, 3, c.folha, c.lado, c.posicao, c.porFolha, 10, c.soFrente};
        avancaLugar(l, c.livro, c.reserva);
        EXPECT_EQ(QString("%1 %2 %3 %4 %5").arg(l.Registro).arg(l.Livro).arg(l.Folha).arg(l.Posicao).arg(l.FrenteVerso),
                  c.proximo);
    }
}

TEST_F(Processos, ONovoTomaSeusNumerosEOEdital)
{
    const Casamento c = processo();
    EXPECT_EQ(c.texto("nu_matriculaCNJ_edital"), "0123450155 2019 6 00003 045 0000321 87");
    EXPECT_EQ(
        le("SELECT nu_sequencia, nu_processo, nu_edital, status_crc FROM CASAMENTO JOIN CA_COMPLEMENTO USING (nu_sequencia) "
           "JOIN CA_PAIS USING (nu_sequencia) JOIN CA_TESTEMUNHAS USING (nu_sequencia) "
           "JOIN CA_TESTEMUNHAS_PROCESSO USING (nu_sequencia)"),
        "10|101|321|I");
    EXPECT_EQ(le("SELECT no_movim, cd_registro FROM CA_LOG"), "INCLUSÃO|10 Cad.Processo|101");

    executa("INSERT INTO CASAMENTO (nu_sequencia) VALUES (11)");
    EXPECT_EQ(processo({{"cd_tipo_cas", 4}}).id, 12);
    EXPECT_EQ(le("SELECT nu_sequencia, nu_processo, nu_edital, nu_folha_edital FROM CA_SISTEMA"), "13|102|322|46");
}

TEST_F(Processos, UmaQuedaNaoDeixaLinhaNemNumero)
{
    Casamento c = noivos();
    {
        Pane pane("UPDATE CA_SISTEMA");
        espera(Pane::aviso(queda::nadaGravado));
        EXPECT_FALSE(rotina(false, [&] { return incluiProcesso(c); }));
    }
    EXPECT_EQ(c.id, 0);
    c = processo({{"cd_cart_noiva", 7}});
    Pane pane("nu_comunic");
    espera("Confirma realização do casamento do tipo Somente Civil?");
    espera(Pane::aviso(queda::nadaGravado));
    EXPECT_FALSE(rotina(false, [&] { return realizaCasamento(c, TabelasRegistro(c.tabelas)); }));
    EXPECT_EQ(le("SELECT c.nu_sequencia, c.nu_registro, s.nu_registro FROM CASAMENTO c, CA_SISTEMA s"), "10|0|678");
}

TEST_F(Processos, ARealizacaoAnotaOsNossosEComunicaAosOutros)
{
    executa("INSERT INTO NASCIMENTO (ID, cd_registro, no_pessoa) VALUES (5, 77, 'JOSE LIMA ')");
    Casamento c = processo({{"no_noiva_casada", "ANA REIS  (SEM ALTERAÇÃO)"},
                            {"dt_casamento", QDate(2019, 6, 15)},
                            {"dt_habilitacao", {}},
                            {"cd_cart_noivo", 6},
                            {"nu_regnasci_noivo", 77},
                            {"cd_cart_noivo2", 999},
                            {"cd_cart_noiva", 7},
                            {"cd_cart_noiva2", 6},
                            {"nu_termo_noiva2", "9 "}});
    Casamento noutraJanela = c;
    const TabelasRegistro antes = c.tabelas;
    c.tabelas["CA_COMPLEMENTO"]["no_procurador_noivo"] = "RUI ";
    c.tabelas["CA_COMPLEMENTO"]["no_noivo_casado"] = "//"; // he keeps his name
    c.tabelas["CASAMENTO"]["nu_tel_noiva"] = "3333 ";
    const auto perguntas = [&] {
        for (const char *texto :
             {"Processo não habilitado, deseja habilitar agora?", naoEHoje,
              "Confirma realização do casamento do tipo Somente Civil?", "Confirma anotação no registro de Nascimento do Noivo?",
              "Confirma anotação no registro de Casamento da Noiva?"})
            espera(texto);
    };
    espera("O noivo irá casar através de seu(sua) procurador(a)?", false);
    perguntas();
    espera("Casamento realizado com sucesso!");
    espera("Casamento não encontrado!!\n9 ANA REIS");
    ASSERT_TRUE(realizaCasamento(c, antes));
    EXPECT_EQ(le(lugarDoTermo), "678|012 B|045 V|0123450155 2019 2 00012 045 0000678 13");
    EXPECT_EQ(le("SELECT nu_registro, nu_folha, cd_frenteverso FROM CA_SISTEMA"), "679|46|Frente");
    EXPECT_EQ(le("SELECT nu_comunicnoivo, nu_comunicnoivo2, nu_comunicnoiva, no_procurador_noivo, nu_tel_noiva "
                 "FROM CA_COMPLEMENTO, CASAMENTO"),
              "0|0|40||3333");
    EXPECT_EQ(
        le("SELECT CD_DESTINO, id_destino, id_quem, NOME_AVB, TEXTO_AVB FROM AV_CADASTRO"),
        "1|5|2|Comunicação de Casamento|JOSE LIMA, deste assento casou-se no dia 15/05/2019  passando a assinar : JOSE LIMA "
        "com ANA REIS passando a assinar : ANA REIS , conforme consta no Livro: 012 B, Folha: 045 V sob o Nro: 000678, "
        "deste cartório.");

    perguntas();
    espera("Casamento já realizado!!");
    EXPECT_FALSE(realizaCasamento(noutraJanela, antes));
}

TEST_F(Processos, UmAssentoCanceladoNaoRecebeAAnotacao)
{
    executa("INSERT INTO NASCIMENTO (ID, cd_registro, no_pessoa, cd_situacao) VALUES (4, 77, 'JOSE LIMA', 1), "
            "(5, 77, 'JOSE LIMA', 0)");
    executa("INSERT INTO CASAMENTO (nu_sequencia, nu_registro, nu_livro, nu_folha, cd_situacao_termo) "
            "VALUES (3, 9, '1 B', '2', 1), (4, 9, '001 B', '002', 0)");
    Casamento c = processo({{"cd_cart_noivo", 6},
                            {"nu_regnasci_noivo", 77},
                            {"cd_cart_noiva2", 6},
                            {"nu_termo_noiva2", "9"},
                            {"nu_livro_noiva2", "1 B"},
                            {"nu_folha_noiva2", "2"}});
    for (const char *texto :
         {"Confirma realização do casamento do tipo Somente Civil?", "Confirma anotação no registro de Nascimento do Noivo?",
          "Confirma anotação no registro de Casamento da Noiva?", "Casamento realizado com sucesso!"})
        espera(texto);
    ASSERT_TRUE(realizaCasamento(c, TabelasRegistro(c.tabelas)));
    EXPECT_EQ(le("SELECT CD_DESTINO, id_destino FROM AV_CADASTRO"), "1|5 2|4");
}

TEST_F(Processos, UmaObservacaoMaiorQueAsCincoColunasNaoPerdeOFim)
{
    Config.CodServentia = 5000;
    const QString observacao = QString(1200, 'x') + " fim";
    EXPECT_EQ(leCasamento(processo({{"no_obs", observacao}}).id).texto("no_obs"), observacao);
}

TEST_F(Processos, ADataDoEditalAlteradaNaSegundaViaRenovaSuaMatricula)
{
    Casamento c = processo();
    const TabelasRegistro antes = c.tabelas;
    c.tabelas["CASAMENTO"]["dt_edital"] = QDate(2018, 12, 20);
    ASSERT_TRUE(alteraSegundaVia(c, antes, [] {}));
    EXPECT_EQ(leCasamento(c.id).texto("nu_matriculaCNJ_edital").left(36), "0123450155 2018 6 00003 045 0000321 ");
}

static const QString realizaReligioso = "Confirma realização do casamento do tipo Religioso com efeito Civil?\nCelebrado em ";
static const QString realizaDeFora = "Confirma realização do casamento do tipo Habilitação  de Fora?";
static const QString qualLivro = "Digite:\nR para Casamento (R)eligioso ou\nC para Casamento (C)ivil e clique em OK";

TEST_F(Processos, OReligiosoGuardaSuaDataEODeForaEscolheOLivro)
{
    executa("INSERT INTO NASCIMENTO (ID, cd_registro, no_pessoa) VALUES (5, 77, 'JOSE LIMA')");
    Casamento c = processo({{"cd_tipo_cas", 1},
                            {"dt_inscr_religioso", QDate(2019, 5, 10)},
                            {"no_obs", "Igreja. "},
                            {"cd_cart_noivo", 6},
                            {"nu_regnasci_noivo", 77}});
    espera(realizaReligioso + "10/05/2019.");
    espera("Confirma anotação no registro de Nascimento do Noivo?");
    espera("Casamento realizado com sucesso!");
    ASSERT_TRUE(realizaCasamento(c, TabelasRegistro(c.tabelas)));
    EXPECT_EQ(le(lugarDoTermo), "55|002 B AUX|010|0123450155 2019 3 00002 010 0000055 93");
    EXPECT_EQ(c.texto("no_obs"), "Igreja. Casamento Celebrado em: 10/05/2019");
    EXPECT_EQ(le("SELECT count(*) FROM AV_CADASTRO WHERE TEXTO_AVB LIKE '%casou-se no dia 10/05/2019 %'"), "1");

    executa("INSERT INTO CASAMENTO (nu_sequencia, nu_registro, nu_livro, nu_folha) VALUES (1, 56, '002 B AUX ', '010')");
    c = processo({{"cd_tipo_cas", 4}, {"dt_casamento", QDate(2019, 5, 10)}, {"dt_inscr_religioso", QDate(2019, 5, 10)}});
    espera(qualLivro, "");
    espera("ATENÇÃO PARA A PROXIMA PERGUNTA!!");
    espera(qualLivro, "r");
    espera(realizaDeFora + "\nCelebrado em 10/05/2019.");
    espera("Casamento realizado com sucesso!");
    ASSERT_TRUE(realizaCasamento(c, TabelasRegistro(c.tabelas)));
    EXPECT_EQ(c.texto("nu_matriculaCNJ").mid(16, 19), "3 00002 011 0000056");
    EXPECT_EQ(c.texto("no_obs"), "Casamento Celebrado em: 10/05/2019");

    ASSERT_TRUE(anulaTermo(c.id)); // the "R" was a slip
    c = leCasamento(c.id);
    espera(qualLivro, "c");
    espera(realizaDeFora);
    espera("Casamento realizado com sucesso!");
    ASSERT_TRUE(realizaCasamento(c, TabelasRegistro(c.tabelas)));
    EXPECT_EQ(c.texto("no_obs") + c.texto("dt_inscr_religioso"), "");
}

TEST_F(Processos, aChurchWeddingKeepsItsDayAndIsRegisteredOnAnother)
{
    const QDate hoje = Estacao::hoje(), celebrado(2019, 4, 27), depois(2019, 5, 2);
    enum Resposta { SemPergunta, Sim, Nao };
    const struct {
        QDate naIgreja, marcado;
        Resposta mudaParaHoje;
        QDate registrado; ///< none: refused
    } casos[] = {{{}, hoje, SemPergunta, {}},
                 {hoje.addDays(1), hoje, SemPergunta, {}},
                 {celebrado, celebrado, SemPergunta, hoje},
                 {celebrado, celebrado.addDays(-7), SemPergunta, hoje}, // it was put off
                 {celebrado, hoje, SemPergunta, hoje},
                 {hoje, hoje, SemPergunta, hoje},
                 {celebrado, depois, Sim, hoje},
                 {celebrado, depois, Nao, depois}};
    for (const bool deFora : {false, true})
        for (const auto &caso : casos) {
            Casamento c = processo(
                {{"cd_tipo_cas", deFora ? 4 : 1}, {"dt_inscr_religioso", caso.naIgreja}, {"dt_casamento", caso.marcado}});
            const bool realiza = caso.registrado.isValid();
            if (deFora) espera(qualLivro, "R");
            if (realiza) espera((deFora ? realizaDeFora + "\nCelebrado em " : realizaReligioso) + textoData(caso.naIgreja) + '.');
            if (caso.mudaParaHoje != SemPergunta) espera(naoEHoje, caso.mudaParaHoje == Sim);
            espera(realiza ? "Casamento realizado com sucesso!" : pedeDataReligiosa);
            QString foco;
            const TelaDaRealizacao tela{.foca = [&](const QString &coluna) { foco = coluna; }};
            EXPECT_EQ(realizaCasamento(c, TabelasRegistro(c.tabelas), tela), realiza);
            EXPECT_EQ(foco, realiza ? "" : "dt_inscr_religioso");
            if (!realiza) continue;
            EXPECT_EQ(c["dt_inscr_religioso"].toDate(), caso.naIgreja);
            EXPECT_EQ(c["dt_casamento"].toDate(), caso.registrado);
            EXPECT_EQ(c.texto("no_obs"), "Casamento Celebrado em: " + textoData(caso.naIgreja));
        }
}

TEST_F(Processos, theRemarkOfACivilMarriageTellsNoDayInChurch)
{
    for (const TipoCasamento tipo : {TipoCasamento::Civil, TipoCasamento::Conversao}) {
        Casamento c = processo({{"cd_tipo_cas", int(tipo)},
                                {"dt_inscr_religioso", QDate(2019, 5, 18)},
                                {"no_obs", "Lido. Casamento celebrado em: 18/05/2019 "}});
        espera("Confirma realização do casamento do tipo " + tiposDeCasamento()[int(tipo)] + '?');
        espera("Casamento realizado com sucesso!");
        ASSERT_TRUE(realizaCasamento(c, TabelasRegistro(c.tabelas)));
        EXPECT_EQ(c.texto("no_obs") + textoData(c["dt_inscr_religioso"].toDate()), "Lido.18/05/2019");
    }
}

TEST_F(Processos, AObservacaoEmCincoColunasVoltaInteira)
{
    Config.CodServentia = 5599;
    const QString texto = QString(199, 'A') + ' ' + QString(250, 'B');
    Casamento c = noivos({{"nu_processo", 9}, {"no_obs", texto + ' '}});
    ASSERT_TRUE(incluiEspecial(c));
    EXPECT_EQ(le("SELECT length(no_observacao), length(no_observacao_3), no_obs IS NULL FROM CASAMENTO"), "201|51|1");
    c = leCasamento(c.id);
    EXPECT_EQ(c.texto("no_obs"), texto);

    const TabelasRegistro antes = c.tabelas;
    executa("UPDATE CA_COMPLEMENTO SET dt_envio_promotor = '2019-05-14'"); // meanwhile, on another workstation
    c.tabelas["CASAMENTO"]["no_obs"] = " ";
    ASSERT_TRUE(alteraCasamento(c, antes));
    EXPECT_EQ(c.texto("no_obs"), "");
    EXPECT_EQ(le("SELECT dt_envio_promotor FROM CA_COMPLEMENTO"), "14/05/2019");
    EXPECT_EQ(le("SELECT no_movim, cd_registro FROM CA_LOG"),
              "INCLUSÃO|10 INCLUSÃO CAS.ESPECIAL|9 ALTERAÇÃO|10 ALTERAÇÃO DE PROCESSO|9");
}

TEST_F(Processos, NumeroESelosSeguemOEditalAlterado)
{
    Casamento c = processo();
    executa("INSERT INTO SE_SELOS (NU_SELO, NU_TERMO, NU_LIVRO, NU_FOLHA) VALUES ('A1', '000321', '3', '45')");
    const TabelasRegistro antes = c.tabelas;
    c.tabelas["CASAMENTO"]["nu_edital"] = 320;
    ASSERT_TRUE(alteraCasamento(c, antes));
    EXPECT_TRUE(c.texto("nu_matriculaCNJ_edital").contains(" 0000320 "));
    EXPECT_EQ(le("SELECT NU_TERMO FROM SE_SELOS"), "000320");
}

TEST_F(Processos, UmImportadoGuardaOsDoisNumerosDoSeuCartorio)
{
    const auto corrige = [this](Casamento c, const char *noiva) {
        const TabelasRegistro antes = c.tabelas;
        c.tabelas["CASAMENTO"]["no_noiva"] = noiva;
        EXPECT_TRUE(alteraCasamento(c, antes));
        return le("SELECT no_noiva, substr(nu_matriculaCNJ, 1, 6), substr(nu_matriculaCNJ_edital, 1, 6) FROM CASAMENTO");
    };
    const QString nosso = std::exchange(CodigoServentiaCNJ, "111111");
    Casamento c = processo();
    realizaCivil(c);
    CodigoServentiaCNJ = nosso;
    executa("INSERT INTO CA_LOG (cd_registro, no_movim) VALUES (678, 'IMPORTAÇÃO')");
    EXPECT_EQ(corrige(c, "ANA RIOS"), "ANA RIOS|111111|111111");
    executa("DELETE FROM CA_LOG");
    EXPECT_EQ(corrige(leCasamento(c.id), "ANA REIS"), "ANA REIS|012345|012345"); // the settings had a wrong code
}

TEST_F(Processos, HabilitacaoDeForaCorrigidaLevaOQueFoiCobrado)
{
    Casamento c = processo({{"cd_tipo_cas", 4}, {"nu_processo", 77}});
    executa("INSERT INTO SE_SELOS (NU_SELO, CD_LOTE, NU_TERMO, NU_LIVRO, no_observacao) VALUES "
            "('A1', 7, '000077', 'HAB', 'Cas.de: JOSE LIMA e  ANA REIS'), "
            "('A2', NULL, '000077', 'HAB', 'Entrada de Processo: JOSE LIMA e ANA REIS'), "
            "('A3', 7, '000077', 'HAB', 'Cas.de: RUI e  ANA REIS')");
    const auto altera = [&](const QVariantMap &colunas) {
        const TabelasRegistro antes = c.tabelas;
        c = c.com({{"CASAMENTO", colunas}});
        EXPECT_TRUE(alteraCasamento(c, antes));
        return le("SELECT NU_TERMO, NU_LIVRO, NU_FOLHA, no_observacao FROM SE_SELOS ORDER BY NU_SELO");
    };
    const QString doOutroCasal = " 000077|HAB||Cas.de: RUI e  ANA REIS";
    EXPECT_EQ(altera({{"nu_processo", 78}, {"no_noiva", "ANA RIOS "}}),
              "000078|HAB||Cas.de: JOSE LIMA e  ANA RIOS 000078|HAB||Entrada de Processo: JOSE LIMA e ANA RIOS" + doOutroCasal);

    // It was a process of this office after all.
    EXPECT_EQ(altera({{"cd_tipo_cas", 0}, {"nu_processo", 0}}),
              "000321|3|45|Cas.de: JOSE LIMA e  ANA RIOS 000101|HAB||Entrada de Processo: JOSE LIMA e ANA RIOS" + doOutroCasal);
    EXPECT_EQ(le("SELECT nu_processo, nu_edital, nu_livro_edital, nu_folha_edital, dt_edital FROM CASAMENTO"),
              "101|321|3|45|15/05/2019");
    EXPECT_TRUE(c.texto("nu_matriculaCNJ_edital").contains(" 0000321 "));
    altera({{"nu_processo", 5}});
    EXPECT_EQ(le("SELECT nu_processo, (SELECT nu_processo FROM CA_SISTEMA) FROM CASAMENTO"), "5|102");

    c = processo({{"cd_tipo_cas", 4}, {"nu_processo", 77}});
    const TabelasRegistro antes = c.tabelas;
    c = c.com({{"CASAMENTO", {{"cd_tipo_cas", 0}}}}); // and realized at once
    espera("Confirma realização do casamento do tipo Somente Civil?");
    espera("Casamento realizado com sucesso!");
    ASSERT_TRUE(realizaCasamento(c, antes));
    EXPECT_EQ(QString("%1 %2 %3").arg(c.processo()).arg(c.texto("nu_edital")).arg(c.termo()), "102 322 678");
}

TEST_F(Processos, OitoEstacoesNaoRepetemNumeroNemDeixamMetade)
{
    constexpr int estacoes = 8, vezes = 4;
    QList<pid_t> inteiras, mortas;
    for (int e = 0; e < estacoes; ++e) {
        const char *morreEm = e == 2 ? "UPDATE CA_SISTEMA" : e == 5 ? "nu_comunic" : nullptr;
        (morreEm ? mortas : inteiras) << estacao([=] {
            respondeSemTela = [](const QString &) { return true; };
            for (int i = 0; i < vezes; ++i) {
                std::optional<Pane> pane;
                if (morreEm && i == 1) pane.emplace(morreEm, Pane::AntesDeRodar, [] { raise(SIGKILL); });
                Casamento c = noivos({{"cd_cart_noiva", 7}});
                if (!incluiProcesso(c) || !realizaCasamento(c, TabelasRegistro(c.tabelas))) return false;
            }
            return true;
        });
    }
    for (pid_t p : inteiras) EXPECT_EQ(fim(p), 0);
    for (pid_t p : mortas) EXPECT_NE(fim(p), 0);
    EXPECT_EQ(
        le("SELECT count(*), count(DISTINCT nu_processo), count(DISTINCT nu_edital), count(DISTINCT nullif(nu_registro, 0)), "
           "count(DISTINCT nu_comunicnoiva) FROM CASAMENTO JOIN CA_COMPLEMENTO USING (nu_sequencia) "
           "JOIN CA_TESTEMUNHAS_PROCESSO USING (nu_sequencia)"),
        "27|27|27|26|26");
    EXPECT_EQ(le("SELECT nu_sequencia, nu_edital, nu_registro, nu_comunic FROM CA_SISTEMA, SISTEMA_CONFIG"), "37|348|704|66");
}

TEST_F(Processos, ACaixaCheiaPassaAProxima)
{
    Config.CodServentia = 5626;
    executa("UPDATE CA_SISTEMA SET nu_processos_caixa = 2, cd_posicao_caixa_processo = 2");
    for (int i = 0; i < 2; ++i) {
        Casamento c = processo();
        realizaCivil(c);
    }
    EXPECT_EQ(le("SELECT NU_CONTROLE, nu_caixa_processo FROM CASAMENTO"), "1|1 2|2");
}

TEST_F(Processos, theFirstTermOfAStoredProcessNeedsTheRightToMarry)
{
    const Casamento antes = processo();
    Casamento c = antes.com({{"CASAMENTO", {{"nu_registro", 700}, {"nu_livro", "012 B"}, {"nu_folha", "046"}}}});
    for (const bool segundaVia : {false, true}) {
        Acesso.CaEfetiva = "N";
        const auto altera = [&] {
            return segundaVia ? alteraSegundaVia(c, antes.tabelas, [] {}) : alteraCasamento(c, antes.tabelas);
        };
        espera("Você não tem permissão para esta opção!");
        EXPECT_FALSE(altera());
        EXPECT_EQ(le("SELECT nu_registro FROM CASAMENTO"), "0");
        Acesso.CaEfetiva = "S";
        EXPECT_TRUE(altera());
        EXPECT_EQ(le("SELECT nu_registro FROM CASAMENTO"), "700");
        executa("UPDATE CASAMENTO SET nu_registro = 0");
    }
}
