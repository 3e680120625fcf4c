#pragma once
#include "core/Pessoa.h"

/// What a code asks of a book's search.
struct Entrega {
    enum class Papel {
        Registrado, ///< the person as registered
        Homem,      ///< as a father or groom
        Mulher,     ///< as a mother or bride
        Pais        ///< the record's couple become the parents of a new child
    };
    enum class AposNao { EscolheOutro, Fecha };

    QString codigo;
    Papel papel;
    QString pergunta = {}; ///< ends the question that is asked first; none without it
    AposNao aposNao = AposNao::EscolheOutro;

    bool confirmada() const; ///< asks the clerk
};

const Entrega &entregaDe(Banco livro, const QString &codigo); ///< an unknown code ends the procedure with an error report

std::optional<Pessoa> pessoaDoNascimento(qint64 id, Entrega::Papel papel); ///< nothing: there is no such birth
