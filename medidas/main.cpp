#include "medidas.h"
#include "startup/instalacao.h"
#include <QApplication>
#include <QElapsedTimer>
#include <QStorageInfo>
#include <QTemporaryDir>

struct Registrada {
    const char *nome;
    double meta;
    double (*razao)();
};
static QList<Registrada> &todas()
{
    static QList<Registrada> lista; // the other files register before main() begins
    return lista;
}

Medida::Medida(const char *nome, double meta, double (*razao)()) { todas() << Registrada{nome, meta, razao}; }

double razao(const std::function<void()> &nosso, const std::function<void()> &simples)
{
    double melhor[2] = {1e9, 1e9}, total = 0;
    for (int i = 0; i < 10 || total < 2; ++i) { // short jobs often enough for a quiet moment of the machine
        QElapsedTimer relogio;
        relogio.start();
        (i % 2 ? nosso : simples)();
        const double tempo = relogio.nsecsElapsed() / 1e9;
        melhor[i % 2] = std::min(melhor[i % 2], tempo);
        total += tempo;
    }
    return melhor[1] / melhor[0];
}

int main(int argc, char **argv)
{
    qputenv("QT_QPA_PLATFORM", "offscreen");
    const QApplication programa(argc, argv);
    if (argc == 2) return partida(!qstrcmp(argv[1], "--login"));                            // a measured copy of this program
    if (QStorageInfo("/dev/shm").bytesAvailable() > 1 << 30) qputenv("TMPDIR", "/dev/shm"); // the disk serves others, too
    const QTemporaryDir pasta;
    qputenv("VESSORA_UNIDADES", pasta.path().toUtf8());
    const QString erro = Instalacao::criaCartorio('C', {"Cartório Silva", "Ana Silva", "Vitória-ES", "123456", "segredo"});
    if (!erro.isEmpty()) qFatal("%s", qPrintable(erro));
    bool bom = true;
    for (const Registrada &m : todas()) {
        if (!strstr(m.nome, qPrintable(qEnvironmentVariable("SO")))) continue; // SO=birth medidas
        const double razao = m.razao();
        bom &= razao <= m.meta;
        std::printf("%-70s %5.2f  (goal %.1f)%s\n", m.nome, razao, m.meta, razao <= m.meta ? "" : "  MISSED");
        std::fflush(stdout);
    }
    return bom ? 0 : 1;
}
