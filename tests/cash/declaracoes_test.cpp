#include "MesAleatorio.h"
#include "cash/relatoriosCaixa.h"
#include "declarations/dae.h"
#include "declarations/dap.h"

namespace {
/// Two random months, with more acts than the declaration's form has lines.
struct MesesDeclarados : MesAleatorio {
    static constexpr qint64 primeiroAto = 201, semEmolumentos = 223, semCodigo = 224;

    MesesDeclarados()
    {
        ultimoDia = {2019, 6, 30};
        retiraLancamentos = true;
        le("UPDATE SE_LOTES SET dt_cad = '2019-05-01', selo_inicial = 1, selo_final = 2000");
        le(QString("WITH n(i) AS (SELECT %1 UNION ALL SELECT i + 1 FROM n WHERE i < %3) INSERT INTO SE_ATOS (cd_ato, "
                   "CD_CORREGEDORIA, VALOR_EMOL, VALOR_FISCALIZACAO, VR_RUDAVEL, valor_ato, tipo_selo, qtde_selo) "
                   "SELECT i, nullif(i, %3), iif(i = %2, 0, 10), i / 100.0, 0.5, iif(i = %2, 0.5, 10.5) + i / 100.0, 4, 1 FROM n")
               .arg(primeiroAto)
               .arg(semEmolumentos)
               .arg(semCodigo));
    }

    void cobraCadaAto()
    {
        for (qint64 ato = primeiroAto; ato <= semCodigo; ++ato) {
            registra(cobranca(ato, 0, 1));
            contas.last().selos.clear(); // no later step takes it back
        }
    }

    void fechaODia()
    {
        const QDate dia = Estacao::hoje(), mes = dia.addDays(1 - dia.day());
        if (dia.day() == 14) cobraCadaAto();
        if (dia.day() < dia.daysInMonth()) return;
        const auto periodos = dap::periodos(mes);
        EXPECT_GT(periodos[1].linhas.size(), 20);
        for (const dap::Periodo &periodo : periodos) confere(periodo);
        acumula(mes);
    }

    void confere(const dap::Periodo &periodo)
    {
        SCOPED_TRACE(periodo.de.day());
        qint64 taxa = 0, farpen = 0;
        QMap<QString, qint64> devido, naDap, noResumo;
        const QMap<QString, Taxas> cobrado = lancadoPorCodigo(periodo.de, periodo.ate);
        for (const auto &[codigo, taxas] : cobrado.asKeyValueRange()) {
            if (taxas.fiscalizacao) devido[codigo] = taxas.fiscalizacao;
            taxa += taxas.fiscalizacao;
            farpen += taxas.farpen;
        }
        confereDae(dae::linhas(periodo.de, periodo.ate), taxa);

        for (const dap::Linha &linha : periodo.linhas) naDap[linha.corregedoria] = linha.taxa;
        EXPECT_EQ(naDap, devido);
        EXPECT_EQ(periodo.total, taxa);

        const QMap<QString, SomaDoCodigo> resumo = somasPorCodigo(periodo.de, periodo.ate);
        for (const auto &[codigo, soma] : resumo.asKeyValueRange())
            if (soma.fiscalizacao) noResumo[codigo] = soma.fiscalizacao;
        devido.remove(""); // the cash desk's summary knows only acts with a code
        EXPECT_EQ(noResumo, devido);

        qint64 aDepositar = 0;
        for (const dae::Lancamento &lancamento : dae::lancamentos(periodo.de, periodo.ate)) aDepositar += lancamento.farpen;
        EXPECT_EQ(aDepositar, farpen);
    }

    static void confereDae(const QList<dae::Linha> &linhas, qint64 taxa)
    {
        constexpr int deCadaVez = 10;
        qint64 listado = 0;
        for (const dae::Linha &linha : linhas) listado += linha.recolher;
        EXPECT_EQ(listado, taxa);
        for (const auto leiaute : {dae::conformePesquisa, dae::porAto, dae::porLancamento}) {
            qint64 declarado = 0;
            for (int i = 0; i < linhas.size(); i += deCadaVez)
                for (const dae::Guia &guia : leiaute(linhas.mid(i, deCadaVez))) declarado += guia.valor;
            EXPECT_EQ(declarado, taxa);
        }
    }

    void acumula(QDate mes)
    {
        const dap::Estoque estoque = dap::estoque(mes);
        const QString naGaveta = "SELECT count(*) FROM SE_SELOS WHERE CD_LOTE = 7 AND CD_SITUACAO IN (%1, %2)";
        EXPECT_EQ(estoque[TipoSelo::Digital].final, le(naGaveta.arg(seloLivre).arg(seloEstornado)).toLongLong());
        EXPECT_EQ(dap::acumula(estoque, mes.addMonths(1)), dap::Acumulo::Gravado);
        for (Conta &conta : contas) conta.selos.clear(); // nobody touches the seals of a declared month
    }
};
} // namespace

TEST_F(MesesDeclarados, declaraOQueCobrouAoCentavo)
{
    roda(12, [this] { fechaODia(); });
    for (const dap::Periodo &periodo : dap::periodos(primeiroDia)) confere(periodo); // printed late, under June's prices
    EXPECT_EQ(totaisDoCaixa({primeiroDia, ultimoDia}).saldo(), saldo());
}
