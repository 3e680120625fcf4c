#pragma once
#include "core/municipios.h"
#include "platform/clsBaseRc.h"

/// The files whose fields end in ";": nine for the registrars' association (ARPEN), two for the public-security secretariat.
namespace Listas {
/// An act on its way into a line.
struct Ato {
    clsRegistros::Linha linha;
    const Municipios &municipios;
};

/// A field of a line: its column, and what becomes of that column's text.
struct Campo {
    const char *coluna;
    QString (*converte)(const QString &valor, const Ato &ato);
    const char *rotulo = nullptr; ///< under which the clerk reads it in the window's list
    int zeros = 0;                ///< its width there
};

/// One file.
struct Lista {
    QString arquivo;     ///< the association's whole name; the beginning of the secretariat's
    QString sigla;       ///< begins each line of the association
    QString cabecalho;   ///< of the window's list, with %1 for the number of acts
    QString aposCaminho; ///< follows the file's path in the window's list
    Banco banco;
    QString tabelas, data; ///< as SQL: what is read, and the column by which a period selects
    QList<Campo> campos;
    QStringList (*anuncia)(const Ato &ato); ///< the lines by which the window's list names an act
    QString condicao = "TRUE", ordem = {};
};

enum Associacao {
    Nascimentos,
    Casamentos,
    Obitos,
    Emancipacoes,
    Interdicoes,
    Ausencias,
    TranscNascimentos,
    TranscCasamentos,
    TranscObitos
};
const Lista &daAssociacao(Associacao qual);
const Lista &nascimentosDaSecretaria();
const Lista &obitosDaSecretaria();

QString codigoDoCartorio(); ///< its national one, in six digits
} // namespace Listas
