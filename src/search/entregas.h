#pragma once
#include <QList>
#include <QString>

/// Hands a birth to the open window that the code names: "NAPAI", "ANAS" ... False: the search stays open for another choice.
bool entregaNascimento(const QString &codigo, qint64 id);

/// What a code fills: a row for each window.
struct Entrega {
    enum Papel {
        Registrado, ///< the person as registered
        Homem,      ///< as a father or groom
        Mulher,     ///< as a mother or bride
        Irmao       ///< the person's parents become those of another child
    };
    QString codigo;
    QString pergunta; ///< ends the question that is asked first; none without it
    QString janela;   ///< must be open; that of a code's further rows is loaded hidden
    Papel papel;
    QString campos;        ///< value=control, in the order of writing. The first one tells whose data the window shows
    QString cartorio = {}; ///< target for our own office, which holds the record
};
QList<Entrega> entregasDeNascimento();
