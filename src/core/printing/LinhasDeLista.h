#pragma once
#include <QStringList>

/// The fixed-pitch lines of a list. They are composed whole, and then go to the printer or into a text file.
class LinhasDeLista {
public:
    LinhasDeLista &operator<<(const QString &linha);
    LinhasDeLista &operator<<(const QStringList &linhas);
    void negrito(const QString &linha);
    void novaPagina(); ///< on paper only

    void imprime() const; ///< on the current printer, in 10 points or as large as fits; throws when it does not take them

    struct Arquivo {
        QString caminho;
        QString sucesso;  ///< told with a beep, unless it is empty
        QString pergunta; ///< whether it shall be copied to a diskette
        QString copia;    ///< "A:\..."
    };
    /// The whole file, or the former one stays. False: the clerk has been told; she also hears of a copy that failed.
    bool grava(const Arquivo &arquivo) const;

private:
    QStringList m_linhas;
    QList<qsizetype> m_negritos, m_paginas; ///< the bold lines, and those that begin a page
};
