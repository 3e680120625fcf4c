#pragma once
#include "fees_seals/clsSelos.h"
#include "fees_seals/emolumentos.h"
#include "fees_seals/selo.h"

enum class Etiqueta { Reconhecimento, Autenticacao }; ///< the notary's two label windows

/// What a label window of the notary charges.
struct AtosNotas {
    Etiqueta FormNotasChamador = Etiqueta::Reconhecimento;
    int quantidade = 1; ///< seals: the copies, in a recognition those of all clients
    QString observacao;
    QList<qint64> clientes;                               ///< of a recognition
    QString firmaTipo;                                    ///< "A", "S" or "P"
    QList<Selo> reutiliza;                                ///< in place of the next ones
    clsSelos::Registrado cliente = {TipoRegistro::Notas}; ///< for the receipt; an authentication names nobody
    bool autenticacao() const { return FormNotasChamador == Etiqueta::Autenticacao; }
};

/// What its labels tell of the charge.
struct SelosNotas {
    QList<Selo> selos;  ///< as they were stamped, in order
    Emolumentos porAto; ///< what was paid for each of them, now or before
};
