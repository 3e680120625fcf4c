#include "medidas.h"
#include "startup/instalacao.h"
#include <QApplication>
#include <QElapsedTimer>
#include <QFileInfo>
#include <QProcess>
#include <QStorageInfo>
#include <QTemporaryDir>

namespace {
struct Registrada {
    QString arquivo;
    const char *nome;
    double meta;
    double (*razao)();
};
} // namespace

static QList<Registrada> &todas()
{
    static QList<Registrada> lista; // the other files register before main() begins
    return lista;
}

Medida::Medida(const char *arquivo, const char *nome, double meta, double (*razao)())
{
    todas() << Registrada{QFileInfo(arquivo).baseName(), nome, meta, razao};
}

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

/// SO=birth medidas runs only those whose name holds the word.
static bool pedida(const Registrada &m) { return QString(m.nome).contains(qEnvironmentVariable("SO")); }

static bool medeArquivo(const QString &arquivo)
{
    if (QStorageInfo("/dev/shm").bytesAvailable() > 1 << 30) qputenv("TMPDIR", "/dev/shm"); // the disk serves others, too
    const QTemporaryDir pasta;
    qputenv("VESSORA_UNIDADES", pasta.path().toUtf8());
    const QString erro = Instalacao::criaCartorio('C', {"Cartório Silva", "Ana Silva", "Vitória-ES", "123456", "segredo"});
    if (!erro.isEmpty()) qFatal("%s", qPrintable(erro));
    bool bom = true;
    for (const Registrada &m : todas()) {
        if (m.arquivo != arquivo || !pedida(m)) continue;
        const double razao = m.razao();
        bom &= razao <= m.meta;
        std::printf("%-90s %5.2f  (goal %g)%s\n", m.nome, razao, m.meta, razao <= m.meta ? "" : "  MISSED");
        std::fflush(stdout);
    }
    return bom;
}

/// Each file's measures get a process and an office of their own, so that none meets the rows of another.
static bool medeTodos()
{
    QStringList arquivos;
    for (const Registrada &m : todas())
        if (pedida(m) && !arquivos.contains(m.arquivo)) arquivos << m.arquivo;
    bool bom = true;
    for (const QString &arquivo : arquivos) bom &= QProcess::execute(QApplication::applicationFilePath(), {"--de", arquivo}) == 0;
    return bom;
}

/// What Qt misses without a desktop would bury the figures.
static void semQueixasDaTela(QtMsgType, const QMessageLogContext &, const QString &texto)
{
    if (texto.startsWith("This plugin does not support") || texto.startsWith("QStandardPaths")) return;
    std::fprintf(stderr, "%s\n", qPrintable(texto));
}

int main(int argc, char **argv)
{
    qputenv("QT_QPA_PLATFORM", "offscreen");
    qInstallMessageHandler(semQueixasDaTela);
    const QApplication programa(argc, argv);
    if (argc == 2) return partida(!qstrcmp(argv[1], "--login")); // a measured copy of this program
    const bool bom = argc == 3 ? medeArquivo(argv[2]) : medeTodos();
    return bom ? 0 : 1;
}
