#include "marriage/banns/clsFaixaProcessos.h"
#include "core/records/codigos.h"

// A range from 0 would take every old marriage that has no process number.
const clsFaixa::Recusas clsFaixaProcessos::recusas{"Processo inicial maior que processo final!", "Campos com valor zero!",
                                                   "Digite as datas corretamente!", "Data inicial maior que data final!"};

clsFaixaProcessos::clsFaixaProcessos(const char *nome, const QString &legenda, const Opcoes &opcoes)
    : clsJanela(nome, legenda), faixa(this,
                                      {{optProcesso, opcoes.processo, "nu_processo", txtProcessoInicial, txtProcessoFinal},
                                       {optPeriodo, opcoes.periodo, opcoes.colunaDaData, mskData1, mskData2}},
                                      recusas, opcoes.outras)
{
    for (ctlTexto *caixa : {txtProcessoInicial, txtProcessoFinal}) caixa->setMaxLength(10);
    ProgressBar1->setTextVisible(false);
}

Condicao clsFaixaProcessos::condicao() const
{
    Condicao daqui = faixa.condicao();
    // The process and the banns of such a couple are another office's.
    daqui.sql += QString(" AND cd_tipo_cas IS NOT %1").arg(int(TipoCasamento::HabilitacaoDeFora));
    return daqui;
}

void clsFaixaProcessos::percorre(int linhas, const std::function<void(int)> &faz)
{
    ProgressBar1->setMaximum(std::max(linhas, 1));
    for (int i = 0; i < linhas; ++i) {
        faz(i);
        ProgressBar1->setValue(i + 1);
    }
    ProgressBar1->setValue(0);
}

void clsFaixaProcessos::emColunas(QWidget *controle)
{
    QFont letra("Courier New", 9);
    letra.setStyleHint(QFont::Monospace);
    controle->setFont(letra);
}
