#include "cash/movimentos.h"
#include "cash/pedido.h"
#include "core/dinheiro.h"
#include "fees_seals/atosPagos.h"
#include "fees_seals/frmManutencaoSelos.h"
#include "fees_seals/frmParcelamento.h"
#include "fees_seals/frmSelos.h"
#include "fees_seals/manutencaoSelos.h"
#include "processos.h"
#include "selos.h"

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
    executa("UPDATE CA_SISTEMA SET nu_processo = 77");
    const Casamento daqui = processo({{"no_noiva", "LIA"}}); // our own 77 is another couple
    passa(daqui, Momento::Entrada);
    recusa(daqui);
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

namespace {
enum Entrada { NaoCobrada, Paga, Gratuita };

/// Couples who charge group 57 at the entry of their process and take its seal after the wedding.
struct CasamentoCobrado : Processos {
    CasamentoCobrado()
    {
        loteDeSelos(9);
        executa("UPDATE SE_ATOS SET tipo_selo = 4");
    }
    template <class Janela>
    static void escolhe57(Janela &f, const char *grupo = "57")
    {
        f.optGrupo->setChecked(true);
        f.txtCodGrupo->setText(grupo);
        f.cmdPesquisaGrupo->click();
    }
    void cobra57(frmSelos &f, bool paga, const char *grupo = "57")
    {
        escolhe57(f, grupo);
        espera("Confirma o Lançamento?");
        if (paga) {
            espera("Deseja Lançar no caixa?");
            atende<frmParcelamento>([](frmParcelamento &p) { p.btnOkTotal->click(); });
        }
        espera("Ativação feita com sucesso !");
        espera("Deseja emitir o Recibo?", false);
        f.cmdAtivaSelos->click();
    }
    void entra(const Casamento &c, Entrada entrada)
    {
        if (entrada == NaoCobrada) return;
        const auto f = cobranca(c, Momento::Entrada);
        if (entrada == Gratuita) {
            f->show();
            f->chkAtoGratuito->click();
            f->cboAtosGratuitos->setIndice(0);
        }
        cobra57(*f, entrada == Paga);
    }
    /// Group 57, at the cash desk. Before the process is entered somebody types the two names, and there is no key.
    Pedido pede57(const Casamento &c, bool nomeiaRegistro = true, qint64 grupo = 57)
    {
        Pedido pedido;
        pedido.tipo = TipoRegistro::Casamento;
        pedido.idRegistro = nomeiaRegistro ? c.id : 0;
        pedido.termo = c.texto("nu_registro");
        pedido.livro = c.texto("nu_livro");
        pedido.nome = nomeiaRegistro ? c.texto("no_noiva") : c.texto("no_noiva").toLower();
        pedido.conjuge = c.texto("no_noivo");
        pedido.deGrupos = true;
        pedido.linhas << *pedido.novaLinha(grupo);
        ParcelaCaixa parcela;
        parcela.centavos = pedido.aReceber();
        EXPECT_TRUE(pedido.grava({parcela}));
        return pedido;
    }
    Casamento casados(Entrada entrada)
    {
        Casamento c = processo();
        entra(c, entrada);
        realizaCivil(c);
        return c;
    }
    const QString valor = "R$ " + dinheiro::texto(emolumentosGrupo(57).total);
};
} // namespace

TEST_F(CasamentoCobrado, oSeloDoCasamentoSegueAEntrada)
{
    const QString gratuito = "A entrada deste processo foi gratuita. O selo também é?";
    const QString cobraAgora = "Este processo ainda não foi cobrado. Cobra " + valor + " agora?";
    const struct {
        Entrada entrada;
        Momento momento;
        QString pergunta;
        bool sim, paga;
        QString fica; ///< cash rows and launches since the wedding; whether the seal is free
    } casos[] = {{Paga, Momento::Realizacao, "", true, false, "0 0 0"},
                 {Paga, Momento::Avulso, "", true, false, "0 0 0"},
                 {Gratuita, Momento::Realizacao, "", true, false, "0 0 1"},
                 {Gratuita, Momento::Avulso, gratuito, true, false, "0 0 1"},
                 {Gratuita, Momento::Avulso, gratuito, false, true, "1 1 0"},
                 {NaoCobrada, Momento::Realizacao, cobraAgora, true, true, "1 1 0"},
                 {NaoCobrada, Momento::Realizacao, cobraAgora, false, false, "0 0 0"},
                 {NaoCobrada, Momento::Avulso, "", true, true, "1 1 0"}};
    for (const auto &caso : casos) {
        SCOPED_TRACE(&caso - casos);
        const Casamento c = casados(caso.entrada);
        const auto conta = [&](const char *tabela) { return le(QString("SELECT count(*) FROM ") + tabela).toInt(); };
        const int caixa = conta("SE_CAIXA"), lancamentos = conta("SE_LANCAMENTO");
        const auto f = cobranca(c, caso.momento);
        if (!caso.pergunta.isEmpty()) espera(caso.pergunta, caso.sim);
        cobra57(*f, caso.paga);
        const clsRegistros selo =
            clsBaseRc(Banco::FI).Executa("SELECT ATO_GRATUITO, OBS_ATO FROM SE_SELOS WHERE NU_TERMO = ? AND CD_LOTE = 7",
                                         {termoDoSelo(c.texto("nu_registro"))});
        EXPECT_EQ(QString("%1 %2 %3")
                      .arg(conta("SE_CAIXA") - caixa)
                      .arg(conta("SE_LANCAMENTO") - lancamentos)
                      .arg(selo["ATO_GRATUITO"]),
                  caso.fica);
        EXPECT_EQ(selo["OBS_ATO"].isEmpty(), selo["ATO_GRATUITO"] == "0");
        EXPECT_EQ(f->optSomenteSelo->isChecked(), caso.fica.startsWith("0") && caso.pergunta != gratuito);
    }
}

