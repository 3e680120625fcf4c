#pragma once
#include <QFileDevice>
#include <memory>
#include <optional>

/// The one reader and writer of text files: Windows-1252 unless asked otherwise, CR LF after every line, the last one too.
class clsArquivoTexto {
public:
    enum Modo { Le, Cria, Acrescenta };
    clsArquivoTexto(const QString &caminho, Modo modo, bool utf8 = false); ///< a Windows path, or a port such as "LPT1"
    bool aberto() const { return m_arquivo->isOpen(); }
    std::optional<QString> leLinha(); ///< nothing after the last one; a line ends at CR LF, LF or CR
    QStringList leLinhas();           ///< all that are left
    void linha(const QString &texto); ///< with CR LF
    void texto(const QString &texto); ///< as it is
    bool fecha();                     ///< true only when every byte is written; without it a file that was to be replaced stays

private:
    std::unique_ptr<QFileDevice> m_arquivo;
    QString m_lido;
    qsizetype m_onde = 0;
    bool m_utf8, m_bom;
};

QByteArray para1252(const QString &texto); ///< "?" for what it does not have
QString de1252(const QByteArray &bytes);
QString escapaXml(const QString &valor); ///< for texts and attributes; a sign that XML forbids becomes a blank
