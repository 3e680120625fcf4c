#pragma once
#include "platform/clsRegistros.h"

// Records as lines of the files that public bodies read. Those files have one byte a character, and no value may change the
// length of a line or its number of fields. Clean a value and put it in capitals before it is handed in: both change its length.

/// A column without outer blanks. Null, also of a number, an empty mask such as "__/__/____" and what was crossed out are "". A
/// spouse who keeps her name has it also after the marriage. A date is what dataSabida() makes of it.
QString campoDe(const clsRegistros::Linha &linha, const char *coluna);
/// One character for each that the file will hold: accents composed, control characters as blanks, "?" for what it cannot hold.
QString textoDeCampo(const QString &valor);

/// Fields of fixed widths. What is too long for its field is cut at the end.
class LinhaFixa {
public:
    LinhaFixa &texto(const QString &valor, int largura); ///< blanks behind it
    LinhaFixa &aDireita(const QString &valor, int largura, QChar enchimento = ' ');
    LinhaFixa &numero(const QString &valor, int largura); ///< its digits, with zeros before them
    LinhaFixa &numero(qint64 valor, int largura) { return numero(QString::number(valor), largura); }
    LinhaFixa &brancos(int largura) { return texto({}, largura); }
    const QString &pronta() const { return m_linha; }

private:
    QString m_linha;
};

/// Fields that each end in ";". One inside a value becomes a blank.
class LinhaSeparada {
public:
    static constexpr int inteiro = -1;
    LinhaSeparada &campo(const QString &valor, int maximo = inteiro); ///< trimmed, and not filled out
    const QString &pronta() const { return m_linha; }

private:
    QString m_linha;
};

/// The whole file or none; a former one stays then.
bool gravaArquivo(const QString &caminho, const QStringList &linhas);
bool gravaLinhas(const QString &caminho, const QStringList &linhas); ///< the same, and the clerk is told of a failure
void avisaArquivoNaoGravado(const QString &caminho);
