#include "fees_seals/frmSelos.h"
#include "processos.h"

using clsSelos::Momento;

static std::shared_ptr<frmSelos> cobranca(const Casamento &c, Momento momento)
{
    const auto f = nova<frmSelos>();
    f->recebe(atoDoCasamento(c, momento));
    return f;
}

TEST_F(Processos, OProcessoECobradoUmaVezSo)
{
    const auto cobra = [&](const Casamento &c, Momento momento) {
        const auto f = cobranca(c, momento);
        EXPECT_EQ(f->optSomenteDae->isChecked(), momento == Momento::Entrada);
        f->optGrupo->setChecked(true);
        f->txtCodGrupo->setText("57");
        f->cmdPesquisaGrupo->click();
        respondeSemTela = [&, roteiro = respondeSemTela](const QString &texto) {
            return texto.startsWith("Sem valor") ? QVariant(true) : roteiro(texto);
        };
        f->cmdAtivaSelos->click();
    };
    executa("UPDATE SE_ATOS SET VALOR_EMOL = 0, VALOR_FISCALIZACAO = 0, VR_RUDAVEL = 0, valor_ato = 0"); // nothing to pay
    const auto passa = [&](const Casamento &c, Momento momento) {
        espera("Confirma o Lançamento?");
        espera("Ativação feita com sucesso !");
        espera("Deseja emitir o Recibo?", false);
        cobra(c, momento);
    };
    const auto recusa = [&](const Casamento &c) {
        espera("Já existe um lançamento no DAE com esse ato!!\nFeito em 15/05/2019");
        cobra(c, Momento::Avulso);
    };
    const Casamento c = processo();
    passa(c, Momento::Entrada);
    EXPECT_EQ(le("SELECT NU_TERMO, NU_LIVRO, cd_grupo FROM SE_SELOS"), "000101|HAB|57");
    executa("UPDATE SE_SELOS SET NU_LIVRO = 'hab'"); // typed into the charge by hand
    recusa(c);
    executa("UPDATE SE_SELOS SET id_lancto = 9"); // the cash desk has taken that launch back
    passa(c, Momento::Avulso);

    const Casamento deViana = processo({{"cd_tipo_cas", 4}, {"nu_processo", 77}}); // the number of another office's process
    passa(deViana, Momento::Avulso);
    passa(processo({{"cd_tipo_cas", 4}, {"nu_processo", 77}, {"no_noiva", "EVA"}}), Momento::Avulso);
    recusa(deViana);
}

TEST_F(Processos, ACobrancaAbreConformeOTipoEOMomento)
{
    Casamento c = processo();
    EXPECT_EQ(cobranca(c, Momento::Avulso)->txtNuTermo->texto(), "321");
    realizaCivil(c);
    EXPECT_TRUE(cobranca(c, Momento::Realizacao)->optSomenteSelo->isChecked());
    ReservaSelo = 1;
    EXPECT_EQ(atoDoCasamento(c).termo + '|' + atoDoCasamento(c).processo->termoDaReserva, "678|321");

    const auto deFora = cobranca(processo({{"cd_tipo_cas", 4}, {"nu_processo", 7}}), Momento::Realizacao);
    EXPECT_TRUE(deFora->optDaeEselo->isChecked() && !deFora->optIndividual->isEnabled());
    EXPECT_EQ(deFora->txtNuTermo->texto() + deFora->txtNuLivro->texto(), "7HAB");
    EXPECT_EQ(cobranca(processo({{"cd_tipo_cas", 3}}), Momento::Avulso)->txtCodGrupo->texto(), "62");
}

TEST_F(Processos, OEditalDeForaJaLancadoSoTomaOSelo)
{
    const Casamento c = processo({{"cd_tipo_cas", 3}});
    const auto modo = [&](bool usaSelo) {
        const auto f = cobranca(c, Momento::Avulso);
        respondeSemTela = [=](const QString &texto) { return usaSelo && texto == "Usa Selo Agora ?"; }; // and she goes no further
        f->cmdAtivaSelos->click();
        return QList{f->optSomenteDae->isChecked(), f->optDaeEselo->isChecked(), f->optSomenteSelo->isChecked()}.indexOf(true);
    };
    EXPECT_EQ(modo(false), 0);
    EXPECT_EQ(modo(true), 1);
    executa("INSERT INTO SE_SELOS (NU_SELO, cd_grupo, NU_TERMO, NU_LIVRO, CD_SITUACAO) VALUES ('X', 62, '000321', '3', 1)");
    EXPECT_EQ(modo(true), 2);
}
