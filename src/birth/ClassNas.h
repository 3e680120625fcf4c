#pragma once
#include <QDate>

/// The births' counters: the next free place of the book and the next identifier. To be read, moved and stored in one bracket.
class ClassNas {
public:
    qint64 ID = 0, Registro = 0;
    int Livro = 0, Folha = 0;
    QString FrenteVerso; ///< "Frente" or "Verso"
    int Posicao = 0;     ///< on the sheet: 1 and 2 in front, 3 and 4 on the back

    int RegsFolha = 0, Folhas = 0; ///< terms on a page, pages in a book
    int TipoImpressNA = 0;         ///< 0 both sides of the sheet, 1 the front alone

    bool le();
    bool grava() const;
    /// To the place behind this one. With `reserva` a book's last place is left to its closing term, the next one's first place
    /// to the opening term.
    void avanca(bool reserva);

    QString livro() const { return QString("%1 A").arg(Livro, 3, 10, QChar('0')); }
    QString folha() const { return QString("%1%2").arg(Folha, 3, 10, QChar('0')).arg(FrenteVerso == "Verso" ? " V" : ""); }

    /// A book's index by names, or its register with the parents' addresses, of the terms registered between two days.
    static void ChamaRelatIndice(const QString &livro, const QDate &inicio, const QDate &fim, bool cadastro);

    static void GravaLog(qint64 termo, const QString &movimento); ///< by this clerk at this workstation; joins an open bracket
};
