#include "core/windows/frmVisualizarAjuda.h"

static const char *const passos[] = {
    "Com a impressora e o computador desligados, ligue o cabo de comunicação da impressora a uma porta serial ou USB do "
    "computador.",
    "Coloque a bobina de papel, ligue a impressora na tomada e depois ligue o computador.",
    "Se a impressora usa uma porta USB, instale o programa de comunicação (driver) que a acompanha.",
    "No Gerenciador de Dispositivos do Windows, abra \"Portas (COM e LPT)\" e anote a porta da impressora, por exemplo COM3.",
    "Copie o arquivo BEMAFI32.DLL, que acompanha a impressora, para a pasta em que o Vessora está instalado.",
    "Copie o arquivo BemaFI32.ini para a pasta de sistema do Windows.",
    "Abra BemaFI32.ini no Bloco de Notas e procure a seção [Sistema].",
    "Na linha que começa com \"Porta=\", escreva a porta que você anotou.",
    "Na linha que começa com \"Path=\", escreva a pasta em que a impressora deve gravar as suas respostas, por exemplo "
    "C:\\Vessora.",
    "Salve o arquivo e feche o Bloco de Notas.",
    "No Vessora, abra os parâmetros do sistema, marque \"Impressora Bematech\" e confirme.",
    "Entre novamente no Vessora. O próximo pedido recebido já pode sair em cupom fiscal."};

frmVisualizarAjuda::frmVisualizarAjuda() : clsJanela("frmVisualizarAjuda", "Instalção da Bematech")
{
    for (const char *passo : passos) {
        auto *texto = new QLabel(passo);
        texto->setWordWrap(true);
        texto->setMargin(16);
        instalacao->addWidget(texto);
    }
    instalacao->setMinimumSize(460, 140);
    cmdPrimeiro->setText("|<");
    cmdAnterior->setText("<< ");
    cmdProximo->setText(">>");
    cmdUltimo->setText(">|");
    monta(coluna({abas(paginas, {{"&1-Instalação", coluna({instalacao})}}),
                  linha({lblPassos, " º Passo", mola(), cmdPrimeiro, cmdAnterior, cmdProximo, cmdUltimo})}));

    ao(cmdPrimeiro, [this] { vai(0); });
    ao(cmdAnterior, [this] { vai(instalacao->currentIndex() - 1); });
    ao(cmdProximo, [this] { vai(instalacao->currentIndex() + 1); });
    ao(cmdUltimo, [this] { vai(instalacao->count() - 1); });
    connect(paginas, &QTabWidget::tabBarClicked, this, [this] { vai(0); });
    vai(0);
}

void frmVisualizarAjuda::vai(int passo)
{
    if (passo < 0 || passo >= instalacao->count()) return;
    instalacao->setCurrentIndex(passo);
    lblPassos->setText(QString::number(passo + 1));
}
