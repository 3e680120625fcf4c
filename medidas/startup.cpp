#include "core/janelas.h"
#include "medidas.h"
#include "platform/Estacao.h"
#include "platform/clsArquivoTexto.h"
#include "platform/estilo.h"
#include "startup/mStart.h"
#include <QApplication>
#include <QElapsedTimer>
#include <QLabel>
#include <QProcess>

/// This program again, as far as its first window: the office's login, or one with a word on it.
int partida(bool vessora)
{
    QLabel vazia("Vessora"); // any window with a word on it has to look for the fonts
    if (vessora) {
        Estacao::ritmo = 0; // the waits that the clerk shall see
        aplicaEstilo();
        registraJanelas();
        if (!mStart::Main()) return 1;
    } else {
        vazia.show();
    }
    QApplication::processEvents();
    std::_Exit(0);
}

static double segundos(const char *qual)
{
    double melhor = 1e9;
    for (int i = 0; i < 7; ++i) {
        QElapsedTimer relogio;
        relogio.start();
        if (QProcess::execute(QApplication::applicationFilePath(), {qual})) return 1e9;
        melhor = std::min(melhor, relogio.nsecsElapsed() / 1e9);
    }
    return melhor;
}

MEDIDA("start until the login window : a Qt program that shows one word", 2)
{
    clsArquivoTexto("C:\\Vessora\\RegistroCivil\\outubro.dica", clsArquivoTexto::Cria).fecha(); // the news have been read
    return segundos("--login") / segundos("--vazio");
}
