#pragma once
#include "fees_seals/clsSelos.h"
#include "fees_seals/selo.h"
#include "platform/clsJanela.h"
#include <QScopedValueRollback>

/// The seals of a registration window's act: listed in lstSelo, where the marked ones are printed, and charged by "Registra Ato".
class ListaSelos {
public:
    /// `ato` is asked at the moment of charging; nothing: it may not be charged, and the clerk has been told. `junto` stands
    /// between the marked seals in txtNuSelo.
    /// A window that asks a question first gives no button, and calls registraAto() itself.
    ListaSelos(clsJanela *janela, ctlLista *lstSelo, ctlTexto *txtNuSelo, QPushButton *cmdRegistraAto,
               std::function<std::optional<clsSelos::Ato>()> ato, const QString &junto = ", ");

    /// The seals in use of a term in a book. Those of today are marked; one that was listed before keeps the clerk's mark.
    /// Without a page all of that term.
    void mostra(const QString &termo, const QString &livro, const QString &folha = {});
    void mostra(const clsSelos::Ato &ato); ///< also those that a marriage process has reserved
    void esvazia();
    void descreveNoClique();              ///< a clicked seal says which act it was used for, and when
    void registraAto();                   ///< what "Registra Ato" does
    void cobra(const clsSelos::Ato &ato); ///< and shows what was charged
    /// Lists the same places again after a charge, and marks the new seals. The earlier ones lose their mark, but for those that
    /// were charged here for the same paper: a search and its certificate are two charges. Without a new seal all marks stay.
    void mostraCobrados();

    /// Before a certificate or book page is printed: writes the marked seals into txtNuSelo. False: the office wants one marked.
    bool ValidaSelo();
    static bool imprimeSemSelo(); ///< whether the office lets this clerk print without a marked seal; she is warned or told
    /// The marked seals for a paper that is being printed. What is charged from now on is for the next one.
    QList<Selo> paraPapel();
    QString numerosParaPapel();                                  ///< the same as ValidaSelo() wrote them
    void papelNaoSaiu() { m_doProximoPapel += m_doUltimoPapel; } ///< it was given up: its seals are still for the next one
    QList<Selo> marcados() const;
    QList<Selo> listados() const;

    /// For the certificate that follows an annotation: the record that opens while this lives counts that annotation's seals as
    /// charged there. Only the first one does, or the next customer's certificate would bear them.
    [[nodiscard]] static QScopedValueRollback<qint64> levaSelosDa(qint64 averbacao);

private:
    struct Lugar {
        QString termo, livro, folha = {}; ///< without a page: null
    };
    void lista(const QList<Lugar> &lugares);
    void acrescenta(const Lugar &lugar);
    QSet<QString> listaDeNovo(); ///< the keys of the seals that were not listed before
    void marcaNovos(const QSet<QString> &novos);
    /// The customer may have paid at another counter since the record was opened here.
    void buscaDosColegas();
    void escreveMarcados(); ///< into txtNuSelo

    clsJanela *janela;
    ctlLista *lstSelo;
    ctlTexto *txtNuSelo;
    const std::function<std::optional<clsSelos::Ato>()> ato;
    const QString junto;
    QList<Lugar> m_lugares;         ///< where the listed seals stand
    QMap<QString, bool> m_marcas;   ///< by the seals' keys: how the clerk left them in the list before this one
    QSet<QString> m_doProximoPapel; ///< keys of those charged here since the last paper
    QSet<QString> m_doUltimoPapel;  ///< the same for that paper
};
