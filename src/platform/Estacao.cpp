#include "Estacao.h"
#include <QDesktopServices>
#include <QEventLoop>
#include <QHostAddress>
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
    return iniciaNoTeste ? iniciaNoTeste(programa, argumentos) : QProcess::startDetached(programa, argumentos);
}

bool abreEndereco(const QString &endereco)
{
    return iniciaNoTeste ? iniciaNoTeste({}, {endereco}) : QDesktopServices::openUrl(QUrl::fromUserInput(endereco));
}
} // namespace Estacao
