#include "Ajustes.h"
#include "Caminhos.h"
#include "gravaArquivo.h"
#include <QEventLoop>
#include <QFileInfo>
#include <QSettings>
#include <qt6keychain/keychain.h>

namespace Ajustes {
static const QString lugar = "C:\\Vessora\\RegistroCivil\\Vessora.ini";
static QString arquivo() { return Caminhos::nativo(lugar); }

QString le(const QString &chave, const QString &padrao)
{
    const QVariant entregue = QSettings(":/dados/ajustes.ini", QSettings::IniFormat).value(chave, padrao);
    const QVariant valor = QSettings(arquivo(), QSettings::IniFormat).value(chave, entregue);
    return valor.toStringList().join(','); // typed by hand without quotes, it is split at its commas
}

static QByteArray entreAspas(QString valor)
{
    valor.replace('\\', "\\\\").replace('"', "\\\"");
    return '"' + valor.toUtf8() + '"';
}

/// The settings' text with one value set anew.
static QByteArray comValor(const QByteArray &antes, const QString &chave, const QString &valor)
{
    const QByteArray grupo = '[' + chave.section('/', 0, 0).toUtf8() + ']', nome = chave.section('/', 1).toUtf8();
    const QByteArray nova = nome + '=' + entreAspas(valor) + '\n';
    QByteArray texto;
    bool noGrupo = false, posta = false;
    for (const QByteArray &linha : antes.split('\n')) {
        const QByteArray inicio = linha.split('=').first().trimmed(); // a group or a value's name
        if (inicio.startsWith('[')) noGrupo = inicio == grupo;
        if (noGrupo && inicio == nome) continue; // its former value
        texto += linha + '\n';
        if (inicio != grupo || posta) continue;
        texto += nova;
        posta = true;
    }
    return posta ? texto : texto + grupo + '\n' + nova;
}

// QSettings would miss that the disk is full, and leave an empty file: the text is written whole here.
bool grava(const QString &chave, const QString &valor)
{
    QFile atual(arquivo());
    const QDateTime escrito = QFileInfo(atual).lastModified();
    if (atual.exists() && !atual.open(QIODevice::ReadOnly)) return false;
    const QByteArray antes = atual.isOpen() ? atual.readAll().trimmed() : QByteArray();
    if (!gravaArquivo(lugar, comValor(antes, chave, valor))) return false;
    // QSettings reads the file anew only when its size or its time has changed, and two writes may fall into one tick.
    if (!escrito.isValid() || QFileInfo(arquivo()).lastModified() > escrito) return true;
    QFile novo(arquivo());
    return novo.open(QIODevice::Append) && novo.setFileTime(escrito.addMSecs(1), QFileDevice::FileModificationTime);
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
