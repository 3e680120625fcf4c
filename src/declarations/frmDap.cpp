#include "declarations/frmDap.h"
#include "declarations/frmAcumulaSelos.h"
#include "declarations/rptDap.h"

static constexpr int tudo = 1000, quaseTudo = 950;

frmDap::frmDap() : clsJanela("frmDap", "Relatório dos Recolhimentos - DAP")
{
    optSim->setText("Sim");
    optNao->setText("Não");
    optNao->setChecked(true);
    txtMesAno->setMascara("##/####");
    cmdImprimirRascunho->setText("Imprimir Rascunho");
    cmdExibir->setText("Imprimir Definitivo");
    cmdRetornar->setText("Retornar");
    Label1->setText("Gerando o DAP Aguarde...");
    prDap->setRange(0, tudo);
    prDap->setTextVisible(false);
    destaca(cmdExibir);
    monta(coluna({linha({quadro("Subistitui DAP anterior?", linha({optSim, optNao, mola()})),
                         quadro("Entre com o mês e ano", linha({txtMesAno, mola()}))}),
                  linha({Label1, estica(prDap)}), botoes({cmdImprimirRascunho, cmdExibir, cmdRetornar})}));
    mostraTrabalho(false);
    ao(cmdImprimirRascunho, [this] { GeraDap(Padrao::Nao); });
    ao(cmdExibir, [this] { GeraDap(Padrao::Sim); });
    ao(cmdRetornar, [this] { descarrega(); });
}

void frmDap::mostraTrabalho(bool sim)
{
    cmdExibir->setEnabled(!sim);
    Label1->setVisible(sim);
    prDap->setValue(0);
}

void frmDap::GeraDap(Padrao acumula)
{
    foca(txtMesAno);
    if (txtMesAno->vazio()) return mensagem("Entre com o mês e ano.");
    const QDate mes = dap::leMes(txtMesAno->texto());
    if (!mes.isValid()) return;

    mostraTrabalho(true);
    const auto terminado = qScopeGuard([this] { mostraTrabalho(false); });
    cedeVez();
    const dap::Estoque estoque = dap::estoque(mes);
    const rptDap declaracao(mes, optSim->isChecked(), estoque);
    prDap->setValue(quaseTudo);
    if (pergunta("Você deseja Imprimir a Dap definitiva ? Esta impressão irá acumular o saldo de selos para o mês seguinte, "
                 "confirma ?",
                 acumula))
        nova<frmAcumulaSelos>(mes, estoque)->mostraModal(this);
    declaracao.mostraModal();
}
