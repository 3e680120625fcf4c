#pragma once
#include <QChar>

bool criaPastasDaEstacao();                                        ///< at every start, on drive C
bool criaPastasDaRede(QChar unidade, const QString &pastaModelos); ///< likewise, on the office's, once it is there
