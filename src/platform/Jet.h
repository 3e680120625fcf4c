#pragma once
#include "clsRegistros.h"
#include <QTemporaryDir>

/// A database of an earlier installation, for reading. A Jet file is first copied, whole, into a temporary SQLite file.
class Jet {
public:
    Jet();
    ~Jet();
    bool abre(const QString &caminho); ///< "C:\Vessora\import\NA.mdb"; false: missing, damaged or cut
    clsRegistros Executa(const QString &sql, const QVariantList &valores = {});
    QString erro() const;                                      ///< of the last query
    void indexa(const QString &tabela, const QString &coluna); ///< rows are going to be looked up by it; SQLite files have theirs

    static int copia(const QString &de, const QString &para); ///< vessora --jet from to: the exit code of that process

private:
    QTemporaryDir m_pasta;
    std::unique_ptr<struct clsLigacao> m_ligacao;
};
