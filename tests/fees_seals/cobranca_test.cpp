#include "Pane.h"
#include "core/globais.h"
#include "core/sessao.h"
#include "escritorio.h"
#include "fees_seals/cobranca.h"
#include "fees_seals/lancamentos.h"

namespace {
/// Certificates cost 20,72; group 9040 costs 55,56, of which 5,50 are FARPEN.
struct Balcao : Escritorio {
    Balcao()
    {
        CodigoServentiaCNJ = "12345";
        Config.ReterFARPEN = 1;
        AliquotaISS = 0;
        le("UPDATE SE_ATOS SET VALOR_EMOL = 16.57, VALOR_FISCALIZACAO = 1.66, VR_RUDAVEL = 0, valor_ato = 20.72, tipo_selo = 4 "
           "WHERE cd_ato = 63");
        le("INSERT INTO SE_ATOS (cd_ato, no_descricao, VALOR_EMOL, VALOR_FISCALIZACAO, VR_RUDAVEL, valor_ato, tipo_selo) VALUES "
           "(9001, 'Firma', 30, 3, 5.5, 41.5, 4), (9002, 'Busca', 10.03, 1, NULL, 14.06, 4), (9003, 'Sem valor', 0, 0, 0, NULL, "
           "4)");
        le("INSERT INTO SE_ATOS_GRUPO (ID, cd_grupo, CD_ATO) VALUES (9001, 9040, 9001), (9002, 9040, 9002)");
        le("UPDATE CONTADOR SET ID_LANCTO = 1, ID_NOTA_XML = 0");
    }
    ~Balcao() override { AliquotaISS = 0; }
    void lote(int numero, const char *ano, int de, int ate)
    {
        le(QString("INSERT INTO SE_LOTES (cd_lote, ano_cad, CD_TIPO, cd_situacao) VALUES (%1, '%2', 4, 0)").arg(numero).arg(ano));
        le(QString("WITH n(i) AS (SELECT %3 UNION ALL SELECT i + 1 FROM n WHERE i < %4) INSERT INTO SE_SELOS (NU_SELO, ANO_CAD, "
                   "CD_LOTE, CD_SITUACAO, CD_ATO) SELECT printf('ABC%05d', i), '%2', %1, 0, 0 FROM n")
               .arg(numero)
               .arg(ano)
               .arg(de)
               .arg(ate));
    }
    static Cobranca certidao()
    {
        Cobranca c;
        c.termo = "12";
        c.livro = " 012 A";
        c.folha = "034";
        c.dtLancto = Estacao::hoje();
        c.id = 7;
        c.ato = 63;
        return c;
    }
    static Cobranca grupo(int vezes)
    {
        Cobranca c = certidao();
        c.ato = 0;
        c.grupo = 9040;
        c.quantidade = vezes;
        return c;
    }
};
} // namespace

TEST_F(Balcao, commitQueFalhaNaoCobraERespostaPerdidaCobraUmaVez)
{
    lote(7, "19", 1, 3);
    Cobranca c = certidao();
    const auto grava = [&] { return rotina(true, [&] { return c.grava(); }); };
    {
        const Pane pane("COMMIT");
        espera(Pane::aviso(queda::nadaGravado));
        EXPECT_FALSE(grava());
        EXPECT_TRUE(c.selos.isEmpty());
    }
    const Pane pane("COMMIT", Pane::NaResposta);
    EXPECT_TRUE(grava());
    EXPECT_EQ(le("SELECT NU_SELO FROM SE_SELOS WHERE CD_ATO = 63"), "ABC00001");
}

