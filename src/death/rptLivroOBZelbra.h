#pragma once
#include "core/printing/redacao.h"
#include "platform/clsRelatorio.h"

/// A book page as a report layout, ruled into three columns: term number, text and annotations. Each line of the text stands
/// right below the one before, so that none is left open. `v` comes from valoresObito().
class clsLivroObZelbra : public clsRelatorio {
public:
    QStringList sobras() const { return m_sobras; } ///< the paragraphs that are longer than their lines

protected:
    /// A caption, or a label with its pattern, from a column of the text on.
    struct Rotulo {
        int coluna;
        QString texto, nome = {};
    };
    struct Paragrafo {
        QString nome;            ///< as the clerk calls it, should it not fit
        QString texto;           ///< a pattern
        int primeira, seguintes; ///< widths of its lines
        QList<int> rotulos;      ///< the numbers of their labels; 0: one more line of the label before
        QString legenda = {};    ///< before the first line
        bool justifica = true;
    };

    /// The frame, and the text down to the place of death.
    clsLivroObZelbra(const Valores &v, const QString &livro, const QString &atestado);
    void poeLinha(const QList<Rotulo> &linha);
    void poeParagrafo(const Paragrafo &paragrafo);
    void poePais();
    void poeAssinatura();

private:
    void montaMoldura(const QString &livro);

    const Valores m_valores;
    int m_topo;
    QStringList m_sobras;
};

class rptLivroOBZelbra : public clsLivroObZelbra {
public:
    explicit rptLivroOBZelbra(const Valores &v);
};

class rptLivroNATZelbra : public clsLivroObZelbra {
public:
    explicit rptLivroNATZelbra(const Valores &v);
};
