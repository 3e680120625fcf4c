#include "fees_seals/frmRelatAnualEstSelos.h"
#include "core/Functions.h"
#include "core/dados.h"
#include "core/printing/clsListagem.h"
#include "core/printing/listagem.h"
#include "fees_seals/selo.h"
#include "platform/Estacao.h"
#include "platform/clsBaseRc.h"

namespace {
struct Especie {
    TipoSelo tipo; ///< of its lots
    QString sufixo;
    const char *saldo, *nome;
};
const QList<Especie> especies{{TipoSelo::Padrao, "PAD", "saldo_pad", "PADRÃO"},
                              {TipoSelo::Isento, "ISE", "saldo_ise", "ISENTO"},
                              {TipoSelo::Digital, "CER", "saldo_cer", "CERTIDÃO"},
                              {TipoSelo::Autenticacao, "AUT", "saldo_aut", "AUTENTICAÇÃO"},
                              {TipoSelo::Reconhecimento, "RFIR", "saldo_firma", "REC. FIRMA"},
                              {TipoSelo::Arquivamento, "ARQ", "saldo_arq", "ARQUIVAMENTO"}};
const QList<std::pair<QString, const char *>> quantidades{
    {"E_I_", "Inicial"}, {"S_A_", "Adquir."}, {"S_U_", "Usados"}, {"S_C_", "Cancel."}, {"E_F_", "Final"}};

struct rptRelatAnualEstSelos : clsListagem {
    rptRelatAnualEstSelos() : clsListagem("Relatório Anual de Estoque de Selos", {"lblCartorio", "lblAno"}, true)
    {
        constexpr int mes = 1100, numero = 495;
        cabecalho.letra("Arial", 6.5);
        detalhe.letra("Arial", 7).campo("NO_MES", 0, 0);
        int x = mes;
        for (const Especie &especie : especies) {
            cabecalho.rotulo("", especie.nome, x, 620, 5 * numero, 0, Negrito | Centro);
            detalhe.campo("SERIE_" + especie.sufixo, x, 190, 5 * numero, 0, Centro);
            for (const auto &[coluna, nome] : quantidades) {
                cabecalho.rotulo("", nome, x, 800, numero, 0, Direita);
                detalhe.campo(coluna + especie.sufixo, x, 0, numero, 0, Direita);
                x += numero;
            }
        }
        cabecalho.regua();
        detalhe.regua();
    }
};
} // namespace

frmRelatAnualEstSelos::frmRelatAnualEstSelos() : clsJanela("frmRelatAnualEstSelos", "Relatório Anual de Estoque de Selos")
{
    for (int ano = 2005; ano <= Estacao::hoje().year(); ++ano) cmbAno->acrescenta(QString::number(ano));
    cmbAno->setIndice(cmbAno->count() - 1);
    cmdImprimir->setText("&Imprimir");
    cmdRetornar->setText("&Retornar");
    monta(coluna({ficha({{"Ano:", cmbAno}}), ProgressBar1, botoes({cmdImprimir, cmdRetornar})}));
    aoEnter(cmbAno, [this] { imprime(); });
    ao(cmdImprimir, [this] { imprime(); });
    ao(cmdRetornar, [this] { descarrega(); });
}

/// Completes each month with its final stock, and leaves the twelve for the report.
static bool gravaMeses(std::array<QVariantMap, 12> &meses, QProgressBar *andamento)
{
    clsBaseRc tmp(Banco::TMP);
    clsTransacao t({Banco::TMP});
    tmp.ExeCommand("DELETE FROM TMP_ESTSELOS");
    andamento->setRange(0, int(meses.size()));
    for (int i = 0; i < 12; ++i) {
        QVariantMap &mes = meses[i];
        const auto valor = [&](const char *qual, const Especie &especie) { return mes.value(qual + especie.sufixo).toInt(); };
        for (const Especie &especie : especies)
            mes["E_F_" + especie.sufixo] =
                valor("E_I_", especie) + valor("S_A_", especie) - valor("S_U_", especie) - valor("S_C_", especie);
        mes.insert({{"MES", i + 1}, {"NO_MES", Functions::NomeMes(i + 1).toUpper()}});
        inclui(Banco::TMP, "TMP_ESTSELOS", mes);
        andamento->setValue(i + 1);
    }
    return t.grava();
}

