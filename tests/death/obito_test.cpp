#include "Obitos.h"
#include "Pane.h"
#include <QRandomGenerator>
#include <csignal>

TEST_F(Obitos, datasForaDeOrdem)
{
    const struct {
        const char *nascimento, *falecimento, *erros;
    } casos[] = {
        {"__/__/____", "NI/NI/NINI", "|"},
        {"IG/IG/1945", "15/05/2019", "|"},
        {"31/02/1945", "01/05/20_1", "Erro na data de Nascimento!|Erro na data de Falecimento!"},
        {"02/05/2019", "01/05/2019", "|A Data do Falecimento não pode ser menor que a Data do Nascimento !"},
        {"16/05/2019", "IG/05/2019", "A Data de Nascimento não pode ser maior que a Data do Cadastro !|"},
    };
    for (const auto &c : casos) {
        const ErrosDasDatas erros = errosDasDatas(Estacao::hoje(), c.nascimento, c.falecimento);
        EXPECT_EQ(erros.nascimento + '|' + erros.falecimento, c.erros);
    }
}

TEST_F(Obitos, umaDataIncertaTemDeSerPossivel)
{
    for (const char *data : {"IG/05/2019", "IG/IG/1990", "29/02/IGIG", "NI/NI/NINI"})
        EXPECT_TRUE(dataIncertaPossivel(data, Estacao::hoje())) << data;
    for (const char *data : {"IG/05/19__", "IG/__/1990", "IG/13/1990", "IG/06/2019", "1I/G5/NINI"})
        EXPECT_FALSE(dataIncertaPossivel(data, Estacao::hoje())) << data;
}

TEST_F(Obitos, umaPaneNaoDeixaMeioRegistro)
{
    Obito obito = joao();
    {
        const Pane pane("INTO OB_RESUMO");
        espera(Pane::aviso(queda::nadaGravado));
        rotina([&] { incluiObito(obito, Lugar::Proximo); });
    }
    EXPECT_EQ(le("SELECT count(*) FROM OBITO") + contadores(), "051|3|1|Frente|1|13|20");
    ASSERT_TRUE(incluiObito(obito, Lugar::Proximo));

    const TabelasRegistro antes = obito.tabelas;
    obito.tabelas["OBITO"]["no_pessoa"] = "RUI";
    const Pane pane("INTO OB_LOG");
    espera(Pane::aviso(queda::nadaGravado));
    rotina([&] { alteraObito(obito, antes); });
    EXPECT_EQ(le("SELECT no_pessoa FROM OBITO"), "JOÃO SOUZA");
}

TEST_F(Obitos, oitoEstacoesDasQuaisQuatroMorrem)
{
    const auto balcao = [](int vezes) {
        return [vezes] {
            for (int i = 0; i < vezes; ++i) {
                Obito obito = joao(i % 3 ? Ob::Tipo::Obito : Ob::Tipo::Natimorto);
                if (!incluiObito(obito, Lugar::Proximo)) return false;
            }
            return true;
        };
    };
    QList<pid_t> ficam, morrem;
    for (int i = 0; i < 4; ++i) {
        ficam << estacao(balcao(15));
        morrem << estacao(balcao(1000000));
    }
    for (const pid_t p : morrem) {
        usleep(30000 + QRandomGenerator::global()->bounded(100000));
        kill(p, SIGKILL);
        fim(p);
    }
    for (const pid_t p : ficam) EXPECT_EQ(fim(p), 0);

    const int todos = inteiros();
    EXPECT_GE(todos, 60);
    EXPECT_EQ(le("SELECT count(*), max(ID) - 19, count(DISTINCT nu_livro || nu_folha), (SELECT count(*) FROM OB_LOG), "
                 "(SELECT CD_ID - 20 FROM OB_SISTEMA) FROM OBITO"),
              QString("%1|%1|%1|%1|%1").arg(todos));
    EXPECT_EQ(le("SELECT count(DISTINCT nu_registro), max(nu_registro) + 1 FROM OBITO GROUP BY cd_tipo ORDER BY cd_tipo"),
              le("SELECT nu_registro - 51, nu_registro FROM OB_SISTEMA UNION ALL "
                 "SELECT nu_registro_nat - 13, nu_registro_nat FROM OB_SISTEMA"));
}
