#pragma once
#include "fees_seals/selo.h"
#include <QDate>
#include <QMap>
#include <QVariant>
#include <optional>
#include <stdexcept>

/// One record with its satellite rows. Columns are named "table.column" or "column", in any case.
class RegistroModelo {
public:
    void junta(const QString &tabela, const QVariantMap &linha);
    bool aberto() const { return !colunas.isEmpty(); }
    QStringList nomes() const { return colunas.keys(); }
    bool tem(const QString &nome) const;
    QVariant valor(const QString &nome) const; ///< a wrong table still finds its column; invalid: there is none
    QString texto(const QString &nome) const;  ///< empty, too, when the clerk struck the field out: "//"

private:
    QVariantMap colunas;
};

/// A registry book's opening or closing term, as typed.
struct TermoLivro {
    QString livro, folhas, tipo, termoInicial, termoFinal;
    QDate emissao;
};

/// The month's free acts, each list by term.
struct AtosGratuitos {
    struct Ato {
        qint64 termo;
        QString livro;
        QDate data;
    };
    QDate fim; ///< of the period
    QList<Ato> nascimentos, obitos, natimortos;
};

struct FrasesModelo;

/// What the window that prints hands over.
struct FontesModelo {
    RegistroModelo nascimento, casamento, obito;
    RegistroModelo testemunhas, testemunhasProcesso; ///< of the marriage
    QMap<QString, RegistroModelo> livroE;            ///< by table, in lower case: "e_ausencia"
    QMap<QString, RegistroModelo> cartorios;         ///< "pRsCartNoivo", "pRsObiNa" ...
    QStringList averbacoes, nomesAverbacoes;         ///< texts and names of the marked annotations
    QList<Selo> selos;                               ///< the marked ones in their order
    QList<Selo> selosListados;                       ///< of a marriage: all that its window lists
    QString juntaSelos = ",  ";                      ///< between their codes; the second copy of a birth has ","
    QString etiquetaLivro;                           ///< the book that gets a label: "012 A"
    TermoLivro termoLivro;
    std::optional<AtosGratuitos> gratuitos; ///< without them their fields stay
    QString recebiDe;                       ///< who pays, as typed; empty: the child

    /// What the sentences are made of, by the kind of record. It is worked out once a model, and goes with its end.
    mutable QHash<const FrasesModelo *, QHash<QString, QString>> palavras = {};
};

/// A field cut into its parts, all plain text.
struct ContextoCampo {
    QString nome, prefixo, sufixo, alternativa, alternativa2, opcao;
};

enum class Enfeite { QuandoHa, Sempre, Nenhum }; ///< when prefix and suffix stand around the value
enum class Maiusculas { Nao, Valor, Tudo };      ///< what "fxMaiusculo(" turns into capitals

struct FuncaoModelo {
    QString nome;
    /// Nothing: the field stays. One that picks among the parts of the field returns them in its text, with Enfeite::Nenhum.
    std::optional<QString> (*calcula)(const ContextoCampo &, const FontesModelo &);
    Enfeite enfeite = Enfeite::QuandoHa;
    Maiusculas maiusculas = Maiusculas::Nao;
};
const QList<FuncaoModelo> &funcoesModelo(); ///< all subjects' functions, joined in funcoes.cpp

enum class Destino { Rtf, Xml }; ///< Xml: plain text, which its writer escapes
/// A slip in the model that ends the print: a part opened and not closed, an option or a code that is no number.
struct ErroModelo : std::runtime_error {
    explicit ErroModelo(const QString &campo = {}) : std::runtime_error(campo.toStdString()), campo(campo) {}
    QString campo;
};
/// The model is right, but the record must not be printed through it yet: the reason, for the clerk.
struct RecusaModelo : std::runtime_error {
    explicit RecusaModelo(const QString &motivo) : std::runtime_error(motivo.toStdString()), motivo(motivo) {}
    QString motivo;
};
/// A model, or some of its lines, with its fields and gender choices replaced.
QString MesclaLinhaModelo(QString modelo, const FontesModelo &fontes, Destino destino);
/// A model without the lines that hold the mark "fxSaltaLinha 20". On the lower half of the sheet, where a second term begins,
/// empty ones take their place: as many as the mark says, less two.
QString saltaLinhas(QString modelo, bool embaixo);

QString semTabela(const QString &nome);                                  ///< a column without its table, in lower case
QString DataHoraPorExtenso(const QVariant &valor, const QString &opcao); ///< opcao: "!3!", or "" for the value alone
/// The words for a coded column, "" for an unknown code; nothing: the column has no codes.
std::optional<QString> TextoCodigoNA(const QString &coluna, const RegistroModelo &nascimento);
std::optional<QString> TextoCodigoOB(const QString &coluna, const RegistroModelo &obito);
std::optional<QString> TextoCodigoCA(const QString &coluna, const RegistroModelo &casamento);