TEST_F(CasamentoCobrado, theWeddingsSealMayBeTakenByAnotherGroup)
{
    const auto soTomaOSelo = [this](const Casamento &c, bool gratuito, const char *grupo = "79") {
        const QString antes = le("SELECT count(*), (SELECT count(*) FROM SE_LANCAMENTO) FROM SE_CAIXA");
        cobra57(*cobranca(c, Momento::Realizacao), false, grupo);
        EXPECT_EQ(le("SELECT count(*), (SELECT count(*) FROM SE_LANCAMENTO) FROM SE_CAIXA"), antes);
        EXPECT_EQ(le(QString("SELECT ATO_GRATUITO FROM SE_SELOS WHERE CD_LOTE = 7 AND cd_grupo = %1 AND NU_TERMO = '%2'")
                         .arg(grupo, termoDoSelo(c.texto("nu_registro")))),
                  gratuito ? "1" : "0");
    };
    soTomaOSelo(casados(Paga), false);
    soTomaOSelo(casados(Gratuita), true);

    Casamento c = processo(); // its habilitation is charged singly, and takes a seal at the place of the banns
    const auto f = cobranca(c, Momento::Avulso);
    f->show();
    f->txtCodAto->setText("61");
    espera("Deseja informar a quantidade de ocorrências?", false);
    f->cmdPesquisaAto->click();
    f->chkAtoGratuito->click();
    f->cboAtosGratuitos->setIndice(0);
    espera("Confirma o Lançamento?");
    espera("Ativação feita com sucesso !");
    espera("Deseja emitir o Recibo?", false);
    f->cmdAtivaSelos->click();
    realizaCivil(c);
    soTomaOSelo(c, true);

    executa("UPDATE SE_ATOS SET valor_emol = 37.38, valor_ato = 46.72 WHERE cd_ato IN (66, 78)");
    Casamento emCasa = processo();
    cobra57(*cobranca(emCasa, Momento::Entrada), true, "60"); // the same habilitation, which must not be declared twice
    pede57(emCasa);
    realizaCivil(emCasa);
    soTomaOSelo(emCasa, false, "57");

    for (const Entrada entrada : {Paga, Gratuita}) { // and the first certificate was paid at the cash desk
        Casamento casal = processo();
        entra(casal, entrada);
        const Pedido pedido = pede57(casal, true, 79);
        realizaCivil(casal);
        const auto selos = cobranca(casal, Momento::Realizacao);
        escolhe57(*selos, "79");
        espera(QString("Este ato já foi pago em 15/05/2019 (R$ %1, ticket %2). Cobra de novo?")
                   .arg(dinheiro::texto(emolumentosGrupo(79).total))
                   .arg(pedido.ticket),
               false);
        espera("Confirma o Lançamento?");
        espera("Ativação feita com sucesso !");
        selos->cmdAtivaSelos->click();
        EXPECT_EQ(
            le("SELECT count(*) FROM SE_LANCAMENTO JOIN SE_SELOS S ON S.id_lancto = ID WHERE COD_ATO = 79 AND NU_TERMO = '" +
               termoDoSelo(casal.texto("nu_registro")) + "'"),
            "1");
    }
}

