#include "communications/frmIntranetStatus.h"
#include "communications/clsIntranet.h"
#include <QScopeGuard>

using namespace Comunicacao;

static const QString tagDeReceber = "RECEBE";
static QString tagDeEnviar(Ato ato) { return "ENVIA_" + livro(ato).sigla; }

void frmIntranetStatus::envia(Ato ato, QWidget *dono) { abre(tagDeEnviar(ato), dono); }
void frmIntranetStatus::recebe(QWidget *dono) { abre(tagDeReceber, dono); }

void frmIntranetStatus::abre(const QString &tag, QWidget *dono)
{
    const auto f = nova<frmIntranetStatus>();
    f->Tag = tag;
    f->mostraModal(dono);
}

frmIntranetStatus::frmIntranetStatus() : clsJanela("frmIntranetStatus", "Enviar/Receber Comunicações via Intranet")
{
    lblStatusMsg->setText("Vessora Intranet - Transmissão de Arquivos");
    lblAguarde->setText("Aguarde... Processando Informações.");
    lblStatusGeral->setText("Status Geral da Operação");
    lblTransmitArq->setMinimumWidth(480);
    monta(coluna({lblStatusMsg, lblAguarde, lblTransmitArq, ProgressBar1, lblStatusGeral, ProgressBar2}));
    tmrComeca->setSingleShot(true);
    ao(tmrComeca, [this] { transfere(); });
}

void frmIntranetStatus::showEvent(QShowEvent *evento)
{
    clsJanela::showEvent(evento);
    if (!evento->spontaneous()) tmrComeca->start(0); // not when it comes back from the task bar
}

void frmIntranetStatus::transfere()
{
    const Ato ato = Tag == tagDeEnviar(Ato::Obito) ? Ato::Obito : Ato::Casamento;
    if (Tag != tagDeReceber && Tag != tagDeEnviar(ato)) return;
    m_transferindo = true;
    const auto fecha = qScopeGuard([this] {
        m_transferindo = false;
        descarrega();
    });
    const clsIntranet::Painel painel{lblStatusMsg, lblAguarde, lblTransmitArq, ProgressBar1, ProgressBar2};
    clsIntranet intranet;
    if (Tag == tagDeReceber)
        intranet.RecebeComunic(painel);
    else
        intranet.EnviaComunic(ato, painel);
}
