#include "Ajustes.h"
#include "Caminhos.h"
#include <QEventLoop>
#include <QSettings>
#include <qt6keychain/keychain.h>

namespace Ajustes {
static QString arquivo() { return Caminhos::nativo("C:\\Vessora\\RegistroCivil\\Vessora.ini"); }

QString le(const QString &chave, const QString &padrao)
{
    const QVariant entregue = QSettings(":/dados/ajustes.ini", QSettings::IniFormat).value(chave, padrao);
    const QVariant valor = QSettings(arquivo(), QSettings::IniFormat).value(chave, entregue);
    return valor.toStringList().join(','); // typed by hand without quotes, it is split at its commas
}

bool grava(const QString &chave, const QString &valor)
{
    QSettings ajustes(arquivo(), QSettings::IniFormat);
    ajustes.setValue(chave, valor);
    ajustes.sync();
    return ajustes.status() == QSettings::NoError;
}

QString segredo(const QString &nome)
{
    QString dado = qEnvironmentVariable(qPrintable("VESSORA_" + nome.toUpper()));
    if (!dado.isEmpty()) return dado;
    QKeychain::ReadPasswordJob pedido("Vessora");
    pedido.setAutoDelete(false); // it stands on the stack
    pedido.setKey(nome);
    QEventLoop laco;
    QObject::connect(&pedido, &QKeychain::Job::finished, &laco, &QEventLoop::quit);
    pedido.start();
    laco.exec(QEventLoop::ExcludeUserInputEvents);
    return pedido.error() ? QString() : pedido.textData();
}
} // namespace Ajustes
