#pragma once
#include "core/Seguranca.h"
#include "core/campos.h"
#include "exports/statistics/trimestre.h"

namespace Ibge {
/// One selected act, as the lines of both layouts read it.
struct Ato {
    Tipo tipo;
    clsRegistros::Linha linha;
    const Codigos &codigos;

    QString operator[](const QByteArray &coluna) const { return campoDe(linha, coluna); } ///< "" for Null and blanks
    bool nulo(const QByteArray &coluna) const { return linha.valor(coluna).isNull(); }
    static constexpr int semCodigo = -1;
    int codigo(const QByteArray &coluna) const;    ///< a number, or a place in a window's list
    QDate data(const QByteArray &coluna) const;    ///< invalid, too, when a part of it is unknown
    QString limpo(const QByteArray &coluna) const; ///< by semSinais()

    qint64 termo() const { return (*this)["termo"].toLongLong(); }
    qint64 livro() const; ///< its number, without the letters
    bool anulado() const;
    QDate diaDaMorte() const; ///< that of the registration where it is unknown
};

QString semSinais(const QString &texto); ///< capitals without accents and punctuation
inline QString aDireita(const QString &texto, int largura, QChar enchimento = ' ')
{
    return Seguranca::CompletaEsquerda(texto, largura, enchimento);
}
/// With zeros before it; a longer number loses its first digits.
inline QString emDigitos(qint64 numero, int largura) { return Seguranca::CompletaEsquerda(numero, largura, '0'); }
/// The institute's digit for a place in a list: `digitos` has one for each place. Any other value is "9", unknown.
inline QString digitoDe(int codigo, QStringView digitos)
{
    return codigo >= 0 && codigo < digitos.size() ? digitos[codigo] : QChar('9');
}

// The digits for digitoDe() that both layouts share. The places are those of the lists in the birth and death windows.
QString digitoDaGravidez(int gemeos);
inline constexpr QStringView sexosDoNascimento = u"12", sexosDoObito = u"912", causasDaMorte = u"912";
inline constexpr QStringView unidadesDeIdade = u"42130942130", estadosCivisDoFalecido = u"92763145";
inline constexpr QStringView locaisSemViaPublica = u"1939295";

struct Linha2015 {
    QString texto;         ///< without the office's key and the quarter, which the caller puts before it
    QString strFaltaDados; ///< a line for each thing that the act lacks
};
Linha2015 linha2015(const Ato &ato);
QString linha2006(const Ato &ato); ///< without the quarter, which the caller puts before it

bool casamentoAuxiliar(const Ato &casamento); ///< it stands in book B AUX: by its registration number, else by its book's letters
} // namespace Ibge
