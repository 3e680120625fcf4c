#pragma once
#include <QDir>
#include <QProcess>
#include <QTemporaryDir>
#include <gtest/gtest.h>

/// Shows documents as the clerk's word processor prints them. Starting it takes seconds: hand it all of a test's at once.
/// With ./test --fotos they stay under build/fotos, each beside its PDF.
class LibreOffice {
public:
    void acrescenta(const QString &nome, const QByteArray &rtf)
    {
        m_pasta.mkpath(".");
        QFile documento(m_pasta.filePath(nome + ".rtf"));
        EXPECT_TRUE(documento.open(QFile::WriteOnly));
        documento.write(rtf);
        m_nomes << nome;
    }
    /// The text of each by its name, with a form feed behind every page.
    QMap<QString, QString> imprime() const
    {
        QStringList argumentos{"-env:UserInstallation=file://" + m_temporaria.filePath("perfil"), "--headless", "--convert-to",
                               "pdf"};
        for (const QString &nome : m_nomes) argumentos << nome + ".rtf";
        executa("soffice", argumentos);
        QMap<QString, QString> textos;
        for (const QString &nome : m_nomes) textos[nome] = executa("pdftotext", {"-raw", nome + ".pdf", "-"});
        return textos;
    }

private:
    QString executa(const QString &programa, const QStringList &argumentos) const
    {
        QProcess processo;
        processo.setWorkingDirectory(m_pasta.path());
        processo.start(programa, argumentos);
        EXPECT_TRUE(processo.waitForFinished(-1)) << qPrintable(programa);
        return processo.readAll();
    }

    const QTemporaryDir m_temporaria;
    const QDir m_pasta{qEnvironmentVariable("FOTOS", m_temporaria.path())};
    QStringList m_nomes;
};
