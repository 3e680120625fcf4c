#include "core/Functions.h"
#include "platform/clsArquivoTexto.h"
#include <QCryptographicHash>
#include <array>
#include <numeric>
#include <stdexcept>

// The cipher of the command file's X lines and of the passwords that earlier installations stored. It hides a text, no more.

static const QByteArray base = "REGISTRO"; // each digit of the counter is added to one of these

static QByteArray rc4(QByteArray dados, const QByteArray &senha)
{
    // 40 bits of the digest, filled up with zeros: so the first installations derived it
    const QByteArray chave = QCryptographicHash::hash(senha, QCryptographicHash::Md5).left(5) + QByteArray(11, '\0');
    std::array<quint8, 256> s;
    std::iota(s.begin(), s.end(), 0);
    for (int i = 0, j = 0; i < 256; ++i) {
        j = (j + s[i] + quint8(chave[i % 16])) & 0xff;
        std::swap(s[i], s[j]);
    }
    quint8 i = 0, j = 0;
    for (char &c : dados) {
        j += s[++i];
        std::swap(s[i], s[j]);
        c ^= char(s[quint8(s[i] + s[j])]);
    }
    return dados;
}

QString Functions::EncryptData(const QString &texto, const QString &chave)
{
    const QByteArray claro = para1252(texto), senha = para1252(chave);
    for (int contador = 0; contador < 99999999; ++contador) { // the first result that a line of text can hold
        const QByteArray cifrado = rc4(claro, senha + QByteArray::number(contador));
        if (std::any_of(cifrado.begin(), cifrado.end(), [](char c) { return c == '\r' || c == '\n' || c == '\t' || !c; }))
            continue;
        QByteArray inicio = QByteArray::number(contador).rightJustified(8, '0');
        for (int k = 0; k < 8; ++k) inicio[k] = char(inicio[k] - '0' + base[k]);
        return de1252(inicio + cifrado);
    }
    throw std::runtime_error("This data cannot be successfully encrypted");
}

QString Functions::DecryptData(const QString &texto, const QString &chave)
{
    const QByteArray bytes = para1252(texto).leftJustified(8, '0');
    int contador = 0;
    for (int k = 0; k < 8; ++k) contador = contador * 10 + quint8(bytes[k]) - quint8(base[k]);
    return de1252(rc4(bytes.mid(8), para1252(chave) + QByteArray::number(contador)));
}