TEST_F(Balcao, umAtoComSeloLancamentoECaixa)
{
    lote(7, "18", 1, 1);
    lote(7, "19", 1, 3); // the same numbers, a year later
    le("UPDATE SE_SELOS SET CD_SITUACAO = 1 WHERE ANO_CAD = '18'");
    Cobranca c = certidao();
    c.parcelas = {{c.valor().total, c.dtLancto, c.dtLancto, "D'Ávila", "", "", ""}};
    ASSERT_TRUE(c.grava());
    EXPECT_EQ(le("SELECT NU_SELO, ANO_CAD, NU_TERMO, NU_LIVRO, id_nota_xml, id_lancto, TIPO_SERVICO FROM SE_SELOS "
                 "WHERE CD_ATO = 63"),
              "ABC00001|19|000012|012 A|1|1|RCPN");
    EXPECT_EQ(le("SELECT VR_RECOLHER, VR_RECOMPE, VR_EMOLUMENTOS, COD_ATO FROM SE_LANCAMENTO"), "1,66|0|16,57|63");
    EXPECT_EQ(le("SELECT VALOR, HISTORICO, CD_ORIGEM, PAGO FROM SE_CAIXA"), "20,72|D`Ávila|7|1");
    EXPECT_EQ(le("SELECT count(*) FROM SE_CAIXA JOIN SE_LANCAMENTO USING (ID_TICKET)"), "1");
    EXPECT_EQ(SeloDigitalDoTermo("12", "012 a", "034", {}), "012345.ABC1907.00001");
    EXPECT_EQ(EmolumentosSeloDigital("12", "012 A", "034", {}), "Emol.: R$16,57   Encargos: R$4,15   Total: R$20,72");
    AliquotaISS = 0.05;
    EXPECT_EQ(taxasDoSelo(c.selos.first()), "Emol.: R$16,57   Encargos: R$4,98   Total: R$21,55");
    EXPECT_EQ(SeloDigitalDoTermo("13", "012 A", "034", {}), "Erro ao emitir Selo Digital!");

    // A new price is not what was paid; out of the DAE, the launch tells nothing, and the price of that year counts.
    AliquotaISS = 0;
    const int ano = Estacao::hoje().year();
    le(QString("CREATE TABLE fi.SE_ATOS_%1 AS SELECT * FROM SE_ATOS").arg(ano));
    le("UPDATE SE_ATOS SET VALOR_EMOL = 30, valor_ato = 34.15 WHERE cd_ato = 63");
    EXPECT_EQ(taxasDoSelo(c.selos.first()), "Emol.: R$16,57   Encargos: R$4,15   Total: R$20,72");
    le("UPDATE SE_LANCAMENTO SET VR_RECOLHER = 0, VR_RECOMPE = 0, VR_EMOLUMENTOS = 0");
    EXPECT_EQ(taxasDoSelo(c.selos.first()), "Emol.: R$30,00   Encargos: R$4,15   Total: R$34,15");
    Estacao::relogioNoTeste = QDateTime(QDate(ano + 1, 1, 2), QTime(9, 0));
    EXPECT_EQ(taxasDoSelo(c.selos.first()), "Emol.: R$16,57   Encargos: R$4,15   Total: R$20,72");
    le("UPDATE SE_ATOS SET VALOR_EMOL = 16.57, valor_ato = 20.72 WHERE cd_ato = 63");

    Cobranca livre = certidao();
    livre.quantidade = 0;                         // an empty field charges once
    livre.termo = livre.livro = livre.folha = ""; // of the notary
    livre.gratuito = true;
    livre.motivoGratuito = "Lei 4.737/65";
    ASSERT_TRUE(livre.grava());
    EXPECT_EQ(le("SELECT NU_SELO, id_lancto, OBS_ATO, id_nota_xml FROM SE_SELOS WHERE ATO_GRATUITO = 1"),
              "ABC00002|0|Lei 4.737/65|2");
    EXPECT_EQ(SeloDigitalDoTermo("", "", "", {}), "Erro ao emitir Selo Digital!"); // a record without a term yet
    EXPECT_EQ(taxasDoSelo(livre.selos.first()), "Emol.: R$0.00   Encargos: R$0.00   Total: R$0.00");
    EXPECT_EQ(le("SELECT count(*) FROM SE_LANCAMENTO"), "1");
}

