#include "Estacao.h"
#include "Ajustes.h"
#include "Caminhos.h"
#include "acao.h"
#include <QDesktopServices>
#include <QEventLoop>
#include <QHostAddress>
#include <QLockFile>
#include <QNetworkInterface>
#include <QProcess>
#include <QSysInfo>
#include <QTimer>
#include <QUrl>

namespace Estacao {
QDateTime agora() { return relogioNoTeste.isValid() ? relogioNoTeste : QDateTime::currentDateTime(); }
QDate hoje() { return agora().date(); }
QString nome() { return QSysInfo::machineHostName(); }

QString ip()
{
    for (const QHostAddress &endereco : QNetworkInterface::allAddresses())
        if (endereco.protocol() == QAbstractSocket::IPv4Protocol && !endereco.isLoopback()) return endereco.toString();
    return {};
}

void aguarda(double segundos)
{
    QEventLoop laco;
    QTimer::singleShot(qRound(segundos * ritmo * 1000), &laco, &QEventLoop::quit);
    laco.exec(QEventLoop::ExcludeUserInputEvents);
}

bool inicia(const QString &programa, const QStringList &argumentos)
{
    acao::exigeViva(); // a document with gaps must not reach the editor
    const QString arquivo = programa.contains('\\') ? Caminhos::nativo(programa) : programa;
    return iniciaNoTeste ? iniciaNoTeste(arquivo, argumentos) : QProcess::startDetached(arquivo, argumentos);
}

std::optional<int> executa(const QString &programa, const QStringList &argumentos, int segundos)
{
    QProcess processo;
    QEventLoop laco;
    QObject::connect(&processo, &QProcess::stateChanged, &laco, [&](QProcess::ProcessState estado) {
        if (estado == QProcess::NotRunning) laco.quit();
    });
    processo.setProcessChannelMode(QProcess::ForwardedChannels);
    processo.start(programa, argumentos);
    QTimer::singleShot(segundos * 1000, &laco, &QEventLoop::quit);
    if (processo.state() != QProcess::NotRunning) laco.exec(QEventLoop::ExcludeUserInputEvents);
    const bool terminou = processo.state() == QProcess::NotRunning && processo.error() == QProcess::UnknownError;
    processo.kill();
    processo.waitForFinished();
    return terminou ? std::optional(processo.exitCode()) : std::nullopt;
}

bool abreEndereco(const QString &endereco)
{
    if (endereco.isEmpty()) return false;
    return iniciaNoTeste ? iniciaNoTeste({}, {endereco}) : QDesktopServices::openUrl(QUrl::fromUserInput(endereco));
}

static QString editor(const QString &pasta, bool word)
{
    QString programa = pasta.trimmed();
    if (!programa.endsWith('\\')) programa += '\\';
    return programa + (word ? "WINWORD.EXE" : "Editor.exe");
}

bool temEditorDeModelos(const QString &pasta) { return Caminhos::existe(editor(pasta, false)); }

bool abreNoEditor(const QString &pasta, bool word, const QString &documento, const QString &modelo)
{
    const QString programa = editor(pasta, word);
    const auto arquivos = [](const QString &caminho) {
        return caminho.isEmpty() ? QStringList() : QStringList(Caminhos::nativo(caminho));
    };
    return (Caminhos::existe(programa) && inicia(programa, arquivos(documento) + arquivos(modelo))) ||
           inicia(Ajustes::le("Programas/Editor"), arquivos(documento));
}

std::unique_ptr<QLockFile> unicaCopia()
{
    auto trava = std::make_unique<QLockFile>(Caminhos::nativo("C:\\Vessora\\RegistroCivil\\Vessora.lock"));
    trava->setStaleLockTime(0); // by default it counts as abandoned after 30 s; one left by a crash frees itself anyway
    if (!trava->tryLock() && trava->error() == QLockFile::LockFailedError) trava.reset();
    return trava;
}
} // namespace Estacao
