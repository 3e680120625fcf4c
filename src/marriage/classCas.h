#pragma once
#include "core/records/registro.h"
#include "platform/clsRegistros.h"

struct Casamento;

/// The books that the marriages' counters lead through: B, B AUX and D.
enum class LivroCas { Civil, Auxiliar, Proclamas };

/// To the place behind this one. With `reserva` some books leave two numbers to their closing term and the next one's opening
/// term.
void avancaLugar(ProximoLugar &lugar, LivroCas livro, bool reserva);

/// The marriages' counters. To be read, moved and stored in one transaction on the database CA.
class classCas {
public:
    bool le();          ///< false: the transaction is undone, and the clerk has been told
    bool grava() const; ///< the counters that have moved

    // Each of these gives the next one and moves its counter.
    qint64 tomaSequencia(); ///< a key that no row has
    qint64 toma(const char *coluna);
    /// The first place that `ocupado` lets pass.
    ProximoLugar tomaLugar(LivroCas livro, const std::function<bool(const ProximoLugar &)> &ocupado = {});
    qint64 tomaCaixa(); ///< the archive box of a realized process

    static void GravaLog(qint64 registro, const QString &movimento); ///< by this clerk and workstation; joins an open transaction

    // The previews of the office that prints on report layouts
    static void ChamaCertiCcZelbra(const Casamento &c); ///< civil, or the conversion of a union
    static void ChamaCertiCrZelbra(const Casamento &c); ///< religious
    static void ChamaLivroCCZelbra();                   ///< shows where each label of a book page prints; no command starts it

    // The index of a book B or B AUX, that of a banns book (a plain number), and the processes of all books by their numbers. The
    // period is that of the marriage, or of the banns. A text-only current printer gets the indexes as a listing.
    static void ChamaRelatIndice(const QString &livro, const QDate &inicio, const QDate &fim);
    static void ChamaRelatIndiceEdital(const QString &livro, const QDate &inicio, const QDate &fim);
    static void ChamaRelatLivroFeitos(const QDate &inicio, const QDate &fim);

private:
    QVariant &contador(const QByteArray &coluna);

    clsRegistros lidos;
    QMap<QByteArray, QVariant> usados; ///< those that were asked for, as they stand now
};
