#pragma once
#include "models/mescla.h"

struct TipoModelo {
    const char *tipo, *pasta; ///< the folder under that of all models
    int banco;
    const char *chave;
    QList<const char *> tabelas; ///< the record's own first; a satellite row may be missing
    RegistroModelo FontesModelo::*fonte;
};
const TipoModelo *tipoModelo(const QString &tipo); ///< nothing: its models cannot be printed yet

bool carregaRegistro(const TipoModelo &tipo, qint64 id, FontesModelo &fontes); ///< false: there is no such record
/// The models filled in, as one document. Throws ErroModelo, whose field then names the model, too.
QStringList mesclaModelos(const QStringList &caminhos, const FontesModelo &fontes, int posicaoNaFolha, bool quebraPagina);
