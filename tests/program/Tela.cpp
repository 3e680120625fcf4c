#include "program/Tela.h"
#include <QCoreApplication>
#include <QDeadlineTimer>
#include <QFile>
#include <QRegularExpression>
#include <QThread>

static constexpr int paciencia = 60'000; // milliseconds: only a failing test waits so long
static constexpr int entreOlhadas = 20;

Tela::Tela()
{
    m_ambiente.insert("HOME", m_casa.path());
    m_ambiente.insert("XDG_RUNTIME_DIR", m_casa.path());
    m_ambiente.insert("XDG_CONFIG_HOME", m_casa.path());
    m_ambiente.insert("LANG", "C.UTF-8");
    m_ambiente.insert("QT_QPA_PLATFORM", "xcb");

    // Without -noreset the server starts anew whenever its last client has left.
    inicia(m_servidor, "Xvfb", {"-displayfd", "1", "-noreset", "-nolisten", "tcp", "-screen", "0", "1366x768x24"});
    ate("the display", [this] {
        m_servidor.waitForReadyRead(entreOlhadas);
        return m_servidor.canReadLine();
    });
    m_ambiente.insert("DISPLAY", ':' + m_servidor.readLine().trimmed());

    const QString pronto = m_casa.filePath("pronto");
    inicia(m_gerente, "openbox", {"--sm-disable", "--startup", "touch " + pronto});
    ate("the window manager", [&] { return QFile::exists(pronto); });

    m_programa.setProcessChannelMode(QProcess::ForwardedChannels);
    inicia(m_programa, QCoreApplication::applicationDirPath() + "/vessora", {});
}

Tela::~Tela()
{
    for (QProcess *processo : {&m_programa, &m_gerente, &m_servidor}) {
        processo->terminate();
        processo->waitForFinished();
    }
}

void Tela::inicia(QProcess &processo, const QString &programa, const QStringList &argumentos)
{
    processo.setProcessEnvironment(m_ambiente);
    processo.start(programa, argumentos);
    if (!processo.waitForStarted()) throw std::runtime_error(programa.toStdString() + " does not start");
}

QString Tela::xdotool(const QStringList &argumentos)
{
    QProcess processo;
    inicia(processo, "xdotool", argumentos);
    processo.waitForFinished(paciencia);
    return QString::fromUtf8(processo.readAllStandardOutput()).trimmed();
}

void Tela::ate(const QString &oQue, const std::function<bool()> &chegou)
{
    for (const QDeadlineTimer prazo(paciencia); !chegou(); QThread::msleep(entreOlhadas)) {
        if (!prazo.hasExpired()) continue;
        const QString ativa = xdotool({"getwindowfocus", "getwindowname"});
        throw std::runtime_error(QString("waited for %1; the keyboard is with \"%2\"").arg(oQue, ativa).toStdString());
    }
}

void Tela::aguarda(const QString &titulo)
{
    ate('"' + titulo + '"', [&] {
        const QString janela = xdotool({"getwindowfocus"});
        if (janela.isEmpty() || janela == m_janela || xdotool({"getwindowname", janela}) != titulo) return false;
        m_janela = janela;
        return true;
    });
}

void Tela::aguardaLista(bool aberta)
{
    ate("a list", [&] {
        const QString visiveis = xdotool({"search", "--onlyvisible", "--pid", QString::number(m_programa.processId())});
        return visiveis.contains('\n') == aberta;
    });
}

void Tela::responde(const QString &tecla, const QString &titulo)
{
    aguarda(titulo);
    teclas(tecla);
}

void Tela::teclas(const QString &nomes) { xdotool(QStringList("key") + nomes.split(' ')); }

void Tela::digita(const QString &texto)
{
    // Two Enters of one run may follow each other in no time, which on a slow machine reads as a key held down.
    static const QRegularExpression entreEnters("(?<=\r)(?=\r)");
    for (const QString &trecho : texto.split(entreEnters)) xdotool({"type", trecho});
}

int Tela::fimDoPrograma()
{
    if (!m_programa.waitForFinished(paciencia)) throw std::runtime_error("the program does not end");
    return m_programa.exitStatus() == QProcess::NormalExit ? m_programa.exitCode() : -1;
}