TEST_F(Balcao, umGrupoDuasVezes)
{
    lote(7, "19", 1, 9);
    Cobranca c = grupo(2);
    EXPECT_EQ(c.valor().total, 11112);
    ASSERT_TRUE(c.grava());
    EXPECT_EQ(le("SELECT ID, VR_RECOLHER, VR_RECOMPE, VR_EMOLUMENTOS, COD_ATO FROM SE_LANCAMENTO"),
              "1|4|5,5|40,03|9040 2|4|5,5|40,03|9040");
    EXPECT_EQ(le("SELECT id_lancto, CD_ATO, cd_grupo FROM SE_SELOS WHERE CD_SITUACAO = 1"), "1|9001|9040 2|9001|9040");
    EXPECT_EQ(le("SELECT count(*) FROM SE_LANCAMENTO_DETALHE"), "4");
    EXPECT_EQ(le("SELECT count(DISTINCT ID_TICKET) FROM SE_LANCAMENTO"), "1");
    Config.ReterFARPEN = 0;
    EXPECT_EQ(c.valor().total, 10012);

    c = grupo(2);
    c.modo = Cobranca::SomenteDae;
    ASSERT_TRUE(c.grava());
    EXPECT_EQ(le("SELECT id_lancto, CD_SITUACAO, cd_grupo FROM SE_SELOS WHERE CD_LOTE IS NULL"), "3|1|9040 4|1|9040");
    EXPECT_EQ(le("SELECT count(*) FROM SE_SELOS WHERE CD_SITUACAO = 1 AND CD_LOTE = 7"), "2");
    c.modo = Cobranca::SomenteSelo;
    ASSERT_TRUE(c.grava());
    EXPECT_EQ(le("SELECT count(*) FROM SE_LANCAMENTO"), "4");

    c = certidao();
    c.ato = 9003;
    EXPECT_EQ(c.semValor().join(""), "9003 - Sem valor");
}

TEST_F(Balcao, atosLancadosSomamOLancamento)
{
    lote(7, "19", 1, 9);
    ASSERT_TRUE(certidao().grava());
    Config.ReterFARPEN = 0;
    ASSERT_TRUE(grupo(1).grava());
    const auto lancados = [] {
        QStringList linhas;
        for (const AtoLancado &a : atosLancados(Estacao::hoje(), Estacao::hoje()))
            linhas << QString("%1/%2:%3,%4,%5").arg(a.grupo).arg(a.ato).arg(a.fiscalizacao).arg(a.farpen).arg(a.emol);
        return linhas.join(' ');
    };
    EXPECT_EQ(le("SELECT total(VR_RECOMPE) FROM SE_LANCAMENTO_DETALHE"), "0");
    EXPECT_EQ(lancados(), "0/63:166,0,1657 9040/9001:300,0,3000 9040/9002:100,0,1003");

    le("UPDATE SE_LANCAMENTO_DETALHE SET VR_RECOMPE = 5.5, VR_EMOLUMENTO = 9 WHERE COD_ATO = 9002"); // an older row
    EXPECT_EQ(lancados(), "0/63:166,0,1657 9040/9001:300,0,3103 9040/9002:100,0,900");
}

TEST_F(Balcao, lotesQueAcabam)
{
    lote(8, "19", 11, 12);
    lote(7, "19", 1, 2);
    lote(6, "19", 91, 91);
    le("UPDATE SE_SELOS SET CD_SITUACAO = 2 WHERE CD_LOTE = 6");
    ASSERT_TRUE(grupo(1).grava());
    Cobranca c = grupo(2);
    ASSERT_TRUE(c.grava());
    EXPECT_EQ(c.selos[0].codigoExportado() + ' ' + c.selos[1].codigoExportado(), "ABC190700002 ABC190800011");
    EXPECT_EQ(le("SELECT cd_lote FROM SE_LOTES WHERE cd_situacao = 2"), "6");

    const char *tudo =
        "SELECT total(CD_SITUACAO), (SELECT count(*) FROM SE_LANCAMENTO), CONTADOR.ID_LANCTO, CONTADOR.ID_NOTA_XML, "
        "(SELECT ID_Ticket FROM SISTEMA_CONFIG) FROM SE_SELOS, CONTADOR";
    const QString antes = le(tudo);
    espera("Quantidade de selos insuficiente para este ato!\nInclua mais lotes.");
    EXPECT_FALSE(grupo(2).grava());
    Cobranca usada = certidao(); // a seal in use cannot be used again, a reversed one can
    usada.reutiliza = {c.selos[0]};
    espera("Este selo não pode ser reutilizado, está cancelado ou ativo !");
    EXPECT_FALSE(usada.grava());
    EXPECT_EQ(le(tudo), antes);
    {
        clsTransacao t({Banco::FI});
        EXPECT_TRUE(estampaSelo(c.selos[0], {}, {seloUsado}, seloEstornado));
        EXPECT_TRUE(t.grava());
    }
    EXPECT_EQ(le("SELECT CD_ATO, cd_grupo, NU_TERMO FROM SE_SELOS WHERE CD_SITUACAO = 3"), "0|0|");
    EXPECT_TRUE(usada.grava());
    EXPECT_EQ(le("SELECT CD_ATO, id_nota_xml FROM SE_SELOS WHERE NU_SELO = 'ABC00002'"), "63|4");
}