TEST_F(CasamentoCobrado, oQueVeioDeOutroSistemaTalvezEstejaPago)
{
    const QString aqui = "Este processo ainda não foi cobrado.",
                  talvezLa = "Este processo não foi cobrado neste sistema, talvez no anterior.";
    const struct {
        const char *importado;
        bool digitadoAqui;
        Momento momento;
        QString pergunta;
    } casos[] = {{"2019-05-14 10:00:00", false, Momento::Realizacao, aqui},
                 {"2019-05-15 10:00:00", true, Momento::Realizacao, aqui},
                 {"2019-05-15 10:00:00", false, Momento::Realizacao, talvezLa},
                 {"2019-05-15 10:00:00", false, Momento::Avulso, talvezLa}}; // the window was closed after the wedding
    for (const auto &[importado, digitadoAqui, momento, pergunta] : casos) {
        executa(QString("INSERT INTO CA_LOG (cd_registro, no_movim, dh_movim) VALUES (0, 'IMPORTAÇÃO', '%1')").arg(importado));
        Casamento c = processo({{"dt_processo", Estacao::hoje()}});
        if (!digitadoAqui) executa("DELETE FROM CA_LOG WHERE no_movim = 'Cad.Processo'");
        realizaCivil(c);
        const auto f = cobranca(c, momento);
        espera(pergunta + " Cobra " + valor + " agora?", false);
        cobra57(*f, false);
        EXPECT_TRUE(f->optSomenteSelo->isChecked());
    }
    EXPECT_EQ(le("SELECT count(*) FROM SE_CAIXA"), "0");
}

TEST_F(CasamentoCobrado, aEntradaGratuitaPorEnganoAindaSeCobra)
{
    Casamento c = processo();
    entra(c, Gratuita);
    cobra57(*cobranca(c, Momento::Avulso), true);
    espera("Já existe um lançamento no DAE com esse ato!!\nFeito em 15/05/2019");
    const auto f = cobranca(c, Momento::Avulso);
    escolhe57(*f);
    f->cmdAtivaSelos->click();
    realizaCivil(c);
    cobra57(*cobranca(c, Momento::Avulso), false); // the paid entry counts
    EXPECT_EQ(le("SELECT ATO_GRATUITO FROM SE_SELOS WHERE CD_LOTE = 7 AND CD_SITUACAO = 1"), "0");
}

TEST_F(CasamentoCobrado, soOQueFoiPagoPeloCasalConta)
{
    const Casamento c = casados(Paga), outros = casados(NaoCobrada);
    const auto desiste = [&](const Casamento &casal) { // and the window is as she left it
        const auto f = cobranca(casal, Momento::Avulso);
        escolhe57(*f);
        espera("Confirma o Lançamento?", false);
        f->cmdAtivaSelos->click();
        EXPECT_TRUE(f->optDaeEselo->isChecked());
    };
    desiste(c);
    executa("UPDATE CASAMENTO SET nu_processo = 101"); // of another office
    executa("UPDATE CASAMENTO SET no_noivo = 'RUI', no_noiva = 'EVA' WHERE nu_registro = " + outros.texto("nu_registro"));
    cobra57(*cobranca(leCasamento(outros.id), Momento::Avulso), true);
    ASSERT_TRUE(excluiMovimento(le("SELECT min(ID) FROM SE_CAIXA").toLongLong())); // the cash desk takes the entry back
    cobra57(*cobranca(leCasamento(c.id), Momento::Avulso), true);
}

/// The process is open at one counter, and another takes the money: its clerk types the place of the banns.
TEST_F(CasamentoCobrado, anEntryPaidByTheNumberOfTheBannsIsNotPaidAgain)
{
    for (const bool comSelo : {false, true}) {
        Casamento c = processo();
        const auto caixa = nova<frmSelos>();
        caixa->txtNuTermo->setText(c.texto("nu_edital"));
        caixa->txtNuLivro->setText("00" + c.texto("nu_livro_edital"));
        (comSelo ? caixa->optDaeEselo : caixa->optSomenteDae)->setChecked(true);
        cobra57(*caixa, true);
        const auto antes = cobranca(c, Momento::Avulso); // "Registra Ato", before the wedding
        escolhe57(*antes);
        espera("Já existe um lançamento no DAE com esse ato!!\nFeito em 15/05/2019");
        antes->cmdAtivaSelos->click();
        realizaCivil(c);
        cobra57(*cobranca(c, Momento::Realizacao), false);
    }
    cobra57(*nova<frmSelos>(), true); // without any place
    const Casamento outros = casados(NaoCobrada);
    executa("UPDATE CASAMENTO SET nu_edital = NULL, nu_livro_edital = NULL");
    espera("Este processo ainda não foi cobrado. Cobra " + valor + " agora?");
    cobra57(*cobranca(outros, Momento::Realizacao), true);
}

