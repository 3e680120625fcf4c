#include "marriage/banns/frmRelatGazeta.h"
#include "core/printing/frmImpressora.h"
#include "core/printing/listagem.h"
#include "marriage/banns/listas.h"
#include "platform/Estacao.h"

frmRelatGazeta::frmRelatGazeta() : clsJanela("frmRelatGazeta", "Relatório para GAZETA")
{
    for (ctlData *data : {txtDtInicial, txtDtFinal}) data->semRegraDeSaida();
    lblDtRegistro->setText("Data do Registro de");
    lblClassific->setText("Classificado por:");
    cmbClassific->acrescenta(ordensDaGazeta());
    cmbClassific->setIndice(int(OrdemDaGazeta::Termo));
    chkDisquete->setText("Gera Disquete");
    cmdConfirmar->setText("Imprimir");
    cmdRetornar->setText("Retornar");
    monta(coluna({quadro(fraDatas, ficha({{lblDtRegistro, linha({txtDtInicial, "até", txtDtFinal, mola()})},
                                          {lblClassific, cmbClassific}})),
                  chkDisquete, botoes({cmdConfirmar, cmdRetornar})}));
    ao(cmdConfirmar, [this] { confirma(); });
    ao(cmdRetornar, [this] { descarrega(); });
}

void frmRelatGazeta::abreControle(QWidget *dono)
{
    const auto j = nova<frmRelatGazeta>();
    j->m_controle = true;
    j->setWindowTitle("Controle de Processos");
    j->lblDtRegistro->setText("Dt.Processo de");
    mostraCampo(j->cmbClassific, false);
    j->chkDisquete->hide();
    j->mostraModal(dono);
}

void frmRelatGazeta::confirma()
{
    const QDate inicio = txtDtInicial->data(), fim = txtDtFinal->data();
    const bool incompleta = txtDtInicial->texto().contains('_') || txtDtFinal->texto().contains('_');
    if (incompleta || !inicio.isValid() || !fim.isValid()) return mensagem("Datas incorretas!", Icone::Critico);
    if (m_controle) return ControleProcesso(inicio, fim);
    if (chkDisquete->isChecked()) return gravaGazeta(inicio, fim);
    imprimeGazeta(inicio, fim);
}

void frmRelatGazeta::ControleProcesso(const QDate &inicio, const QDate &fim)
{
    const clsRegistros processos = processosDoControle(inicio, fim);
    if (achouRegistros(processos) && escolheImpressora(this)) controleDeProcessos(processos).imprime();
}

void frmRelatGazeta::imprimeGazeta(const QDate &inicio, const QDate &fim)
{
    const auto ordem = OrdemDaGazeta(cmbClassific->indice());
    const clsRegistros obitos = obitosDaGazeta(inicio, fim, ordem);
    if (achouRegistros(obitos) && escolheImpressora(this)) gazeta(obitos, inicio, fim, ordem).imprime();
}

void frmRelatGazeta::gravaGazeta(const QDate &inicio, const QDate &fim)
{
    const QString nome = "Gazeta" + Estacao::hoje().toString("ddMMyyyy") + ".TXT";
    const QString caminho = "C:\\Vessora\\RegistroCivil\\" + nome;
    if (!pergunta("Confirma geração do arquivo : " + caminho)) return;
    const auto ordem = OrdemDaGazeta(cmbClassific->indice());
    const clsRegistros obitos = obitosDaGazeta(inicio, fim, ordem);
    if (!obitos) return;
    gazeta(obitos, inicio, fim, ordem).grava({caminho, {}, "Arquivo gerado com sucesso!!\n Copia para disquete?", "A:\\" + nome});
}
