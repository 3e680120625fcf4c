#pragma once
#include "core/printing/redacao.h"
#include "platform/clsImpressora.h"

/// Where a long paragraph goes on on the back of the sheet. The sheet is turned only when text remains.
struct Virada {
    int aposLinhas;       ///< of the paragraph, counted from its first
    QString rodape;       ///< the last line of the front
    QString aviso;        ///< tells the clerk to turn the sheet
    QStringList retomada; ///< the first lines of the back
};

/// A document that is composed whole and printed at the end, so that an error leaves no half page. Margin and letters hold for
/// the lines that follow.
class TextoImpresso : public Letra {
public:
    int margem = 0;       ///< blanks before each line: "from column 11" is 10
    bool corrido = false; ///< running text: poe() gathers until despeja()

    /// An element of the text. In running text only `junta` and `avulso` count: the element is gathered whole, with
    /// one blank where neither side has one, and none before punctuation. An empty one is an empty line, or nothing there.
    void poe(const QString &texto, const Arranjo &arranjo = {});
    void poe(const Trechos &trechos, const Valores &valores); ///< those that hold, each an element
    /// A print point: what was gathered becomes a paragraph, with empty lines behind it. Nothing happens in line mode.
    void despeja(const Arranjo &arranjo, int brancos = 0);

    // These print in both modes.
    void linha(const QString &texto, const Arranjo &arranjo = {}, const QList<Virada> &viradas = {}); ///< or a paragraph
    void centrada(const QString &texto, int largura);
    void branco(int linhas = 1);
    void cabecalho(const QString &texto = {}, bool expandido = false); ///< a centred heading with its empty line: CabExpand
    void fimDaFolha(const QString &aviso = {});                        ///< the job ends; the next begins after the message
    void fimDaFolhaEPergunta(const QString &pergunta);                 ///< the same, and on No the rest is not printed

    int linhasLivres() const;   ///< in the present letters, down to the foot of this A4 sheet
    QStringList linhas() const; ///< with their margins; "\f" ends a sheet
    void imprime() const;       ///< on the current printer; an error when that does not take it

private:
    enum class Tipo { Linha, Cabecalho, Aviso, Pergunta };
    struct Item {
        Tipo tipo;
        QString texto;
        Letra letra = {};
    };
    void acumula(const QString &texto, const QString &junta);
    void vira(const Virada &virada);

    QList<Item> m_itens;
    QString m_corrido;
};

/// All lines of a paragraph, trimmed; none for a blank text. `seguintes` is the width after the first line, when that differs.
QStringList quebraLinhas(const QString &texto, int largura, bool justifica = false, int seguintes = 0);
QString semQuebras(QString texto); ///< a blank for each line break that the clerk typed
