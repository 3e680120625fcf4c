#pragma once
#include "core/printing/redacao.h"
#include "platform/clsRelatorio.h"

/// A birth's book page as a report layout, ruled into three columns: term number, text and annotations.
class rptLivroNAZelbra : public clsRelatorio {
public:
    explicit rptLivroNAZelbra(const Valores &valores);
    QStringList sobras() const { return m_sobras; } ///< the paragraphs that are longer than their lines

private:
    void montaMoldura(const Valores &v);
    void montaTexto(const Valores &v);
    void poeNaLargura(const QString &nome, const QString &texto, int esq, int topo, int larg, double pontos);
    /// The first line may stand behind a caption; the others begin at the edge of the text column.
    void poeLinhas(const QString &paragrafo, const QStringList &linhas, int esqDaPrimeira, const QList<int> &topos);

    QStringList m_sobras;
};
