#pragma once
#include "annotations/anotacoesDoAto.h"
#include "death/obito.h"

// A death is noted in the margin of the person's birth and marriage: by us where we hold them, else by the office that we tell.

/// What the clerk has decided about the earlier records of this office.
struct Anotacoes {
    QList<Averbacao> confirmadas; ///< still without their text, which names the death's place
    QStringList auditoria;        ///< of those that she declined or that were not found

    /// Before the store, about the references that differ from `antes`. A mistyped number must not mark a living person dead: she
    /// reads the name that was found. A reference without an office gets our code if it leads to the deceased's own record.
    static Anotacoes pergunta(Obito &obito, const TabelasRegistro &antes);
    bool grava(const Obito &gravado) const; ///< in the store's transaction
};

/// What the death `antes` has noted by mistake, now that it reads `agora`: rows of OBITO. Asks the clerk.
AnotacoesDoAto corrigeAnotacoes(const QVariantMap &antes, const QVariantMap &agora);

/// Gives a number to each communication that names an office and has none. Inside a transaction on RC and OB.
bool numeraComunicacoes(const Obito &gravado);
