#include "declarations/frmRelatAtosGratuitos.h"
#include "core/Functions.h"
#include "declarations/frmLancamentoAtosRecompe.h"
#include "declarations/rptRecompe.h"
#include "platform/Estacao.h"

static constexpr int primeiroAno = 1999, meses = 12;

frmRelatAtosGratuitos::frmRelatAtosGratuitos() : clsJanela("frmRelatAtosGratuitos", "Compensação de Atos Gratuitos")
{
    for (int m = 1; m <= meses; ++m) cmbMes->acrescenta(Functions::PrimeiraMaiuscula(Functions::NomeMes(m)), m);
    for (int ano = primeiroAno; ano <= Estacao::hoje().year(); ++ano) cmbAno->acrescenta(QString::number(ano), ano);
    for (ctlData *limite : {txtDtInicial, txtDtFinal}) {
        limite->setReadOnly(true);
        limite->setFocusPolicy(Qt::ClickFocus);
    }
    Check1->setText("Clique no quadradinho branco se você deseja Imprimir a Planilha em branco para preenchimento manual.");
    chkCondensado->setText("Imprime condensado");
    cmdImprimir->setText("&Imprimir");
    Command1->setText("&Manual");
    cmdRetornar->setText("&Retornar");
    destaca(cmdImprimir);
    monta(coluna({linha({quadro("RECOMPE-ES", ficha({{"Mês", cmbMes}, {"Ano", cmbAno}}, 2)),
                         quadro("Período (Data do Registro)", ficha({{"de", txtDtInicial}, {"até", txtDtFinal}}, 2))}),
                  Check1, chkCondensado, botoes({cmdImprimir, Command1, cmdRetornar})}));
    for (ctlCombo *lista : {cmbMes, cmbAno}) ao(lista, [this] { mostraPeriodo(); });
    ao(cmdImprimir, [this] { imprime(); });
    ao(Command1, [this] { sbAtosGratuitosManual(); });
    ao(cmdRetornar, [this] { descarrega(); });
}

QDate frmRelatAtosGratuitos::mes() const { return QDate(cmbAno->dado().toInt(), cmbMes->dado().toInt(), 1); }

void frmRelatAtosGratuitos::mostraPeriodo()
{
    txtDtInicial->setData(mes());
    txtDtFinal->setData(mes().addMonths(1).addDays(-1));
    if (mes().isValid()) gratuitos::escolheMes(mes());
}

bool frmRelatAtosGratuitos::temPeriodo()
{
    if (mes().isValid()) return true;
    QApplication::beep();
    mensagem("Selecione o Período Corretamente!!", Icone::Critico, "Vessora");
    foca(cmbMes->indice() < 0 ? cmbMes : cmbAno);
    return false;
}

void frmRelatAtosGratuitos::imprime()
{
    if (!temPeriodo()) return;
    const gratuitos::Certidao emBranco{.mes = mes(), .emBranco = true};
    rptRecompe(Check1->isChecked() ? emBranco : gratuitos::doMes(mes())).mostraModal();
}

void frmRelatAtosGratuitos::sbAtosGratuitosManual()
{
    if (temPeriodo()) nova<frmLancamentoAtosRecompe>(gratuitos::doMes(mes()))->mostraModal(this);
}
