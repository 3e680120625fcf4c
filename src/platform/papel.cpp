#include "papel.h"
#include "gravaArquivo.h"
#include "imprimePapel.h"
#include <QFile>
#include <QLibrary>
#include <QPaintEngine>
#include <QPainter>
#include <QPrinter>

static bool temFim(const QString &pdf)
{
    constexpr int ultimosBytes = 16;
    QFile arquivo(pdf);
    return arquivo.open(QIODevice::ReadOnly) && noDisco(arquivo) && arquivo.seek(std::max(0LL, arquivo.size() - ultimosBytes)) &&
           arquivo.readAll().contains("%%EOF");
}

bool aceitou(const QPrinter &impressora)
{
    const bool previa = impressora.paintEngine()->type() != QPaintEngine::Pdf;
    if (!previa && !impressora.outputFileName().isEmpty()) return temFim(impressora.outputFileName());
    const bool enviado = !previa && impressora.outputFormat() == QPrinter::NativeFormat;
    // Qt has loaded this library for the job itself. Elsewhere than under CUPS there is none.
    static const auto cupsLastError = reinterpret_cast<int (*)()>(QLibrary::resolve("cups", 2, "cupsLastError"));
    constexpr int ultimoSucesso = 0xff;
    return !enviado || !cupsLastError || cupsLastError() <= ultimoSucesso;
}

void Papel::desenha(QPainter &p, int pagina) const
{
    const double escala = qMin(p.device()->width() / folha.width(), p.device()->height() / folha.height());
    p.save();
    p.scale(escala, escala);
    pinta(p, pagina);
    p.restore();
}

bool Papel::imprime(QPrinter &impressora, int copias) const
{
    QPainter p;
    if (!p.begin(&impressora)) return false;
    const QPageRanges pedidas = impressora.pageRanges(); // of the print dialog
    bool primeira = true;
    for (int copia = 0; copia < copias; ++copia) // the printer's own count gives one copy in a PDF
        for (int n = 0; n < paginas; ++n) {
            if (!pedidas.isEmpty() && !pedidas.contains(n + 1)) continue;
            if (!primeira && !impressora.newPage()) return false;
            primeira = false;
            desenha(p, n);
        }
    return p.end() && aceitou(impressora);
}
