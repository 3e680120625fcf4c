#include "marriage/banns/rptCaNaoRealizados.h"
#include "core/sessao.h"
#include "platform/Estacao.h"
#include "platform/clsBaseRc.h"
#include "platform/clsImpressora.h"
#include "platform/mensagens.h"

rptCaNaoRealizados::rptCaNaoRealizados()
    : clsListagem("Casamentos não Realizados com mais de 90 dias", {"label7", "lblClassificacao"})
{
    (*this)["label7"].texto = Config.NoCartorio + ' ' + Config.NoComplemento;
    (*this)["lblClassificacao"].texto = "Dt Processo";
    colunas({{"Noivo", "NomeNoivo", 3900},
             {"Noiva", "NomeNoiva", 3900},
             {"Processo", "nu_processo", 1000},
             {"Data", "dt_processo", 1200}});
}

void CaNaoRealizados()
{
    constexpr int diasDeEspera = 90;
    clsBaseRc base(Banco::CA);
    const clsRegistros processos =
        base.Executa("SELECT no_noivo AS NomeNoivo, no_noiva AS NomeNoiva, nu_processo, dt_processo FROM CASAMENTO "
                     "WHERE dt_processo < ? AND nu_registro = 0 ORDER BY dt_processo DESC",
                     {Estacao::hoje().addDays(-diasDeEspera)});
    if (!processos) return;
    if (!processos.RecordCount()) return mensagem("Nenhum registro encontrado!!", Icone::Critico);
    if (Impressora.somenteTexto()) return mensagem("Essa Impressora não suporta este relatório!!", Icone::Critico);
    rptCaNaoRealizados relatorio;
    relatorio.dados(processos);
    relatorio.mostraModal();
}
