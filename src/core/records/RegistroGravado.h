#pragma once
#include "core/records/tipoRegistro.h"
#include "platform/clsTransacao.h"
#include <QDate>
#include <optional>

/// Whether a marriage that has no term yet is refused, or gives all papers of its process, to every clerk.
enum class SemTermo { Recusa, DaPapeis };

/// A birth, marriage or death as the database holds it. All that leaves a record passes here: charges, sheets of security paper,
/// certificates and a print's audit row take place, date and names from it, for what stands in a window may never be stored.
struct RegistroGravado {
    /// Nothing: it is cancelled, omitted or gone, and the clerk has been told.
    static std::optional<RegistroGravado> emVigor(Banco livro, qint64 id);
    /// The same for a certificate, which also needs the book's right, and of a marriage a term.
    static std::optional<RegistroGravado> certificavel(Banco livro, qint64 id, SemTermo semTermo = SemTermo::Recusa);
    static bool conhece(Banco livro); ///< whether it is one of these three books

    void anotaCertidao() const; ///< the audit row, where the group wants it

    Banco banco = Banco::NA;
    TipoRegistro tipo = TipoRegistro::Nascimento;
    qint64 id = 0, termo = 0;
    QString livro, folha, matricula;
    QDate data;            ///< of the registration, or of the marriage
    QString nome, conjuge; ///< of a marriage the groom and the bride
};

/// Whether the clerk has the right to certificates of that book; if not, she has been told.
bool podeCertificar(Banco livro);
/// For a direct print, also from the screen before the record is stored (id 0): the group's right, and a stored record in force.
bool podeImprimir(const QString &direito, Banco livro, qint64 id);
