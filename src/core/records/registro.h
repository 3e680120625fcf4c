#pragma once
#include "core/condicao.h"
#include "platform/clsRegistros.h"
#include "platform/clsTransacao.h"
#include <QMap>
#include <QVariant>
#include <functional>

// What the books of births, marriages and deaths do alike, without a window. A book describes itself in a LivroRegistro.

/// A record's values: table by table, column by column.
using TabelasRegistro = QMap<QString, QVariantMap>;

/// As the records keep it. Only one in force is altered, charged and printed.
enum SituacaoRegistro { registroEmVigor, registroCancelado, registroOmitido };

/// The book's digit in the national registration number.
enum class TipoLivro { Nascimento = 1, Casamento, CasamentoReligioso, Obito, Natimorto, Proclamas, LivroE };

enum class Lugar {
    Proximo,  ///< the counters give term, book, page, side and position
    Digitado, ///< the clerk has typed them; of the counters only the key moves
};

/// Columns are spelt as in the schema. Every book calls its book and page nu_livro and nu_folha.
struct LivroRegistro {
    struct Tabela {
        const char *nome;
        const char *erro;        ///< what the clerk reads when its row cannot be written
        bool textoLivre = false; ///< its texts keep their lines and apostrophes
    };
    /// A column with the code of the city or profession that another column names.
    struct Codigo {
        const char *tabela, *codigo, *nome;
        const char *uf = nullptr; ///< none: a profession
    };

    Banco banco;
    Banco tambemAltera = Banco::FI; ///< a further database that an alteration locks
    const char *chave, *termo, *situacao;
    const char *data;      ///< the day whose year stands in the registration number
    const char *nome;      ///< who is registered: a column, or SQL over several
    QList<Tabela> tabelas; ///< one row each under the same key; the first is the act's own
    QList<Codigo> codigos;
    std::function<TipoLivro(const QVariantMap &ato)> tipo;
    const char *numeroNoLog = nullptr; ///< the column that an alteration's audit row names, where that is not the term
    const char *tituloDoErro = "";     ///< of the box that tells of a row that cannot be written

    const char *tabela() const { return tabelas[0].nome; } ///< the act's own
};

// Storing. Whatever returns false has told the clerk why and has stored nothing. `ato` is the row of the book's first table.

/// The columns that differ from `antes`, and the codes that follow from them. In `agora` their texts become what is stored.
TabelasRegistro mudancas(const LivroRegistro &livro, TabelasRegistro &agora, const TabelasRegistro &antes);
/// Inside the caller's transaction. Rows that are missing are included.
bool gravaTabelas(const LivroRegistro &livro, qint64 id, const TabelasRegistro &muda);
/// The search outside this program knows the record as it was: the next update of its index has it again. In the caller's
/// transaction.
void voltaAoIndice(const LivroRegistro &livro, qint64 id);
bool erroGravando(const QString &texto,
                  const QString &titulo = {}); ///< undoes the open transaction and tells the clerk; always false

/// Runs `insere` in one transaction on the book's database and another. A typed place must be complete, and gets a second record
/// only if the clerk says so.
bool incluiRegistro(const LivroRegistro &livro, const QVariantMap &ato, Lugar lugar, Banco tambem,
                    const std::function<bool()> &insere);
/// Writes `muda` and the audit row in one transaction on the book's database and FI; `junto` runs in it, too, when `ato` has its
/// registration number. Refuses a record that was deleted or cancelled meanwhile, asks before it takes another record's place and
/// for a reason when the national centre holds the record, and takes the seals along to a new place.
bool alteraRegistro(const LivroRegistro &livro, qint64 id, QVariantMap &ato, const TabelasRegistro &muda,
                    const QString &movimento, const std::function<bool()> &junto = {});

// The place in the book

