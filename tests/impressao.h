#pragma once
#include "core/printing/frmImpressora.h"
#include <gtest/gtest.h>

/// For atende(): the clerk takes the printer that is proposed.
inline void aceitaImpressora(frmImpressora &lista) { lista.cmdImprimir->click(); }

/// A text holds that part, or a list that line. A failure shows what was printed.
#define EXPECT_CONTEM(texto, parte) EXPECT_TRUE((texto).contains(QString(parte))) << qPrintable(QStringList(texto).join('\n'))
