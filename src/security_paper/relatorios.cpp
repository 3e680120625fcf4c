#include "security_paper/relatorios.h"
#include "core/printing/clsListagem.h"
#include "platform/clsBaseRc.h"
#include "platform/ctlData.h"
#include "platform/mensagens.h"

namespace PapelSeguranca {
namespace {
QString periodo(const QDate &de, const QDate &ate) { return "Período: " + textoData(de) + " Até " + textoData(ate); }

class rptPapelSeguranca : public clsListagem {
public:
    rptPapelSeguranca() : clsListagem("Papéis de Segurança", {"lblTitulo", "lblPeriodo", "lblSituacao"})
    {
        (*this)["lblTitulo"].texto = "Relatório de Controle de Papéis de Segurança";
        colunas({{"Lançamento", "dt_cad", 1300},
                 {"Nº do Papel", "nu_papel", 1500},
                 {"Número da Matrícula", "nu_matriculacnj", 4000},
                 {" ", "motivo", 3800}});
        fecho.regua().rotulo("lblQtd", "", Negrito);
    }
};

class rptConsumoPapel : public clsListagem {
public:
    rptConsumoPapel() : clsListagem("Consumo de Papéis de Segurança", {"lblTitulo", "lblPeriodo"}, true)
    {
        (*this)["lblTitulo"].texto = " Consumo de Papéis de Segurança";
        colunas({{"Data", "Data_Atualizacao", 1150},
                 {"Hora", "Hora_Atualizacao", 950},
                 {"Nº do Papel", "nu_papel", 1400},
                 {"Nº do Termo", "nu_termo", 1250},
                 {"Nº do Livro", "nu_livro", 1200},
                 {"Nº do Folha", "nu_folha", 1200},
                 {"Nome do Usuário", "usuario_lancto", 2100},
                 {"Nome do Computador", "micro_lancto", 2200},
                 {"Situação", "no_motivo", 3800}});
    }
};

void mostra(clsRelatorio &relatorio, const clsRegistros &linhas, const QDate &de, const QDate &ate)
{
    if (!linhas.RecordCount()) return mensagem("Nenhum registro encontrado!");
    relatorio["lblPeriodo"].texto = periodo(de, ate);
    relatorio.dados(linhas);
    relatorio.mostraModal();
}
} // namespace

void MostraRelatorioPapelSeguranca(Situacao situacao, const QDate &de, const QDate &ate)
{
    const clsRegistros movimentos = clsBaseRc(Banco::FI).Executa(
        "SELECT * FROM SE_CONTROLE_PAPEL WHERE DT_CAD >= ? AND DT_CAD < ? AND +CD_SITUACAO = ? ORDER BY DT_CAD, NU_PAPEL",
        {de, ate.addDays(1), int(situacao)});
    if (!movimentos) return;
    const bool uso = situacao == Uso;
    const QStringList motivos = uso ? QStringList{"", "1a Via", "2a Via"} : tiposDePerda;
    clsRegistros linhas = clsRegistros::novo({"dt_cad", "nu_papel", "nu_matriculacnj", "motivo"});
    for (const auto &m : movimentos)
        linhas.acrescenta({textoData(m.valor("DT_CAD").toDate()), m["NU_PAPEL"], m["NU_MATRICULACNJ"],
                           motivos.value(m[uso ? "CD_TIP_IMPRES" : "CD_TIP_PERDA"].toInt())});
    rptPapelSeguranca relatorio;
    relatorio["lblSituacao"].texto = uso ? " Situação: Utilizado" : " Situação: Perda";
    relatorio["lblQtd"].texto =
        QString("Quantidade%1 %2").arg(uso ? " Utilizado(s):" : " de Perda(s):").arg(linhas.RecordCount());
    mostra(relatorio, linhas, de, ate);
}

void MostraRelatorioConsumoPapel(const QDate &de, const QDate &ate)
{
    const char *consumidas = R"(
        SELECT strftime('%d/%m/%Y', coalesce(dt_cancel, dt_lancto)) AS Data_Atualizacao,
            substr(trim(coalesce(ho_cancel, ho_lancto)), -8) AS Hora_Atualizacao,
            nu_papel, nu_termo, nu_livro, nu_folha, usuario_lancto, micro_lancto, no_motivo
        FROM SE_CONSUMO_PAPEL
        WHERE dt_lancto >= ? AND dt_lancto < ?
        ORDER BY dt_lancto, nu_papel)";
    const clsRegistros folhas = clsBaseRc(Banco::FI).Executa(consumidas, {de, ate.addDays(1)});
    rptConsumoPapel relatorio;
    if (folhas) mostra(relatorio, folhas, de, ate);
}
} // namespace PapelSeguranca
