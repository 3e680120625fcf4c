#pragma once
#include "images/digitalizacao.h"
#include "platform/clsRegistros.h"

// The files and rows of scanned pages and documents. A file is written whole before its row changes, and an earlier one goes only
// after that. What returns false has changed nothing, and the clerk has been told; a file that cannot be written is a
// std::system_error.

struct NovaImagem {
    QByteArray bytes;
    bool importada; ///< from a file, not from the scanner: the two are named differently
};

/// The side's file by its row, even a missing one; without a row the scan from before the tables; else "".
QString caminhoDaPagina(const Digitalizado &registro, Digitalizado::Lado lado);
bool gravaPagina(const Digitalizado &registro, Digitalizado::Lado lado, const NovaImagem &imagem);
bool excluiPagina(const Digitalizado &registro, Digitalizado::Lado lado);

clsRegistros documentosDe(const Digitalizado &registro); ///< FOLHA, CAMINHO and CD_IMA, by their numbers
QString caminhoAqui(const QString &gravado);             ///< a stored path, as this workstation reaches it
/// With `numero` it replaces that document, which keeps its label.
bool gravaDocumento(const Digitalizado &registro, const NovaImagem &imagem, qint64 numero = 0);
bool excluiDocumento(const Digitalizado &registro, qint64 numero);
