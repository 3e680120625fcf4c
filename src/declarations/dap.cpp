#include "declarations/dap.h"
#include "fees_seals/emolumentos.h"
#include "fees_seals/lancamentos.h"
#include "platform/clsBaseRc.h"
#include "platform/mensagens.h"

namespace {
/// ?1 is the month's first day, ?2 that of the next month.
clsRegistros leDoMes(const QString &sql, QDate mes, const QVariantList &outros = {})
{
    return leituraExigida(Banco::FI, sql, QVariantList{mes, mes.addMonths(1)} + outros);
}

clsRegistros saldoDe(QDate mes) { return leDoMes("SELECT * FROM SE_SALDO_SELOS WHERE saldo_per >= ?1 AND saldo_per < ?2", mes); }

void soma(dap::Periodo &periodo)
{
    QHash<qint64, dap::Linha> porAto;
    for (const AtoLancado &ato : atosLancados(periodo.de, periodo.ate)) {
        dap::Linha &linha = porAto[ato.ato];
        linha.corregedoria = ato.corregedoria;
        ++linha.quantidade;
        linha.taxa += ato.fiscalizacao;
    }
    QMap<QString, dap::Linha> porCodigo;
    for (const dap::Linha &doAto : porAto) {
        if (!doAto.taxa) continue; // an act that owes nothing is not declared
        dap::Linha &linha = porCodigo[doAto.corregedoria];
        linha.corregedoria = doAto.corregedoria;
        linha.quantidade += doAto.quantidade;
        linha.taxa += doAto.taxa;
        periodo.total += doAto.taxa;
    }
    periodo.linhas = porCodigo.values();
}
} // namespace

std::array<dap::Periodo, 4> dap::periodos(QDate mes)
{
    const auto dia = [&](int numero) { return mes.addDays(numero - 1); };
    std::array<Periodo, 4> todos{{{dia(1), dia(7)}, {dia(8), dia(14)}, {dia(15), dia(21)}, {dia(22), dia(mes.daysInMonth())}}};
    for (Periodo &periodo : todos) soma(periodo);
    return todos;
}

QList<dap::Deposito> dap::depositos(QDate mes)
{
    QList<Deposito> todos;
    for (const auto &d : leDoMes("SELECT * FROM SE_DEP_RECOMPE WHERE dt_deposito >= ?1 AND dt_deposito < ?2 ORDER BY ID", mes))
        todos << Deposito{d.valor("dt_deposito").toDate(), emCentavos(d.valor("valor"))};
    return todos;
}

dap::Estoque dap::estoque(QDate mes)
{
    Estoque selos;
    const auto conta = [&](qint64 Movimento::*coluna, const QString &sql, const QVariantList &outros = {}) {
        for (const auto &l : leDoMes(sql + " GROUP BY L.CD_TIPO", mes, outros))
            selos[TipoSelo(l.valor("CD_TIPO").toInt())].*coluna += l.valor("quantos").toLongLong();
    };
    const QString doLote = " ON S.ANO_CAD = L.ano_cad AND S.CD_LOTE = L.cd_lote WHERE S.CD_SITUACAO = ?3 AND ";
    const QString lancados = "SELECT L.CD_TIPO, count(*) AS quantos FROM SE_SELOS S CROSS JOIN SE_LOTES L" + doLote +
                             "S.DT_LANCTO >= ?1 AND S.DT_LANCTO < ?2";
    // A reversal takes away the day of the launch: such a seal leaves the stock on the day of its cancellation.
    const QString estornados = "SELECT L.CD_TIPO, count(*) AS quantos FROM SE_LOTES L CROSS JOIN SE_SELOS S" + doLote +
                               "+S.DT_LANCTO IS NULL AND S.DT_CANCEL >= ?1 AND S.DT_CANCEL < ?2";
    conta(&Movimento::adquiridos,
          "SELECT CD_TIPO, sum(selo_final - selo_inicial + 1) AS quantos FROM SE_LOTES L WHERE dt_cad >= ?1 AND dt_cad < ?2");
    conta(&Movimento::usados, lancados, {seloUsado});
    conta(&Movimento::cancelados, lancados, {seloCancelado});
    conta(&Movimento::cancelados, estornados, {seloCancelado});

    const clsRegistros saldo = saldoDe(mes);
    for (const auto &tipo : tiposDeSelo) {
        Movimento &m = selos[tipo.tipo];
        if (saldo.RecordCount()) m.inicial = saldo.valor(tipo.saldo).toLongLong();
        m.final = m.inicial + m.adquiridos - m.usados - m.cancelados;
    }
    return selos;
}

bool dap::temSaldo(QDate mes) { return saldoDe(mes).RecordCount() > 0; }

dap::Acumulo dap::acumula(const Estoque &anterior, QDate mes)
{
    QString colunas = "saldo_per", lugares = "?";
    QVariantList valores{mes};
    for (const auto &tipo : tiposDeSelo) {
        colunas += QString(", ") + tipo.saldo;
        lugares += ", ?";
        valores << anterior[tipo.tipo].final;
    }
    clsTransacao transacao({Banco::FI});
    if (temSaldo(mes)) return Acumulo::JaExiste;
    clsBaseRc(Banco::FI).ExeCommand("INSERT INTO SE_SALDO_SELOS (" + colunas + ") VALUES (" + lugares + ")", valores);
    return transacao.grava() ? Acumulo::Gravado : Acumulo::Falhou;
}

QDate dap::leMes(const QString &digitado)
{
    const QDate mes = QDate::fromString(digitado, "MM/yyyy");
    if (!mes.isValid()) mensagem("Data digita incorreta. Formato correto 00/0000");
    return mes;
}
