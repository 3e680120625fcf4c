#include "Pane.h"
#include "core/globais.h"
#include "core/sessao.h"
#include "core/temDireito.h"
#include "escritorio.h"

class Sessao : public Escritorio {};

TEST_F(Sessao, carregaOsValoresDoEscritorio)
{
    le("DELETE FROM SISTEMA_CONFIG");
    le("DELETE FROM CA_SISTEMA");
    le("INSERT INTO SISTEMA_CONFIG (nu_codigoServentia_CNJ, no_cidade, cd_serventia) VALUES ('012345', ' Colatina', 6000)");
    le("INSERT INTO CA_SISTEMA (obs_cr, obs_cr_1, obs_cr_2) VALUES ('Casados na  ', NULL, 'Matriz ')");
    carregaSessao("ana ");
    EXPECT_EQ(CodigoServentiaCNJ, "12345");
    EXPECT_EQ(Config.Usuario, "ana");
    EXPECT_EQ(Config.NoCidade, "Colatina");
    EXPECT_EQ(Config.CodServentia, 6000);
    EXPECT_EQ(Config.ObsCasaRelig, "Casados na Matriz");
    EXPECT_EQ(Config.MenorDeIdade, 18);

    for (const auto &[guardado, fracao] :
         {std::pair("5", 0.05), {"2,05", 0.0205}, {"10", 0.1}, {"0,5", 0.05}, {"0,05", 0.05}, {"", 0.0}}) {
        le(QString("UPDATE SISTEMA_CONFIG SET Nu_ISS = '%1'").arg(guardado));
        carregaSessao("ana");
        EXPECT_DOUBLE_EQ(AliquotaISS, fracao) << guardado;
    }
}

TEST_F(Sessao, umaLeituraQueFalhaNaoApagaOCodigoNacional)
{
    CodigoServentiaCNJ = "12345";
    const Pane pane("FROM SISTEMA_CONFIG");
    espera(Pane::aviso(queda::semLeitura));
    rotina([] { leCodigoServentiaCNJ(); });
    EXPECT_EQ(CodigoServentiaCNJ, "12345");
}

TEST_F(Sessao, umaLeituraQueFalhaNaoDaDireito)
{
    const Pane pane("FROM SISTEMA_PERMISSOES");
    espera(Pane::aviso(queda::semLeitura));
    rotina([] { EXPECT_FALSE(temDireito("N", "si_paramglobal")); });
}

TEST_F(Sessao, carregaOsDireitosDoGrupo)
{
    le("INSERT INTO SISTEMA_PERMISSOES (cd_grupo, na_incluinovo, ca_altera2via) VALUES ('BALCAO', 'N', 'S')");
    EXPECT_TRUE(Acesso.carrega("balcao"));
    EXPECT_EQ(Acesso.NaIncluiNovo + Acesso.CaIncluiNovo + Altera2ViaCa, "NS");
    EXPECT_FALSE(Acesso.carrega("outro"));
    EXPECT_EQ(Acesso.NaIncluiNovo, "");
}
