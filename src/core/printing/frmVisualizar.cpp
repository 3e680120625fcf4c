#include "core/printing/frmVisualizar.h"
#include "platform/clsArquivoTexto.h"

frmVisualizar::frmVisualizar() : clsJanela("frmVisualizar", "Visualizar documento")
{
    for (const int zoom : {200, 150, 100, 75, 50, 25, 10}) cmbZoom->acrescenta(QString("%1 %").arg(zoom), zoom);
    cmdFechar->setText("&Fechar");
    paginas->setMinimumSize(760, 480);
    monta(coluna({estica(paginas), linha({"Zoom:", cmbZoom, mola(), cmdFechar})}));

    connect(paginas, &QPrintPreviewWidget::paintRequested, this,
            [this](QPrinter *papel) { txTexto->imprime(papel, windowTitle()); });
    ao(cmbZoom, [this] { paginas->setZoomFactor(cmbZoom->dado().toInt() / 100.); });
    ao(cmdFechar, [this] { descarrega(); });
    cmbZoom->setIndice(cmbZoom->findData(75));
}

void frmVisualizar::LoadText(const QString &rtf, QWidget *dono)
{
    txTexto->mostraRtf(para1252(rtf));
    paginas->updatePreview();
    mostraModal(dono);
}
