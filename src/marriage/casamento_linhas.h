#pragma once
#include "annotations/anotacoesDoAto.h"
#include "core/records/destinos.h"
#include "marriage/casamento.h"

// What the files of marriage/casamento share. Windows need none of it.

/// The columns to write, with the remark where this office stores it. In `c` their texts become what is stored.
TabelasRegistro mudancasDoCasamento(Casamento &c, const TabelasRegistro &antes);
/// A process that was entered as habilitated elsewhere, and is none, gets the numbers of a new one. Inside the transaction, after
/// `muda` was written over the row `gravado`.
bool numeraProcessoDaqui(qint64 id, const QVariantMap &gravado, const QVariantMap &muda);
/// After the row `gravado` was altered, inside the transaction: the banns' registration number and seals follow their entry, and
/// what was charged on the process number follows the process.
bool acompanhaEdital(qint64 id, const QVariantMap &gravado);
/// The last of these alone: number, place and names as they are now.
void acompanhaProcesso(const QVariantMap &gravado, const QVariantMap &agora);
/// An alteration that gives a process its first term marries the couple: only for a clerk with that right, else she is told.
bool podeDarTermo(const QVariantMap &gravado, const TabelasRegistro &muda);
/// A record that the marriage changes: a spouse's birth or earlier marriage.
struct Anterior : Comunicacao::Destino {
    const char *pergunta;
    const char *recusado, *naoAchado; ///< for the audit row, with the record's term
};
const QList<Anterior> &anteriores();

/// What the marriage notes on those that our books hold. The clerk is asked before the transaction, and grava() writes inside it.
class NovasAnotacoes {
public:
    void pergunta(const Casamento &c, const Anterior &anterior);
    /// An alteration has led to the right record, by its number or by the spouse's name.
    static NovasAnotacoes corrigido(const Casamento &antes, const Casamento &agora, const AnotacoesDoAto &anotacoes);
    bool grava(const Casamento &casamento) const;
    void avisa(const Casamento &casamento) const; ///< after the transaction: which were not found

private:
    struct Resposta {
        const Anterior *anterior;
        bool anota;
        qint64 id; ///< 0: not found, or not to be annotated
    };
    QList<Resposta> respostas;
};
/// What the marriage has noted in our books, now that it is altered. Asks the clerk.
AnotacoesDoAto corrigeAnotacoes(const Casamento &antes, const Casamento &agora);
inline constexpr const char *alteracaoDeProcesso = "ALTERAÇÃO DE PROCESSO";
