#pragma once
#include "core/records/destinos.h"

/// The printed communications. Letters of marriages and of deaths take their numbers from one counter; the lists of what this
/// office must annotate in its own books write nothing. `proprio` is our code in the address book: 0 excludes and matches
/// nothing.
namespace Comunicacao {
inline const QString semCasamentos = "A pesquisa não retornou nenhum resultado !";

// Marriages are numbered and stamped in one transaction, before the first letter is seen.
void mostraCartasDeCasamento(const clsRegistros &casamentos, Conjuges de, qint64 proprio);
void imprimeCartasDeCasamento(const clsRegistros &casamentos, Conjuges de, qint64 proprio); ///< line by line, without a preview
void ImprimeListaProprioCartorio(const clsRegistros &casamentos, qint64 proprio, const QString &de, const QString &ate);

void imprimeCartasDeObito(const clsRegistros &obitos, qint64 proprio); ///< a death is stamped once the printer took its letter
void imprimeObitosParaAnotar(const clsRegistros &obitos, qint64 proprio, const QString &selecao);

// What the letters of both kinds share.
inline const QString marcaDoSistema = "VESSORA - Automação de Cartórios do Registro Civil";

/// One letter: an office, and the one or two records of a person that it holds.
struct Carta {
    qint64 cartorio;
    QList<Destino> assentos;
};
QList<Carta> cartasDe(const Linha &ato, const QList<Destino> &daPessoa);
QString referencia(const Linha &ato, const Destino &assento);
QStringList endereco(const clsRegistros &cartorio); ///< name, street, city
QStringList assinatura();                           ///< of who answers for the office now; it may have no line
QStringList timbre();                               ///< of the letters that are printed line by line
QString seisDigitos(qint64 numero);
/// While it lives the printer has the plain letters, whatever the last print left, and long names stay on the sheet. Afterwards a
/// printed form does not shrink.
struct FolhaComum {
    FolhaComum();
    ~FolhaComum();
    FolhaComum(const FolhaComum &) = delete;
};
void imprimeLinhas(const QStringList &linhas);
} // namespace Comunicacao
