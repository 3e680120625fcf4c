#pragma once
#include "core/records/diasDoCasamento.h"
#include "core/records/listas.h"
#include "core/windows/clsFaixa.h"
#include "platform/clsBaseRc.h"

/// A marriage or a death is told to the offices that hold the earlier records of its people, so that they annotate them.
namespace Comunicacao {
using Linha = clsRegistros::Linha;

enum class Ato { Casamento, Obito };
enum class Pessoa { Noivo, Noiva, Falecido };
enum class Conjuges { Noivo, Noiva, Ambos }; ///< whose communications the clerk wants
enum class Para { Outros, Proprio };         ///< letters to other offices, or the list of what our own books must take

/// Where the acts of a kind are kept.
struct Livro {
    QString sigla; ///< in file names, folders and tags
    Banco banco;
    const char *tabelas;     ///< the act with the satellite that its communications need
    const char *carimbada;   ///< the table that takes their numbers and dates
    const char *chave, *dia; ///< periods select by this day
    const char *situacao;    ///< 0 or Null: in force
    const char *ordem, *log;
};
const Livro &livro(Ato ato);

/// One of the six earlier records, as columns of the marriage or death. The stores use these as keys, so they are
/// spelled as in the schema.
struct Destino {
    Pessoa pessoa;
    bool nascimento;                 ///< else a marriage
    const char *nome;                ///< of the person
    const char *cartorio, *nacional; ///< its office in our address book, and by its national number; the two never mix
    const char *termo, *livro, *folha, *data;
    const char *numeroDaCarta, *numeroDoAviso;
    const char *noLog, *naGrade, *nasImpressas, *naListaPropria; ///< what each calls it

    QString letra() const { return nascimento ? "N" : "C"; }
};
QList<Destino> destinos(Ato ato, Conjuges de = Conjuges::Ambos); ///< of each person the birth first
Destino nascimentoDe(Pessoa pessoa);
Destino casamentoDe(Pessoa pessoa);

/// What leaves the office tells only of records in force; reports of what was sent keep the cancelled ones.
enum class Situacao { EmVigor, Qualquer };
/// All columns of the acts, with their key as `chave` and the book's day as `dia`; the conditions may name these two. `mais`
/// joins a further table. A failure ends the action.
clsRegistros seleciona(Ato ato, Situacao situacao, const QList<Condicao> &condicoes, const QString &ordem = {},
                       const QString &mais = {});
/// At least one of the records fits: `teste` is SQL with %1 for the record's column.
Condicao algum(const QList<Destino> &destinos, const char *Destino::*coluna, const QString &teste);
inline const Condicao comTermo{"nu_registro > 0", {}}; ///< a marriage process has none before it is realized
Condicao doTipo(TipoCasamento tipo);
/// Writes a communication's number and today's date on the act. Inside the caller's transaction.
void carimba(Ato ato, qint64 chave, const char *colunaDoNumero, qint64 numero, const char *colunaDoDia);

QString diaDe(const Linha &linha, const char *coluna); ///< dd/mm/yyyy without a time; a text date as it is stored
/// The same of the ceremony or the registration of a marriage. `unica` is the field's column where there is a single day.
QString diaDe(const Linha &casamento, DiaDoCasamento qual, const char *unica);
qint64 numeroDe(const Linha &linha, const char *coluna); ///< Null, and the -1 of "no office", are 0
Ob::Sexo sexoDe(const Linha &obito);

/// What the windows with a range of numbers or days say of a bad one.
inline const clsFaixa::Recusas faixaRecusada{.numerosInvertidos = "Termo inicial maior que final \nVerifique!",
                                             .zero = {},
                                             .datasErradas = "Datas incorretas\nVerifique!",
                                             .datasInvertidas = "Data inicial maior que data final!\nVerifique!"};

/// The numbers under which the messages report a failure.
enum Erro { SemLista = 1, ArquivoNaoGravado };
inline QString naoGravado(const QString &caminho) { return "Não foi possível gravar o arquivo " + caminho; }
} // namespace Comunicacao