bool lugarCompleto(qint64 termo, const QString &livro, const QString &folha); ///< false: "Livro em branco!" or the like was said
bool lugarCompleto(const LivroRegistro &livro, const QVariantMap &ato);
/// SQL that compares two books or pages. They are the same however they are typed: blanks, leading zeros and case don't count,
/// so that "2a" is the book "002 A". `operador` is "=" or "<>".
QString comparaNumero(const QString &coluna, const QString &valor, const QString &operador = "=");
/// The acts of a book, for its index. From primeiroDia until today it is the whole book, with the acts that have no date.
Condicao noLivro(const LivroRegistro &livro, const QString &numero, const QDate &inicio, const QDate &fim);
inline const QDate primeiroDia(1900, 1, 1);
/// `sql` selects from the book's table and ends in WHERE or AND; `valores` are term, book and page, and behind them its own from
/// ?4 on. When several records fit, those spelled as typed count.
clsRegistros procuraNoLugar(const LivroRegistro &livro, const QString &sql, const QVariantList &valores);
/// "Registro já cadastrado!" with the name of another record in that place, or "".
QString jaCadastrado(const LivroRegistro &livro, const QVariantMap &ato, qint64 menosEste = 0);
/// Runs `escreve` in one transaction. Where `ocupado` tells of another record in that place, the clerk is asked first.
bool gravaNoLugar(std::initializer_list<Banco> bancos, const std::function<QString()> &ocupado,
                  const std::function<bool()> &escreve);
/// Selects an act's rows in SE_SELOS. Seals know it by its place alone, as it is spelled. Where another act spells its own alike,
/// only those are its own whose observation names it and not the other. The names are read from the database.
enum class OutrosAtos { Todos, EmVigor };
Condicao selosDoAto(const LivroRegistro &livro, const QVariantMap &ato, OutrosAtos outros);
/// They move with their act. Inside a transaction on FI.
void mudaSelos(const LivroRegistro &livro, const Condicao &selos, const QVariantMap &agora);
void mudaSelos(const LivroRegistro &livro, const QVariantMap &antes, const QVariantMap &agora); ///< all that stand in the place
/// A book number typed without its letters ("A", "C AUX") gets them, where the office wants that.
QString comLetra(const QString &livro, const QString &letras);

/// The next free place of a book whose sheets hold one, two or four terms.
struct ProximoLugar {
    qint64 Registro = 0;
    int Livro = 0, Folha = 0;
    QString FrenteVerso; ///< "Frente" or "Verso"
    int Posicao = 0;     ///< on the sheet: 1 and 2 in front, 3 and 4 on the back

    int RegsFolha = 0, Folhas = 0; ///< terms on a sheet, sheets in a book
    bool soFrente = false;         ///< the backs stay empty

    /// To the place behind this one. With `reserva` a book's last place is left to its closing term, and the next book's first
    /// place to its opening term.
    void avanca(bool reserva);
    QString livro(const QString &letras) const; ///< "012 A"
    QString folha() const;                      ///< "034", or "034 V" on the back
};

/// Where a book's counters and terms stand. The caption takes term, book, page and name.
struct UltimoTermo {
    Banco banco;
    const char *contadores, *tabela, *termo, *letra, *legenda;
};
/// The caption that names the term before the next one; "" after the clerk was told that there is none.
QString ultimoTermo(const UltimoTermo &livro);

// The national registration number

/// Shown until a record has its number.
inline constexpr const char *semMatricula = "99999999999999999999999999999-99";

QVariant novaMatricula(const LivroRegistro &livro, const QVariantMap &ato); ///< Null while the act has no date
/// The number that an altered record gets. The stored one is made anew when it is ill-formed, when the place or the date has
/// changed, and when it differs and the record has neither gone to the national centre nor come from another office. The log
/// knows an import by the record's term: banns, which have a number of their own, give their marriage's as `termo`.
QVariant matriculaAlterada(const LivroRegistro &livro, const QVariantMap &gravado, const QVariantMap &agora,
                           std::optional<qint64> termo = {});

// Before a certificate is printed
bool temMatricula(const QString &matricula); ///< false: the clerk was told to confirm first
void avisaSobreMatricula();                  ///< who answers for the number, and what to check in it

QStringList errosDaHora(const QString &hora); ///< of a masked "hh:mm"; an empty one and "IG" are right
