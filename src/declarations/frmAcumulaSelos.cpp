#include "declarations/frmAcumulaSelos.h"

frmAcumulaSelos::frmAcumulaSelos(QDate DataAtual, const dap::Estoque &estoque)
    : clsJanela("frmAcumulaSelos", "Acumular Inicial de Selos do Mês"), estoque(estoque)
{
    txtData->setMascara("##/####");
    txtData->setText(DataAtual.addMonths(1).toString("MM/yyyy"));
    cmdConfirma->setText("Confirma");
    cmdRetorna->setText("&Retornar");
    monta(coluna({ficha({{"Próximo mês >", txtData}}), botoes({cmdConfirma, cmdRetorna})}));
    ao(cmdConfirma, [this] { confirma(); });
    ao(cmdRetorna, [this] { descarrega(); });
}

void frmAcumulaSelos::confirma()
{
    const QString repetido = "Este mês já foi adicionado.";
    const QDate mes = dap::leMes(txtData->texto());
    if (!mes.isValid()) return foca(txtData);
    if (dap::temSaldo(mes)) return mensagem(repetido);
    if (!pergunta("Confirma a inclusão?")) return;
    const dap::Acumulo resultado = dap::acumula(estoque, mes);
    if (resultado == dap::Acumulo::JaExiste) return mensagem(repetido); // another workstation was quicker
    if (resultado == dap::Acumulo::Falhou) return;
    mensagem("Mês acumulado com sucesso!");
    descarrega();
}