TEST_F(Balcao, oitoEstacoesCobramAoMesmoTempo)
{
    lote(7, "19", 1, 100);
    QList<pid_t> estacoes;
    for (int i = 0; i < 8; ++i)
        estacoes << estacao([i] {
            for (int n = 0; n < 6; ++n) {
                if (i == 7 && n == 3) kill(getpid(), SIGKILL);
                if (!grupo(2).grava()) return false;
            }
            return true;
        });
    QTest::qWait(30);
    kill(estacoes[6], SIGKILL); // wherever it is
    for (int i = 0; i < 8; ++i) EXPECT_TRUE(fim(estacoes[i]) == 0 || i > 5);
    EXPECT_EQ(le("SELECT count(*) = count(DISTINCT id_nota_xml) AND count(*) = max(id_nota_xml) AND count(*) = count(DISTINCT "
                 "id_lancto) "
                 "AND count(*) >= 78 AND count(*) % 2 = 0 FROM SE_SELOS WHERE CD_SITUACAO = 1"),
              "1");
    EXPECT_EQ(le("SELECT count(*) FROM SE_LANCAMENTO L LEFT JOIN SE_SELOS S ON S.id_lancto = L.ID WHERE S.NU_SELO IS NULL"), "0");
    EXPECT_EQ(le("SELECT max(n) FROM (SELECT count(*) AS n FROM SE_LANCAMENTO GROUP BY ID_TICKET)"), "2");
}

TEST_F(Balcao, umMesDeclaradoNaoRecebeMaisAtosSemAviso)
{
    lote(7, "19", 1, 9);
    le("INSERT INTO SE_SALDO_SELOS (saldo_per) VALUES ('2024-02-01'), ('2024-04-01')"); // the days of January and of March
    const QString aviso = "O DAP de 01/2024 já é definitivo e não tem este ato. Continua?";
    Cobranca c = certidao();
    EXPECT_TRUE(c.confere()); // March is not over
    c.dtLancto = QDate(2024, 2, 29);
    EXPECT_TRUE(c.confere());
    c.dtLancto = QDate(2024, 1, 31);
    espera(aviso, false);
    EXPECT_FALSE(c.confere());
    c.ato = 9003;
    espera(aviso);
    espera("Sem valor na tabela: 9003 - Sem valor. Registrar mesmo assim?", false);
    EXPECT_FALSE(c.confere());
}

TEST_F(Balcao, aSealTypedAtAnotherCounterFindsItsRecord)
{
    lote(7, "19", 1, 9);
    le("INSERT INTO NASCIMENTO (ID, cd_registro, nu_livro, nu_folha) VALUES (7, 12, '012 A ', '034 '), (8, 13, '012 A', '035'), "
       "(9, 13, '12 A', '35')");
    le("INSERT INTO OBITO (ID, nu_registro, nu_livro, nu_folha) VALUES (7, 12, '012 C', '034 V')");
    const struct {
        const char *termo, *livro, *folha, *lugar;
    } casos[] = {{"12", "12 a", "34", "012 A|034"},
                 {"000012", "012A", "", "012 A|034"},
                 {"12", "12 c", "34v", "012 C|034 V"},
                 {"12", "12", "34", "12|34"},     // of which book?
                 {"12", "", "", "|"},             // nor may the term alone tell it
                 {"13", "12 A", "35", "12 A|35"}, // two records, each with seals of its own
                 {"99", "1 a", "2", "1 a|2"}};
    for (const auto &caso : casos) {
        Cobranca c = certidao();
        c.id = 0;
        c.termo = caso.termo;
        c.livro = caso.livro;
        c.folha = caso.folha;
        ASSERT_TRUE(c.confere());
        EXPECT_EQ(c.livro + '|' + c.folha, caso.lugar) << caso.livro;
    }
}
