#pragma once
#include "core/records/Pessoa.h"

/// What a code asks of a book's search.
struct Entrega {
    enum class Papel {
        Registrado, ///< the person as registered
        Homem,      ///< as a father or groom
        Mulher,     ///< as a mother or bride
        Pais        ///< the record's couple become the parents of a new child
    };
    enum class AposNao { EscolheOutro, Fecha };
    /// What a spouse is wanted as. It decides which of her names counts, and what else of the marriage goes with her.
    enum class Como {
        Hoje,          ///< under her present name, like her partner
        Genitor,       ///< of a newborn
        Nubente,       ///< she marries again
        Falecido,      ///< in the book of deaths
        FalecidoFora,  ///< in the transcription of a death abroad
        Registro,      ///< the couple as the term names them
        DestinoDeSelo, ///< the place under which the marriage's seals are listed
    };

    QString codigo;
    Papel papel;
    QString pergunta = {}; ///< ends the question that is asked first; none without it
    AposNao aposNao = AposNao::EscolheOutro;
    Como como = Como::Hoje;

    bool confirmada() const; ///< asks the clerk
};

const Entrega &entregaDe(Banco livro, const QString &codigo); ///< an unknown code ends the procedure with an error report

std::optional<Pessoa> pessoaDoNascimento(qint64 id, Entrega::Papel papel); ///< nothing: there is no such birth
/// Nothing: there is no such marriage. When it gives the parents of a child, the clerk is offered its annotations.
std::optional<Pessoa> pessoaDoCasamento(qint64 id, const Entrega &entrega, QWidget *dono = nullptr);

/// Whether the record's annotations or its free text tell of an event: she no longer has the civil status of its day.
bool anotado(Banco livro, qint64 id, const QString &textoLivre, const char *evento);
Informado informado(const QVariant &valor); ///< a stored value as a control shows it; nothing for an empty or struck one
