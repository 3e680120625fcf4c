#pragma once
#include "annotations/averbacao.h"

/// What a marriage or a death notes on the earlier records of its people in this office.
struct TextosDoAto {
    Banco banco = Banco::FI;
    qint64 id = 0;      ///< its key: other acts may share its place
    qint64 termo = 0;   ///< 0: it has noted nothing yet
    QString fim;        ///< names the act's place: all its notes have it, and are found by it
    QStringList textos; ///< of a marriage first the groom's, then the bride's
};

TextosDoAto textosDoObito(const QVariantMap &ob);
TextosDoAto textosDoCasamento(const TabelasRegistro &tabelas); ///< "CASAMENTO" and "CA_COMPLEMENTO"

/// A note is a legal text, perhaps printed, and nothing else ties it to its act. When the act changes, each note follows only if
/// the clerk says so: she is asked before the act's transaction, and grava() writes inside it.
class AnotacoesDoAto {
public:
    using Registro = std::pair<Averbacao::Destino, qint64>;

    /// The act goes out of force, or leaves its book.
    static AnotacoesDoAto desfaz(Averbacao::Destino ato, qint64 id);
    /// The act is corrected. `abandonados` are the records to which it referred by mistake.
    static AnotacoesDoAto corrige(const TextosDoAto &antes, const TextosDoAto &agora, const QList<Registro> &abandonados);
    void grava() const; ///< with rows in the act's log; the transaction is on FI, too

    /// Whether the record bears a note of the act that grava() does not delete.
    bool anotou(const TextosDoAto &ato, const Registro &registro) const;

private:
    struct Mudanca {
        qint64 id;
        QString texto; ///< none: the note is deleted
        QString movimento;
    };
    struct Nota;
    static QList<Nota> procura(const TextosDoAto &ato, const QList<TextosDoAto> &outros);
    static void deixa(QList<Nota> &notas, const TextosDoAto &ato, const TextosDoAto &outro);
    bool exclui(const Nota &nota);
    void corrige(const Nota &nota, const QString &texto);

    Banco banco = Banco::FI;
    qint64 termo = 0;
    QList<Mudanca> mudancas;
};
