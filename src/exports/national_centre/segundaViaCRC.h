#pragma once
#include "exports/Xml.h"
#include <optional>

enum class Banco;

struct RespostaSegundaVia {
    QString arquivo; ///< "NA15.XML": book and term
    Xml xml;
};

/// The answer to an order of the national centre for a second copy of a birth, marriage or death. It tells the given annotations
/// behind the record's own text of them. Nothing: there is no certificate of it, or it could not be read, and the clerk has been
/// told. Throws ErroModelo for a stored code that is no number.
std::optional<RespostaSegundaVia> respostaSegundaVia(Banco livro, qint64 id, const QString &codigoDoPedido,
                                                     const QStringList &averbacoes);
