#pragma once
#include "core/printing/redacao.h"
#include "platform/clsImpressora.h"

/// Where one line stands on a printed form. Twips count from the corner of the printable area; cm(2.8) gives them.
struct Pauta {
    double y;
    int brancos;
    int largura = 0; ///< 0: the whole text as it is
    bool justifica = false;
    QString fim = {}; ///< a filler behind the line, also behind an empty one
    double x = 0;     ///< where the blanks begin
};
using Pautas = QList<Pauta>;
Pautas pautas(const QList<double> &ys, int brancos, int largura, bool justifica); ///< lines that differ only in height

struct CampoFormulario {
    QString nome;  ///< as the clerk calls it, should it not fit
    QString texto; ///< a pattern of redacao.h
    Pautas pautas;
    QString quando = {};
    bool negrito = false;
    double tamanho = 0; ///< points, in place of the form's
};

/// One side of a printed form, filled and ready for the printer.
class Formulario {
public:
    Formulario(const QList<CampoFormulario> &campos, const Valores &valores, double tamanho = 10);
    QStringList sobras() const { return m_sobras; } ///< names of the fields whose text is longer than their lines
    void imprime() const;                           ///< a job on the current printer; an error when that does not take it

private:
    struct Linha {
        Pauta pauta;
        QString texto;
        Letra letra;
    };
    void poe(const CampoFormulario &campo, const QString &texto, const Letra &letra);

    QList<Linha> m_linhas;
    QStringList m_sobras;
};

bool cabeOuConfirma(QStringList sobras); ///< true when there are none, or the clerk wants the print all the same
