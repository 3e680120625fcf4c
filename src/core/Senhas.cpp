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
    constexpr int voltas = 100000;
    return QString("pbkdf2$%1$%2$%3").arg(QString::number(voltas), sal, deriva(senha, sal, voltas));
}

bool antiga(const QString &guardada) { return !guardada.startsWith("pbkdf2$"); }

static bool serve(const QString &digitada, const QString &guardada)
{
    if (antiga(guardada)) // its first 8 characters carry a counter; each installation wrote them in its own way
        return guardada.size() > 8 &&
               Functions::EncryptData(digitada.trimmed(), "").mid(8).trimmed() == guardada.mid(8).trimmed();
    enum { Metodo, Voltas, Sal, Resumo, Partes };
    const QStringList partes = guardada.split('$');
    return partes.size() == Partes && !partes[Resumo].isEmpty() &&
           deriva(digitada, partes[Sal].toLatin1(), partes[Voltas].toInt()) == partes[Resumo].toLatin1();
}

bool confere(const QString &digitada, const QString &guardada)
{
    // The windows type an acute accent for an apostrophe; a password that was set or pasted has the sign itself.
    QStringList grafias{digitada, QString(digitada).replace(u'´', '\''), QString(digitada).replace('\'', u'´')};
    grafias.removeDuplicates();
    return std::ranges::any_of(grafias, [&](const QString &grafia) { return serve(grafia, guardada); });
}
} // namespace Senhas
