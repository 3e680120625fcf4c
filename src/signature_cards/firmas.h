#pragma once
#include "core/records/Pessoa.h"
#include <QDate>
#include <QVariantMap>
#include <optional>

/// Holders of signature cards, their cards and representatives, without a window. What stores says false, or 0, after the clerk
/// has been told why.
namespace Firmas {
inline constexpr const char *pastaDasMatrizes = "C:\\Vessora\\RegistroCivil\\Notas\\Matriz";
inline constexpr const char *semCpf = "99999999999"; ///< any number of persons may carry it

/// A size of label.
struct Tamanho {
    const char *codigo, *pasta;
    int largura; ///< of its delivered templates, in characters
    bool variosClientes;
};
inline constexpr Tamanho tamanhos[] = {
    {"1", "89x36", 50, false}, {"2", "89x48", 50, false}, {"3", "107x36", 60, true}, {"C", "custom", 50, false}};

/// As they are in an office without a row of parameters.
struct Parametros {
    bool VencimentoRepresentante = true, ImagemNoBanco = true;
    QString DiretorioEtiquetas, DiretorioImagem, IdModeloEtiqueta;

    const Tamanho &tamanho() const;
    QString pastaEtiquetas() const; ///< of the size's templates, with a backslash at its end
};
Parametros CarregaParametros(); ///< from the database each time: another workstation may have changed them

bool poeEscrevente(const QString &codigo); ///< makes her the signing clerk; false: there is no such one
void CarregaEscrevente();                  ///< the workstation's, or else the one with the lowest code

inline bool sim(const QVariant &marca) { return marca.toString().trimmed().toUpper() == "S"; }

QVariantMap leCliente(qint64 codigo); ///< empty: there is none
qint64 incluiCliente(const QVariantMap &valores);
bool alteraCliente(qint64 codigo, const QVariantMap &antes, const QVariantMap &agora);
bool excluiCliente(qint64 codigo);           ///< with cards, images and representations
std::optional<Pessoa> pessoa(qint64 codigo); ///< for an order, whose book is the CPF or CNPJ

QVariantMap leCartao(qint64 cliente); ///< the holder's first one, or empty
qint64 proximoCartao();               ///< a free number, which no other workstation is offered
bool incluiCartao(qint64 cliente, qint64 numero, const QVariantMap &valores, const QByteArray &imagem);
bool alteraCartao(qint64 numero, const QVariantMap &antes, const QVariantMap &agora);
bool excluiCartao(qint64 numero);
bool gravaImagem(qint64 cartao, const QByteArray &imagem); ///< in place of the one that it has

/// A line in the list of a recognition.
struct Signatario {
    qint64 codigo = 0, cartao = 0;
    QString nome, documento; ///< the CPF or CNPJ as it is stored
    bool empresa = false, soEmConjunto = false;
    QString documentoFormatado() const;
};
/// The person, or the company and behind it those who may sign for it today. Empty: the clerk has been told why not.
QList<Signatario> signatarios(qint64 cliente);
QString ValidaRepresentantes(const QList<Signatario> &lista); ///< why the company in it cannot sign so, or ""
} // namespace Firmas
