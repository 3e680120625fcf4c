#include "MesAleatorio.h"
#include "cash/livroDiario.h"
#include "cash/recibo.h"
#include "cash/relatoriosCaixa.h"
#include "core/dinheiro.h"
#include "fees_seals/lancamentos.h"

namespace {
/// The checks of all that reads the money, at each day's end. The declarations have theirs in declaracoes_test.cpp.
struct Mes : MesAleatorio {
    void confereODia()
    {
        confereLancamentos();
        confereCaixa();
        confereRecibos();
    }

    void confereLancamentos()
    {
        EXPECT_EQ(le("SELECT L.ID FROM SE_LANCAMENTO L JOIN SE_LANCAMENTO_DETALHE D ON D.ID_LANCTO = L.ID GROUP BY L.ID HAVING "
                     "round(total(D.VR_RECOLHER) - L.VR_RECOLHER, 2) OR round(total(D.VR_RECOMPE) - L.VR_RECOMPE, 2) OR "
                     "round(total(D.VR_EMOLUMENTO) - L.VR_EMOLUMENTOS, 2)"),
                  "");
        QMap<QString, Taxas> lancado;
        for (const AtoLancado &ato : atosLancados(primeiroDia, ultimoDia)) {
            lancado[ato.corregedoria].fiscalizacao += ato.fiscalizacao;
            lancado[ato.corregedoria].farpen += ato.farpen;
            lancado[ato.corregedoria].emol += ato.emol;
        }
        EXPECT_TRUE(lancado == lancadoPorCodigo(primeiroDia, ultimoDia));
    }

    void confereCaixa()
    {
        QMap<qint64, qint64> porTicket;
        for (const auto &t :
             clsBaseRc(Banco::FI).Executa("SELECT ID_TICKET, total(round(VALOR * 100)) AS soma FROM SE_CAIXA GROUP BY 1"))
            porTicket[t.valor("ID_TICKET").toLongLong()] = t.valor("soma").toLongLong();
        for (const Conta &conta : contas)
            if (conta.ticket) {
                EXPECT_EQ(porTicket[conta.ticket], conta.centavos) << "ticket " << conta.ticket;
            }
        EXPECT_EQ(totaisDoCaixa({primeiroDia, ultimoDia}).saldo(), saldo());
        const QDate dia = Estacao::hoje();
        const QStringList fluxo = fluxoDeCaixa(dia == ultimoDia ? primeiroDia : dia, dia);
        const qint64 doPeriodo = dia == ultimoDia ? saldo() : totaisDoCaixa({dia, dia}).saldo();
        if (fluxo.isEmpty()) return;
        EXPECT_EQ(fluxo.last().simplified(), "Total Caixa " + dinheiro::texto(doPeriodo));
    }

    void confereRecibos()
    {
        for (const Conta &conta : contas) {
            if (!conta.pedido || conta.dia != Estacao::hoje()) continue;
            const Pedido pedido = *Pedido::le(conta.pedido);
            EXPECT_EQ(linhasDoRecibo(pedido, FormaRecibo::Bobina).filter("TOTAL.").join("").simplified(),
                      "TOTAL.....R$: " + dinheiro::texto(conta.totalDoPedido));
        }
    }

    void confereLivroDiario()
    {
        EXPECT_EQ(le("SELECT count(*) FROM SE_CAIXA WHERE coalesce(NU_FOLHA, 0) = 0"), "0");
        const clsRegistros folhas =
            clsBaseRc(Banco::FI).Executa("SELECT count(*) AS n FROM SE_CAIXA GROUP BY NU_LIVRO, NU_FOLHA");
        for (const auto &folha : folhas)
            EXPECT_TRUE(folha["n"].toInt() == livroDiario::movimentosPorFolha || folha.n == folhas.RecordCount() - 1);
        qint64 anterior = 0;
        for (int livro = 1; livro <= livroDiario::livros().last().numero; ++livro)
            for (const auto &linha : livroDiario::linhasImpressas(livro)) {
                if (!linha["LINHA"].startsWith("SALDO ANTERIOR")) continue;
                const auto valor = [&](int qual) {
                    return emCentavos(*leNumero(linha["LINHA"].section('\n', qual, qual).section('$', 1)));
                };
                EXPECT_EQ(valor(0), anterior);
                anterior += valor(1) - valor(2);
                EXPECT_EQ(valor(3), anterior);
            }
        EXPECT_EQ(anterior, saldo());
    }
};
} // namespace

TEST_F(Mes, oDinheiroBateAoCentavo)
{
    roda(35, [this] { confereODia(); });
    SCOPED_TRACE("GTEST_RANDOM_SEED=" + std::to_string(testing::UnitTest::GetInstance()->random_seed()));
    geraAte(ultimoDia);
    confereLivroDiario();
}