bool frmRelatAnualEstSelos::CalculaEstoqueMensal()
{
    const int ano = cmbAno->texto().toInt();
    const QVariantList periodo{QDate(ano, 1, 1), QDate(ano + 1, 1, 1)};
    const QVariantList tipos{int(TipoSelo::Padrao), int(TipoSelo::Autenticacao)}; // the range of all kinds of seal
    std::array<QVariantMap, 12> meses;
    const auto mesDe = [&](const clsRegistros::Linha &linha) -> QVariantMap & { return meses[linha.valor("mes").toInt() - 1]; };
    const auto sufixo = [](const clsRegistros::Linha &linha) {
        for (const Especie &especie : especies)
            if (int(especie.tipo) == linha.valor("CD_TIPO").toInt()) return especie.sufixo;
        return QString();
    };

    clsBaseRc fi(Banco::FI);
    const clsRegistros saldos =
        fi.Executa("SELECT *, CAST(substr(saldo_per, 6, 2) AS INTEGER) AS mes FROM SE_SALDO_SELOS "
                   "WHERE saldo_per >= ? AND saldo_per < ? ORDER BY ID DESC", // a month's oldest row is read last, and stays
                   periodo);
    // Beside min(), SQLite takes the series from the group's first row.
    const clsRegistros comprados =
        fi.Executa("SELECT CD_TIPO, CAST(substr(dt_cad, 6, 2) AS INTEGER) AS mes, trim(cd_ccl) AS serie, "
                   "sum(selo_final - selo_inicial + 1) AS quantos, min(rowid) FROM SE_LOTES "
                   "WHERE CD_TIPO BETWEEN ? AND ? AND dt_cad >= ? AND dt_cad < ? GROUP BY 1, 2",
                   tipos + periodo);
    const auto gastos = [&](const QString &dia, const QString &condicao, const QVariantList &situacoes) {
        const QString sql = R"(
            SELECT l.CD_TIPO, CAST(substr(%1, 6, 2) AS INTEGER) AS mes, s.CD_SITUACAO, trim(l.cd_ccl) AS serie,
                count(*) AS quantos, min(s.rowid)
            FROM SE_SELOS s
            JOIN SE_LOTES l ON l.cd_lote = s.CD_LOTE AND l.ano_cad = s.ANO_CAD
            WHERE l.CD_TIPO BETWEEN ? AND ? AND s.CD_SITUACAO IN (?, ?) AND %1 >= ? AND %1 < ? %2
            GROUP BY 1, 2, 3)";
        return fi.Executa(sql.arg(dia, condicao), tipos + situacoes + periodo);
    };
    const clsRegistros lancados = gastos("s.DT_LANCTO", "", {seloUsado, seloCancelado});
    // A reversal takes away the day of the launch: such a seal leaves the stock on the day of its cancellation.
    const clsRegistros estornados = gastos("s.DT_CANCEL", "AND +s.DT_LANCTO IS NULL", {seloCancelado, seloCancelado});
    if (!saldos || !comprados || !lancados || !estornados) return false;

    for (const auto &saldo : saldos)
        for (const Especie &especie : especies) mesDe(saldo)["E_I_" + especie.sufixo] = saldo.valor(especie.saldo).toInt();
    for (const auto &lotes : comprados) {
        mesDe(lotes)["S_A_" + sufixo(lotes)] = lotes.valor("quantos").toInt();
        mesDe(lotes)["SERIE_" + sufixo(lotes)] = lotes["serie"];
    }
    for (const auto &selos : estornados) mesDe(selos)["S_C_" + sufixo(selos)] = selos.valor("quantos").toInt();
    for (const auto &selos : lancados) {
        const bool usados = selos.valor("CD_SITUACAO").toInt() == seloUsado;
        QVariant &quantos = mesDe(selos)[(usados ? "S_U_" : "S_C_") + sufixo(selos)];
        quantos = quantos.toInt() + selos.valor("quantos").toInt();
        QVariant &serie = mesDe(selos)["SERIE_" + sufixo(selos)];
        if (!usados || serie.toString() == selos["serie"]) continue;
        serie = serie.toString().isEmpty() ? selos["serie"] : serie.toString() + '/' + selos["serie"];
    }

    return gravaMeses(meses, ProgressBar1);
}

void frmRelatAnualEstSelos::imprime()
{
    clsBaseRc tmp(Banco::TMP);
    ProgressBar1->reset();
    if (!CalculaEstoqueMensal()) return;
    rptRelatAnualEstSelos relatorio;
    relatorio["lblAno"].texto = "Relatório Anual de Estoque de Selos  " + cmbAno->texto();
    relatorio["lblCartorio"].texto = cartorioECidade();
    relatorio.dados(tmp.Executa("SELECT * FROM TMP_ESTSELOS ORDER BY MES"));
    relatorio.mostraModal();
}
