#pragma once
#include "annotations/averbacao.h"
#include "core/records/destinos.h"

class clsPermissao;

/// What annotating and reversing need to know of the three books, beside what each tells of itself.
struct LivroAverbado {
    const LivroRegistro &registro;
    const char *tipo;               ///< "Nascimento"
    const char *letra;              ///< of its books: "A"
    QString nomes;                  ///< SQL for the columns nome, nome2, adotado, adotado2 and feminino
    const char *junta;              ///< what those columns need beside the book's own table
    QString clsPermissao::*cancela; ///< the right to take a record out of force
    bool (*podeAlterar)();          ///< the right that the book's own window asks for
    const char *estornado;          ///< the audit row's text when it is brought back
    const char *pesquisa;           ///< the code for its search
    const char *naoEncontrado;
};
const LivroAverbado &livroAverbado(Averbacao::Destino destino);

/// A record as the annotation window shows it. Of a marriage the groom comes first.
struct RegistroAverbado {
    qint64 id = 0; ///< 0: there is none
    QString termo, livro, folha, nome, nome2, adotado, adotado2;
    bool feminino = false;
};
RegistroAverbado registroAverbado(Averbacao::Destino destino, qint64 id);
/// The one in force, else the cancelled one that stands there. None, too, when several such records share the place.
RegistroAverbado registroAverbado(Averbacao::Destino destino, const QString &termo, const QString &livro, const QString &folha);
/// The same among the records in force. Where none stands in a book typed as "12", the place is looked for in "12 A", too.
RegistroAverbado registroEmVigorNoLugar(Averbacao::Destino destino, qint64 termo, const QString &livro, const QString &folha);

/// The birth of somebody who is told of by a later name, as most married women are: the one in force in that place, with that day
/// of registration and the same first name. All of it must be given, or a namesake would be noted as dead. 0: there is none.
qint64 nascimentoDeOutroNome(const QString &nome, const QVariant &termo, const QVariant &livro, const QVariant &folha,
                             const QDate &registro);
/// Whether the record found in the place of an earlier one is that person's own, and not one that a mistyped number has found.
/// `ato` is the row of the marriage or death that refers to it.
bool eDaPessoa(const RegistroAverbado &achado, const Comunicacao::Destino &anterior, const QVariantMap &ato);
bool temCartorio(const Comunicacao::Destino &anterior, const QVariantMap &ato); ///< in either list of offices
/// Clerks leave the office of an earlier record empty where it is this one. If that person's record stands here, `ato` gets our
/// code.
void completaCartorio(const Comunicacao::Destino &anterior, QVariantMap &ato);

enum class Estorno { Feito, NaoCancelado, Falhou };
/// Brings a cancelled record back into force, with its audit row. Where another one stands in its place by now, the clerk
/// decides.
Estorno estornaCancelamento(Averbacao::Destino destino, qint64 id);
