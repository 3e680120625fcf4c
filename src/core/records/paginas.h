#pragma once
#include "core/records/registro.h"
#include "core/records/tiposLivroE.h"

// Scanned pages know their act by its own key (mdFuncoes::ChavePropria), whatever becomes of its term. Under a term and book
// (mdFuncoes::ChaveImagem) lies a page whose act is not there: scanned before it was typed, or left by one that is gone. An act
// without a page of its own shows that one. It stays there for whoever has that term in the end, and its row names the typed page
// (FOLHA). Older pages lie there, too, without it, and go to their act when it moves or another one comes.

/// The acts of one kind, and the table of their images.
struct AtosDigitalizados {
    QString imagens;
    const char *tabela, *id, *termo, *livro, *folha;
    const char *situacao = "0"; ///< book E keeps no cancelled acts

    AtosDigitalizados(const LivroRegistro &livro);
    AtosDigitalizados(const DadosLivroE &tipo);
};

struct AtoNoTermo {
    qint64 id;
    QString termo, livro, folha;
    bool emVigor;
};
/// Whatever their page, the latest one in force last. Compared by number: "12" is "012 A", and "12 AUX" another book.
QList<AtoNoTermo> atosNoTermo(const AtosDigitalizados &atos, const QString &termo, const QString &livro);

// Inside a transaction on LivroE. A place is a row with its term and book.

/// From one key to another, each side where that one is free. What was scanned for a place stays there.
void mudaPaginas(const QString &imagens, qint64 de, qint64 para);
/// Before an act leaves a place or enters it: what lies there becomes the page of the only act that has it. What was scanned for
/// the place does so only where that act is on the typed page, and the one that enters is not.
void fixaPaginas(const AtosDigitalizados &atos, const QVariantMap &lugar);
/// After an act's row has gone: whoever types it again finds its pages, unless another act would show them.
void devolvePaginas(const AtosDigitalizados &atos, const QVariantMap &excluido);
