#include "birth/frmRelacaoTardio.h"
#include "birth/rptCadastroNA.h"
#include "core/condicao.h"
#include "core/printing/listagem.h"
#include "platform/Estacao.h"
#include "platform/clsBaseRc.h"

frmRelacaoTardio::frmRelacaoTardio() : clsJanela("frmRelacaoTardio", "Relação de Registros Tardios")
{
    for (ctlData *data : {txtDtInicial, txtDtFinal}) data->semRegraDeSaida();
    Command1->setText("&Imprimir");
    cmdRetornar->setText("Retornar");
    monta(coluna({linha({"Data do Registro de", txtDtInicial, "até", txtDtFinal, mola()}), botoes({Command1, cmdRetornar})}));
    ao(Command1, [this] { imprime(); });
    ao(cmdRetornar, [this] { descarrega(); });
}

void frmRelacaoTardio::imprime()
{
    const auto data = [](const ctlData *campo, const QDate &vazia) { return campo->vazio() ? vazia : campo->data(); };
    const QDate inicio = data(txtDtInicial, QDate(1800, 1, 1)), fim = data(txtDtFinal, Estacao::hoje());
    const bool todos = txtDtInicial->vazio() && txtDtFinal->vazio(); // those without a date of registration, too
    clsBaseRc base(Banco::NA);
    if (!periodoCerto(inicio, fim)) return;
    // Despite its name, cd_parto holds the answer to "Registro Tardio?".
    const Condicao periodo = todos ? Condicao{"TRUE", {}} : noPeriodo("n.dt_registro", inicio, fim);
    const clsRegistros termos =
        base.Executa(rptCadastroNA::consulta + "WHERE n.cd_parto = 1 AND " + periodo.sql + " ORDER BY n.no_pessoa COLLATE PT",
                     periodo.valores);
    if (!achouRegistros(termos)) return;
    rptRegistroTardio relatorio;
    relatorio.dados(termos);
    relatorio.mostraModal();
}
