#pragma once
#include "clsRegistros.h"
#include "papel.h"
#include <QImage>

/// How an item of a report layout is written: Negrito | Centro
enum class EstiloTexto { Normal = 0, Negrito = 1, Italico = 2, Centro = 4, Direita = 8 };
Q_DECLARE_FLAGS(Estilo, EstiloTexto)
Q_DECLARE_OPERATORS_FOR_FLAGS(Estilo)

/// A text, field, rule or picture of a report layout. Places are in twips from its section's corner.
struct clsItem {
    QString nome;
    QString texto;                               ///< with %p page, %P pages, %d date, %t time; empty: the value of the column
    QString coluna;                              ///< of the rows
    int esq = 0, topo = 0, larg = 0, altura = 0; ///< without a width it is one line, as long as it gets
    Estilo estilo = {};
    bool visivel = true;
    QString fonte = "Arial";
    double tamanho = 8.25;
    bool regua = false;
    QImage imagem = {};
};

/// A part of a report layout. Items without a place stand across the page, below those before them.
class clsSecao {
public:
    int altura = 0; ///< at least: a text that needs more lines pushes down what follows

    clsSecao &letra(const QString &fonte, double tamanho); ///< of the items that follow
    clsSecao &rotulo(const QString &nome, const QString &texto, Estilo estilo = {});
    clsSecao &rotulo(const QString &nome, const QString &texto, int esq, int topo, int larg = 0, int altura = 0,
                     Estilo estilo = {});
    clsSecao &campo(const QString &coluna, Estilo estilo = {}); ///< its name is the column's
    clsSecao &campo(const QString &coluna, int esq, int topo, int larg = 0, int altura = 0, Estilo estilo = {});
    clsSecao &regua();
    clsSecao &regua(int esq, int topo, int larg, int altura = 0); ///< with a height alone: upright
    clsSecao &imagem(const QString &arquivo, int esq, int topo, int larg, int altura);

    /// A row of captions, each followed by the field or label of that name: {{"Livro:", "nu_livro"}, {"Folha:", "nu_folha"}}.
    /// A last caption without one stands at the right edge.
    clsSecao &linha(const QList<std::pair<QString, QString>> &pares);

private:
    friend class clsRelatorio;
    friend struct Composicao;
    clsSecao &junta(clsItem item);
    int base() const;
    int largura = 0; ///< of the page
    QString fonte = "Arial";
    double tamanho = 8.25;
    QList<clsItem> itens;
};

/// A report layout and its preview. Each layout is a small class whose constructor fills the sections; every showing takes a new
/// one.
class clsRelatorio {
public:
    using enum EstiloTexto;

    int margemEsq = 360;
    clsItem &operator[](const QString &nome); ///< in any case; an unknown name gives an item that shows nothing
    void dados(const clsRegistros &linhas) { m_dados = linhas; } ///< the detail prints once a row
    void mostraModal() const;                                    ///< the clerk prints from the preview
    void mostra() const;
    Papel papel() const;

protected:
    explicit clsRelatorio(const QString &legenda, bool paisagem = false);
    clsSecao abertura, cabecalho, detalhe, rodape, fecho; ///< start, page header, every row, page footer, end
    QString grupo;                                        ///< each new value of this column begins a page

    struct Coluna {
        QString titulo, coluna;
        int larg;
        Estilo estilo = {};
    };
    void colunas(const QList<Coluna> &quais); ///< headings and their fields; what does not fit the page goes one line down

private:
    friend struct Composicao;
    QString m_legenda;
    QSizeF m_folha;
    clsRegistros m_dados;
    clsItem m_nenhum;
};
