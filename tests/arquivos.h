#pragma once
#include "platform/Caminhos.h"
#include <QFile>
#include <gtest/gtest.h>

/// Of a file by its Windows path, or by this system's; none when it is missing.
inline QByteArray bytes(const QString &caminho)
{
    QFile arquivo(Caminhos::nativo(caminho));
    return arquivo.open(QIODevice::ReadOnly) ? arquivo.readAll() : QByteArray();
}

/// The document that an editor was started with: `iniciado` is an entry of the fixture's `iniciados`.
inline QByteArray documentoAberto(const QString &iniciado)
{
    const QByteArray documento = bytes(iniciado.section(' ', 1));
    EXPECT_FALSE(documento.isEmpty()) << qPrintable(iniciado);
    return documento;
}
