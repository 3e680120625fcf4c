#pragma once
#include "escritorio.h"
#include "platform/Caminhos.h"
#include "platform/clsArquivoTexto.h"
#include <QFile>

/// The file that stands in for the receipt printer.
inline constexpr const char *saida = "C:\\Vessora\\saida.txt";

inline void ligaImpressoraDeRecibos()
{
    clsArquivoTexto ini("C:\\Vessora\\RegistroCivil\\ConfigRecibo.ini", clsArquivoTexto::Cria);
    ini.linha(saida);
    EXPECT_TRUE(ini.fecha());
}

/// What was printed since the last call.
inline QString tiraSaida()
{
    QFile arquivo(Caminhos::nativo(saida));
    const QString texto = arquivo.open(QFile::ReadOnly) ? de1252(arquivo.readAll()) : "";
    arquivo.remove();
    return texto;
}
