#pragma once
#include <QCryptographicHash>
#include <QString>

namespace MD5Hash {
inline QString HashBytes(const QByteArray &bytes) ///< 32 digits in capitals
{
    return QCryptographicHash::hash(bytes, QCryptographicHash::Md5).toHex().toUpper();
}
} // namespace MD5Hash
