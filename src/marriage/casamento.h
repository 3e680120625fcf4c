#pragma once
#include "core/records/livros.h"
#include "fees_seals/clsSelos.h"

inline constexpr int diasParaCasar = 105; ///< the banns' 15 days, and the 90 for which the habilitation holds
inline const QStringList locaisDeCerimonia{"Outros", "Religioso", "Cartório", "Residência"}; ///< by cd_local_casamento

/// A marriage process as the database keeps it, without its window. Columns are spelt as in the schema. The remark always stands
/// in no_obs here, also in offices that store it in five columns, and the witnesses of the act whole in qualif_testemunhas.
struct Casamento {
    qint64 id = 0; ///< nu_sequencia; 0: not stored yet
    TabelasRegistro tabelas;

    QVariant operator[](const char *coluna) const { return tabelas["CASAMENTO"].value(coluna); } // [] would copy the row
    QString texto(const char *coluna) const { return (*this)[coluna].toString().trimmed(); }
    qint64 termo() const { return (*this)["nu_registro"].toLongLong(); } ///< 0: not realized
    qint64 processo() const { return (*this)["nu_processo"].toLongLong(); }
    bool cancelado() const { return (*this)["cd_situacao_termo"].toInt() != registroEmVigor; }
    TipoCasamento tipo() const;
    Casamento com(const TabelasRegistro &colunas) const; ///< a copy with these values written over its own
};

Casamento leCasamento(qint64 id);           ///< its id is 0 when there is none
void completaCasamento(const Casamento &c); ///< a process that was read gets the satellite rows that it lacks in the database

// All of these tell the clerk what went wrong and store everything or nothing; after a failure `c` is as it was. Afterwards it
// holds what was stored, with its numbers. Key and registration numbers that are handed in do not count. `antes` is what the
// window gave right after loading: only what differs from it is written.

/// A new process takes key, process number, banns and, where the office counts them, its control number. One habilitated
/// elsewhere keeps the typed process number and has no banns.
bool incluiProcesso(Casamento &c);
bool incluiEspecial(Casamento &c); ///< an old record with typed numbers; a taken place only if the clerk says so
/// A term copied from the book: the rows as they are given, under the next free key. The audit row carries the movement.
bool incluiTermo(Casamento &c, const QString &movimento);
/// True for a process without term and banns that leaves the type "Habilitação  de Fora": it gets what a new one gets, and a
/// typed process number gives way.
bool recebeNumeros(const QVariantMap &gravado, const QVariantMap &muda);
/// `junto` runs in the same transaction on the databases CA and FI, for the texts of annotations.
bool alteraCasamento(Casamento &c, const TabelasRegistro &antes, const std::function<void()> &junto = {});
bool gravaTestemunhasDoProcesso(qint64 id, const QVariantMap &linha); ///< alone, of a process in force
void completaMatriculaEdital(Casamento &c); ///< before printing: stores the banns' registration number where it is missing

inline constexpr const char *pedeDataReligiosa =
    "Favor informar a DATA DO CASAMENTO RELIGIOSO NA GUIA DADOS ADICIONAIS"; ///< without it none is realized
/// What the realization needs of the window. Each may be left out.
struct TelaDaRealizacao {
    bool dataErrada = false;                             ///< the marriage date's box holds something that is no date
    std::function<void(const QString &coluna)> foca{};   ///< to a refused field, by its column in CASAMENTO
    std::function<bool()> valida{};                      ///< asked when changes are pending; false: it has told the clerk
    std::function<void()> junto{};                       ///< in the transaction, which holds FI
    std::function<void(const Casamento &novo)> mostra{}; ///< after the transaction, before the messages
};
/// Checks the process, asks all questions, and stores in one transaction the pending changes, the term, and the annotations and
/// communication numbers of the spouses' earlier records. Then it reports the success. The charge is the caller's.
bool realizaCasamento(Casamento &c, const TabelasRegistro &antes, const TelaDaRealizacao &tela = {});

/// A new, cancelled row keeps the term with its number and export marks, and the process can be realized again. False without a
/// message: it has no term in force.
bool anulaTermo(qint64 id);

/// What the charging window is given, and where ListaSelos::mostra() finds the seals: on the term; before it on the banns entry;
/// without banns on the process number and "HAB".
clsSelos::Ato atoDoCasamento(const Casamento &c, clsSelos::Momento momento = clsSelos::Momento::Avulso);
