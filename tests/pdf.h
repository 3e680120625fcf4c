#pragma once
#include "platform/papel.h"
#include <QPrinter>
#include <QProcess>
#include <QTemporaryDir>
#include <gtest/gtest.h>

/// The pages as a reader of the printed file finds them: what stands side by side is on one line.
inline QStringList paginasDoPdf(const Papel &papel)
{
    const QTemporaryDir pasta;
    QPrinter impressora;
    impressora.setOutputFileName(pasta.filePath("papel.pdf"));
    if (papel.folha.width() > papel.folha.height()) impressora.setPageOrientation(QPageLayout::Landscape);
    EXPECT_TRUE(papel.imprime(impressora));
    QProcess leitor;
    leitor.start("pdftotext", {"-layout", impressora.outputFileName(), "-"});
    EXPECT_TRUE(leitor.waitForFinished());
    return QString::fromUtf8(leitor.readAllStandardOutput()).split('\f', Qt::SkipEmptyParts);
}
