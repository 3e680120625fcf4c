#pragma once
#include "core/records/destinos.h"

namespace Comunicacao {
/// The name of a notice file, which alone tells who sent it and for whom it is. Codes up to 9999 take four digits each,
/// CA6001600241.txt; when one is longer they stand apart, CA12345_234567_41.txt.
struct NomeDoAviso {
    Ato ato;
    qint64 remetente, destinatario, sequencia;

    /// From this office. The short form has no room for most national numbers; in the long one an office goes by that alone.
    static NomeDoAviso nosso(Ato ato, qint64 destinatario, qint64 sequencia);
    QString texto() const;
    /// Names come from a server that all offices write to. Only one that fits a form whole may become a path.
    static std::optional<NomeDoAviso> le(const QString &nome);
};

/// One line of such a file: fixed columns without separators, in capitals.
struct Aviso {
    QString remetente, letra;                              ///< "N": the addressee holds a birth, "C": a marriage
    QString termo, livro, folha, data;                     ///< of the addressee's record
    QString termoDoAto, livroDoAto, folhaDoAto, dataDoAto; ///< of the sender's; a death's date is the day of death
    QString chave, noivo, noiva, noivoCasado, noivaCasada;
    QString falecido, sexo, dataDoRegistro, cidade, uf, pai, mae;

    static QString linha(Ato ato, const Linha &registro, const Destino &destino, qint64 remetente);
    static std::optional<Aviso> le(Ato ato, const QString &linha); ///< nothing for a line of another length or letter
};

qint64 codigoNaIntranet();             ///< ours, as sender
QList<qint64> nossosCodigos();         ///< that one, and the national number, by which most others know us
bool outroCartorio(qint64 codigo);     ///< it names an office, and not this one
QString nomeNaIntranet(qint64 codigo); ///< from the drop box's list, else with its town from the national one, else its code

QString pastaDeSaida(Ato ato); ///< of this workstation, ending in a backslash
QString pastaDeEntrada(Ato ato);
} // namespace Comunicacao
