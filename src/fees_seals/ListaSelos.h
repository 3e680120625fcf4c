#pragma once
#include "fees_seals/clsSelos.h"
#include "fees_seals/selo.h"
#include "platform/clsJanela.h"

/// The seals of a registration window's act: listed in lstSelo, where the marked ones are printed, and charged by "Registra Ato".
class ListaSelos {
public:
    /// `ato` is asked at the moment of charging; nothing: it may not be charged, and the clerk has been told. `junto` stands
    /// between the marked seals in txtNuSelo.
    /// A window that asks a question first gives no button, and calls registraAto() itself.
    ListaSelos(clsJanela *janela, ctlLista *lstSelo, ctlTexto *txtNuSelo, QPushButton *cmdRegistraAto,
               std::function<std::optional<clsSelos::Ato>()> ato, const QString &junto = ", ");

    /// The seals in use of a term in a book; those of today are marked. Without a page all of that term.
    void mostra(const QString &termo, const QString &livro, const QString &folha = {});
    void mostra(const clsSelos::Ato &ato); ///< also those that a marriage process has reserved
    void esvazia();
    void descreveNoClique();              ///< a clicked seal says which act it was used for, and when
    void registraAto();                   ///< what "Registra Ato" does
    void cobra(const clsSelos::Ato &ato); ///< ticks the new seals; the others stay as the clerk set them

    /// Before a certificate or book page is printed: writes the marked seals into txtNuSelo. False: the office wants one marked.
    bool ValidaSelo();
    static bool imprimeSemSelo(); ///< whether the office lets this clerk print without a marked seal; she is warned or told
    QList<Selo> marcados() const;
    QList<Selo> listados() const;

private:
    void acrescenta(const QString &termo, const QString &livro, const QString &folha = {});

    clsJanela *janela;
    ctlLista *lstSelo;
    ctlTexto *txtNuSelo;
    const std::function<std::optional<clsSelos::Ato>()> ato;
    const QString junto;
};