/// A process has no term yet: its order names the couple's record alone. One that is older than the process names the two.
TEST_F(CasamentoCobrado, anEntryOrderedAndPaidAtTheCashDeskIsNotPaidAgain)
{
    const QString jaPago = "Este ato já foi pago em 15/05/2019 (" + valor + ", ticket %1). Cobra de novo?";
    const QDateTime pedidoEm = Estacao::agora();
    enum Passo { naEntrada, noCasamento, noSeloReutilizado };
    const struct {
        Passo onde;
        bool antesDoProcesso;
    } casos[] = {{naEntrada, false}, {noCasamento, false}, {noCasamento, true}, {noSeloReutilizado, false}};
    for (const auto &[onde, antesDoProcesso] : casos) {
        SCOPED_TRACE(onde);
        Estacao::relogioNoTeste = pedidoEm;
        Casamento c =
            processo({{"no_noiva", QString("ANA %1%2 ").arg(onde).arg(antesDoProcesso)}, {"dt_processo", Estacao::hoje()}});
        const Pedido pedido = pede57(c, !antesDoProcesso);
        const int caixa = le("SELECT count(*) FROM SE_CAIXA").toInt();
        if (onde != naEntrada) {
            Estacao::relogioNoTeste = pedidoEm.addDays(45);
            espera("** Este casamento não está marcado para hoje! **\n\nDeseja mudar a data do casamento para 29/06/2019 ?");
            realizaCivil(c);
        }
        if (onde == noSeloReutilizado) { // of which only the place is known
            Cobranca doLugar;
            doLugar.termo = c.texto("nu_registro");
            doLugar.livro = c.texto("nu_livro");
            doLugar.folha = c.texto("nu_folha");
            doLugar.dtLancto = Estacao::hoje();
            doLugar.grupo = 57;
            espera(jaPago.arg(pedido.ticket), false);
            EXPECT_TRUE(doLugar.confere());
            EXPECT_EQ(doLugar.aReceber(), 0);
            continue;
        }
        const auto f = cobranca(c, onde == naEntrada ? Momento::Entrada : Momento::Realizacao);
        escolhe57(*f);
        espera(jaPago.arg(pedido.ticket), false);
        espera("Confirma o Lançamento?");
        espera("Ativação feita com sucesso !"); // the order was her receipt
        f->cmdAtivaSelos->click();
        EXPECT_EQ(le("SELECT count(*) FROM SE_CAIXA").toInt(), caixa);
        if (onde == naEntrada) {
            EXPECT_TRUE(pedidosPorCobrar({"678", "012 B", true, 57, c.id}).isEmpty()); // nor for the wedding
            continue;
        }
        const Pedido outro = pede57(c); // does not pay for the wedding once more
        EXPECT_EQ(pedidosPorCobrar({outro.termo, outro.livro, true, 57, c.id}).size(), 1);
    }
}

/// The same two may have an earlier process, and namesakes have their own. What was deleted is entered anew, and was paid.
TEST_F(CasamentoCobrado, anOrderPaysForNoOtherProcess)
{
    const Casamento outro = processo(), este = processo();
    pede57(outro);
    const AtoDoTermo entrada{este.texto("nu_processo"), clsSelos::livroDoProcesso, true, 57, este.id};
    EXPECT_TRUE(pedidosPorCobrar(entrada).isEmpty());
    executa(QString("DELETE FROM CASAMENTO WHERE nu_sequencia = %1").arg(outro.id));
    EXPECT_EQ(pedidosPorCobrar(entrada).size(), 1);
}

TEST_F(CasamentoCobrado, oSeloQueSubstituiOutroNaoSePagaDeNovo)
{
    const Casamento c = casados(NaoCobrada);
    cobra57(*cobranca(c, Momento::Avulso), true);
    ASSERT_TRUE(cancelaSelo({"ABC00001", "19", 7}, "Rasgou"));
    const auto f = cobranca(c, Momento::Avulso);
    f->optSomenteSelo->setChecked(true);
    cobra57(*f, false);
}

TEST_F(CasamentoCobrado, oSeloReutilizadoSegueAEntrada)
{
    const Casamento c = casados(Paga);
    const auto f = nova<frmManutencaoSelos>();
    f->prepara(frmManutencaoSelos::Modo::Reutiliza);
    f->txtAnoCad->setText("19");
    f->txtNumSelo1->setText("ABC00003");
    espera("Selecione o registro para ativar o selo !");
    f->cmdPesquisar->click();
    f->reutilizaEm("CA", {c.id, c.texto("nu_registro"), c.texto("nu_livro"), c.texto("nu_folha"), {}});
    f->mskDtLancto1->setText("15/05/2019");
    escolhe57(*f);
    espera("O Selo foi reutilizado com sucesso !");
    espera("Deseja gerar a Estampa do Selo?", false);
    f->btnConfirmar->click();
    EXPECT_EQ(
        le("SELECT CD_SITUACAO, cd_grupo, id_lancto, (SELECT count(*) FROM SE_CAIXA) FROM SE_SELOS WHERE NU_SELO = 'ABC00003'"),
        "1|57|0|1");
}
