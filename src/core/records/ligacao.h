#pragma once
#include <QMap>
#include <QVariant>

class QWidget;

/// How a column keeps what its control shows.
enum class Forma {
    Texto,   ///< trimmed
    Branco,  ///< with one blank behind: an empty one is " "
    Numero,  ///< the number that the text begins with; 0 without one
    Indice,  ///< place in the list; -1 without a choice
    TipoDoc, ///< the same; the last kind of identity document is 99
    Marca,   ///< 1 or 0
    SN,      ///< "S" or "N", of a tick or of a list with "Não" and "Sim"
    Data,    ///< of a date box; Null while it is none
    Mascara, ///< a masked box's text as it stands; Null while it is empty
    Cpf,     ///< the same, but " " while it is empty
};

/// One column and its control. A registration window holds one list a table: it loads, stores and empties by it.
struct Ligacao {
    const char *coluna;
    QWidget *controle;
    Forma forma = Forma::Branco;

    QVariant valor() const;                   ///< for the database
    void mostra(const QVariant &valor) const; ///< what the database holds
    void esvazia() const;
};
using Ligacoes = QList<Ligacao>;

QVariantMap valores(const Ligacoes &campos); ///< column by column, for the database
void carrega(const Ligacoes &campos, const QVariantMap &linha);
void esvazia(const Ligacoes &campos);

/// The act's tables, one row each. A window holds one list of them.
struct Tabela {
    const char *nome;
    Ligacoes campos;
};
using Tabelas = QList<Tabela>;
QMap<QString, QVariantMap> valores(const Tabelas &tabelas); ///< table by table
void carrega(const Tabelas &tabelas, const QMap<QString, QVariantMap> &linhas);

/// The act's row in one of its tables, by the columns' names in the schema; empty when there is none.
QVariantMap leLinha(const char *tabela, qint64 id, const char *chave = "ID");
/// The writers stand inside the caller's transaction.
bool incluiLinha(const QString &tabela, const QVariantMap &valores);
/// Writes what the clerk has changed between the two, for others may have stored the rest anew since she saw it. False: the row
/// is gone.
bool alteraLinha(const QString &tabela, const QVariantMap &chave, const QVariantMap &antes, const QVariantMap &agora);
/// Included where it is missing.
bool gravaLinha(const char *tabela, qint64 id, const QVariantMap &valores, const char *chave = "ID");
