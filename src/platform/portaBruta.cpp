#include "portaBruta.h"
#include "Ajustes.h"
#include "Caminhos.h"
#include "clsArquivoTexto.h"
#include <QPrinterInfo>
#include <QProcess>

static bool enviaFila(const QString &fila, const QString &texto)
{
    QProcess lp;
    lp.start("lp", {"-d", fila, "-o", "raw"});
    lp.write(para1252(texto));
    lp.closeWriteChannel();
    return lp.waitForFinished() && lp.exitStatus() == QProcess::NormalExit && lp.exitCode() == 0;
}

bool enviaPorta(const QString &lugar, const QString &texto)
{
    const bool porta = Caminhos::ehPorta(lugar);
    const QString fila = porta ? Ajustes::le("Portas/" + QString(lugar).remove(':').toUpper()) : lugar;
    if (porta ? !fila.isEmpty() : QPrinterInfo::availablePrinterNames().contains(fila)) return enviaFila(fila, texto);
    clsArquivoTexto arquivo(lugar, clsArquivoTexto::Cria);
    arquivo.texto(texto);
    return arquivo.fecha();
}
