#pragma once
#include "core/registro.h"
#include <QDate>

/// The births' counters: the next free place of the book and the next identifier. To be read, moved and stored in one bracket.
class ClassNas : public ProximoLugar {
public:
    qint64 ID = 0;

    bool le();
    bool grava() const;

    /// A book's index by names, or its register with the parents' addresses, of the terms registered between two days.
    static void ChamaRelatIndice(const QString &livro, const QDate &inicio, const QDate &fim, bool cadastro);

    static void GravaLog(qint64 termo, const QString &movimento); ///< by this clerk at this workstation; joins an open bracket
};
