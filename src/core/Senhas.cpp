#include "core/Senhas.h"
#include "core/Functions.h"
#include <QPasswordDigestor>
#include <QRandomGenerator>

namespace Senhas {
static QByteArray deriva(const QString &senha, const QByteArray &sal, int voltas)
{
    return QPasswordDigestor::deriveKeyPbkdf2(QCryptographicHash::Sha256, senha.trimmed().toUtf8(), sal, voltas, 32).toBase64();
}

QString cifra(const QString &senha)
{
    quint32 acaso[4];
    QRandomGenerator::system()->fillRange(acaso);
    const QByteArray sal = QByteArray(reinterpret_cast<const char *>(acaso), sizeof acaso).toBase64();
    return QString("pbkdf2$100000$%1$%2").arg(sal, deriva(senha, sal, 100000));
}

bool antiga(const QString &guardada) { return !guardada.startsWith("pbkdf2$"); }

bool confere(const QString &digitada, const QString &guardada)
{
    if (antiga(guardada)) // its first 8 characters carry a counter; each installation wrote them in its own way
        return guardada.size() > 8 &&
               Functions::EncryptData(digitada.trimmed(), "").mid(8).trimmed() == guardada.mid(8).trimmed();
    const QStringList partes = guardada.split('$');
    return partes.size() == 4 && !partes[3].isEmpty() &&
           deriva(digitada, partes[2].toLatin1(), partes[1].toInt()) == partes[3].toLatin1();
}
} // namespace Senhas
