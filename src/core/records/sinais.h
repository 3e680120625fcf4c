#pragma once
#include <QString>

// What windows and clerks store in place of a text, or beside it. Whoever reads such a column for a paper, a file or another book
// asks here, so that a sign means the same to all of them. A window still shows what is stored.

/// Crosses a field out: there is nothing to say.
inline constexpr const char risco[] = "//";
inline bool riscado(const QString &texto) { return texto.trimmed() == QLatin1String(risco); }
/// Without outer blanks; nothing for a field that was crossed out.
inline QString semRisco(const QString &texto) { return riscado(texto) ? QString() : texto.trimmed(); }

/// In place of a state, for a place abroad. Papers leave it out.
inline constexpr const char exterior[] = "ET";
inline QString semExterior(const QString &uf)
{
    const QString sigla = uf.trimmed();
    return sigla.compare(QLatin1String(exterior), Qt::CaseInsensitive) == 0 ? QString() : sigla;
}

/// A column without either sign, for a list that is printed as the database gives it.
inline QString sqlSemSinal(const char *coluna)
{
    return QString("nullif(nullif(trim(%1), '%2'), '%3')").arg(coluna, risco, exterior);
}

/// Behind the name of a spouse who keeps it: "ANA REIS  (SEM ALTERAÇÃO)".
inline bool semAlteracao(const QString &texto) { return texto.contains("SEM ALTERA", Qt::CaseInsensitive); }
/// A spouse's name after the marriage, from what its box holds. An empty box, or one that was crossed out, gives none.
inline QString nomeDeCasado(const QString &adotado, const QString &anterior)
{
    return semAlteracao(adotado) ? anterior.trimmed() : semRisco(adotado);
}
/// The same for a list, of two columns.
inline QString sqlNomeDeCasado(const char *adotado, const char *anterior)
{
    return QString("iif(%1 LIKE '%SEM ALTERA%', %2, nullif(trim(%1), '%3'))").arg(adotado, anterior, risco);
}
/// The name that the spouse bears now, also where the box is empty.
inline QString nomeAtual(const QString &adotado, const QString &anterior)
{
    const QString nome = nomeDeCasado(adotado, anterior);
    return nome.isEmpty() ? anterior.trimmed() : nome;
}

/// Whether a name or a time only says that nobody knows it: "IGNORADA", "PAIS IGNORADOS", "desconhecido".
inline bool desconhecido(const QString &texto)
{
    return texto.contains("IGNORAD", Qt::CaseInsensitive) || texto.contains("DESCONHECID", Qt::CaseInsensitive);
}

/// The same as a condition on a column.
inline QString sqlDesconhecido(const char *coluna)
{
    return QString("(%1 LIKE '%IGNORAD%' OR %1 LIKE '%DESCONHECID%')").arg(coluna);
}

/// An address without the full stop with which a new birth stores its mother's.
inline QString semPontoFinal(const QString &endereco)
{
    const QString rua = endereco.trimmed();
    return rua.endsWith('.') ? rua.chopped(1).trimmed() : rua;
}

/// Why there is no declaration of a birth or a death, where a reason stands in place of its number: "testemunhas qualificadas",
/// however it was typed. Nothing for a number.
QString motivoSemDeclaracao(const QString &guardado);
/// The same as a certificate says it, with "não há"; of an adoption that alone.
QString semDeclaracaoNaCertidao(const QString &guardado);
QString palavraSemDeclaracao(const QString &guardado); ///< the same as the lists spell it: "TESTEMUNHAS QUALIFICADAS"
bool falaDeAdocao(const QString &texto);               ///< no certificate may tell that a child was adopted
