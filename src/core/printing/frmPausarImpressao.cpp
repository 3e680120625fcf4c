#include "core/printing/frmPausarImpressao.h"
#include "platform/Estacao.h"
#include <QKeyEvent>

frmPausarImpressao::frmPausarImpressao() : clsJanela("frmPausarImpressao", "Vessora")
{
    cmdContinuar->setText("&Continuar impressão");
    cmdPararImpressao->setText("&Parar  impressão");
    monta(coluna({quadro("Opções de impressão", coluna({ficha({{"Para continuar a impressão tecle:", new QLabel("<Enter>")},
                                                               {"Para parar a impressão tecle:", new QLabel("<Esc>")}}),
                                                        lblRemain})),
                  botoes({cmdContinuar, cmdPararImpressao})}));
    ao(cmdContinuar, [this] { fecha(false); });
    ao(cmdPararImpressao, [this] { fecha(true); });
    ao(tmrFechar, [this] {
        ++m_passados;
        lblRemain->setText(QString("Continuar a impressão em %1 segundos.").arg(m_segundos - m_passados));
        if (m_passados >= m_segundos) fecha(false);
    });
}

bool frmPausarImpressao::PararImpressao(int segundos, QWidget *dono)
{
    m_segundos = segundos;
    mostraModal(dono);
    return m_para;
}

void frmPausarImpressao::aoAtivar()
{
    if (!tmrFechar->isActive()) tmrFechar->start(qRound(1000 * Estacao::ritmo));
}

bool frmPausarImpressao::aoTeclar(QKeyEvent *tecla)
{
    if (tecla->key() == Qt::Key_Escape) fecha(true);
    return tecla->key() == Qt::Key_Escape;
}

void frmPausarImpressao::fecha(bool para)
{
    tmrFechar->stop();
    m_para = para;
    descarrega();
}
