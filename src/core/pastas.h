#pragma once
#include <QChar>

bool criaPastasDaEstacao();                                        ///< at every start, on drive C
bool criaPastasDaRede(QChar unidade, const QString &pastaModelos); ///< once, with the first database; modelos: NO_CAMINHO_MODELO
