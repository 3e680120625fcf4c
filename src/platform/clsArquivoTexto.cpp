#include "clsArquivoTexto.h"
#include "Caminhos.h"
#include "acao.h"
#include "gravaArquivo.h"
#include <QFile>

clsArquivoTexto::clsArquivoTexto(const QString &caminho, Modo modo, bool utf8) : m_utf8(utf8)
{
    const QString nome = Caminhos::nativo(caminho);
    const bool porta = Caminhos::ehPorta(caminho);
    if (modo == Cria && !porta)
        m_arquivo = std::make_unique<QSaveFile>(nome);
    else
        m_arquivo = std::make_unique<QFile>(nome);
    QIODevice::OpenMode como = modo == Le ? QIODevice::ReadOnly : modo == Cria ? QIODevice::WriteOnly : QIODevice::Append;
    if (porta) como |= QIODevice::ExistingOnly; // else a missing printer becomes a plain file, and every job "prints"
    m_bom = m_arquivo->open(como);
    if (modo != Le || !m_bom) return;
    const QByteArray bytes = m_arquivo->readAll();
    m_lido = utf8 ? QString::fromUtf8(bytes) : de1252(bytes);
    if (m_lido.startsWith(QChar::ByteOrderMark)) m_onde = 1;
}

std::optional<QString> clsArquivoTexto::leLinha()
{
    const QStringView lido = m_lido;
    if (m_onde >= lido.size()) return {};
    qsizetype fim = m_onde;
    while (fim < lido.size() && lido[fim] != '\r' && lido[fim] != '\n') ++fim;
    const QStringView linha = lido.sliced(m_onde, fim - m_onde);
    m_onde = fim + (lido.mid(fim, 2) == u"\r\n" ? 2 : 1);
    return linha.toString();
}

QStringList clsArquivoTexto::leLinhas()
{
    QStringList linhas;
    while (m_onde < m_lido.size()) linhas << leLinha().value_or("");
    return linhas;
}

void clsArquivoTexto::linha(const QString &texto) { this->texto(texto + "\r\n"); }

void clsArquivoTexto::texto(const QString &texto)
{
    const QByteArray bytes = m_utf8 ? texto.toUtf8() : para1252(texto);
    m_bom = m_bom && m_arquivo->write(bytes) == bytes.size();
}

bool clsArquivoTexto::fecha()
{
    if (acao::interrompida()) return false; // rows may be missing
    if (auto *novo = dynamic_cast<QSaveFile *>(m_arquivo.get())) {
        return m_bom && conclui(*novo);
    }
    m_bom = m_bom && m_arquivo->flush();
    m_arquivo->close();
    return m_bom && m_arquivo->error() == QFileDevice::NoError;
}

static const QString altos = QString::fromUtf8("€\u0081‚ƒ„…†‡ˆ‰Š‹Œ\u008DŽ\u008F\u0090‘’“”•–—˜™š›œ\u009DžŸ"); // 0x80 to 0x9F

QByteArray para1252(const QString &texto)
{
    const QString composto = texto.normalized(QString::NormalizationForm_C);
    QByteArray r = composto.toLatin1(); // "?" for what it does not have
    for (qsizetype i = 0; i < composto.size(); ++i)
        if (const char16_t c = composto[i].unicode(); c > 0xFF || (c >= 0x80 && c < 0xA0))
            if (const qsizetype alto = altos.indexOf(c); alto >= 0) r[i] = char(0x80 + alto);
    return r;
}

QString de1252(const QByteArray &bytes)
{
    QString r = QString::fromLatin1(bytes);
    for (QChar &c : r)
        if (c.unicode() >= 0x80 && c.unicode() < 0xA0) c = altos[c.unicode() - 0x80];
    return r;
}

static bool cabeNoXml(char32_t c)
{
    if (c < ' ') return c == '\t' || c == '\n' || c == '\r';
    return c != 0xFFFE && c != 0xFFFF;
}

QString escapaXml(const QString &valor)
{
    std::u32string letras;
    for (const char32_t c : valor.toUcs4()) letras += cabeNoXml(c) ? c : U' ';
    return QString::fromStdU32String(letras).toHtmlEscaped();
}
