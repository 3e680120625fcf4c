#pragma once
#include <QString>

class QTextDocument;

/// Paper and margins of a document, in twips.
struct Pagina {
    int largura = 11906, altura = 16837, esquerda = 1440, topo = 1440, direita = 1440, base = 1440;
};

double pixels(double twips); ///< as Qt counts in a document on the screen
int twips(double pixels);

/// The part of RTF that an office's documents use: letters, paragraphs, tables, page.
namespace Rtf {
/// False when it is no RTF: the document stays as it was. perdas: it holds what the document cannot keep (pictures, headers,
/// notes).
bool le(const QByteArray &rtf, QTextDocument *documento, Pagina *pagina = nullptr, bool *perdas = nullptr);
QByteArray grava(const QTextDocument *documento, const Pagina &pagina = {});
} // namespace Rtf

QString escapaRtf(const QString &valor); ///< plain text as that of an RTF line
/// Letters given by their number ("\\u8220") as letters. The signs behind them, for programs that know no numbers, are gone.
QString comLetras(const QString &rtf);
QString acertaAcentos(const QString &rtf); ///< in the form in which every reader shows the accents, for a text from comLetras
