#pragma once
#include "fees_seals/caixa.h"
#include "fees_seals/emolumentos.h"
#include "fees_seals/selo.h"
#include <QDate>

struct AtosPagos;

/// An act or a group that is charged on a record. The window fills it, asks what must be asked, and then calls grava().
struct Cobranca {
    enum Modo { SomenteDae, SomenteSelo, DaeESelo };

    QString termo, livro, folha, observacao;
    QDate dtRegistro, dtLancto; ///< the day of the registration may be unknown
    qint64 id = 0;              ///< of the record; with `averbacao` that of the annotation
    bool averbacao = false;
    qint64 casamento = 0;    ///< the couple's record, where a marriage is charged
    qint64 processo = 0;     ///< of a marriage: a charge without seals stands on this number and "HAB"
    bool realizacao = false; ///< right after a wedding: not the clerk, but the window has chosen "Somente Selo"
    int tipoOrigem = 0;      ///< the kind of record that the cash entries name

    qint64 ato = 0, grupo = 0; ///< one of the two
    QString descricao;         ///< of the act or group, for the cash book
    Modo modo = DaeESelo;
    std::optional<TipoSelo> tipoEscolhido; ///< the seals come from these lots in place of those of the act's own type
    int quantidade = 1, ocorrencias = 1;   ///< the quantity counts seals: an act that takes two is charged once for every two
    bool gratuito = false;
    QString motivoGratuito;                        ///< without its code: "Lei 4.737/65 (Código Eleitoral)"
    bool notas = false;                            ///< notary service, else civil registry
    QString tipoCertidao;                          ///< "N" birth, "O" death
    QVariant valorRef, numImoveis, valorAvaliacao; ///< of the notary's acts; Null where they do not apply

    QList<qint64> clientes; ///< of a recognition; its seals go round them
    QString firmaTipo;      ///< "A", "S" or "P"
    QList<Selo> reutiliza;  ///< these seals, free or reversed, in place of the next ones; their number is the quantity

    QList<ParcelaCaixa> parcelas; ///< empty: nothing goes into the cash

    /// Orders that have paid for some of its acts; confere() finds them.
    struct Pedidos {
        QList<qint64> ids = {};
        int atos = 0;
        qint64 centavos = 0; ///< what these acts cost now
    };
    Pedidos pedidos;

    TipoSelo tipoSelo() const;    ///< the chosen one, else that of the act, in a group that of its first act
    QString precos() const;       ///< the fee table of the launch's year; that in force for an act which that year did not know
    Emolumentos valor() const;    ///< of the whole charge; 0 when free or "Somente Selo"
    QString impedimento() const;  ///< why it cannot be charged (no such act, bad date, too few seals), or "". Ask before the cash
    qint64 aReceber() const;      ///< what no order has paid
    int atosCobrados() const;     ///< as an order counts them: not seals
    QStringList semValor() const; ///< acts to be charged that have no price yet, "63 - Certidão"; empty where none is needed

    QList<AtosPagos> pedidosPagos() const; ///< orders that may pay for it

    /// Tells the clerk of an impediment, and asks her what must be asked. False: do not charge. A marriage's seal gets the mode
    /// and the reason for a free act from the entry of its process.
    bool confere();
    bool grava(); ///< all or nothing; false: the clerk has been told. Calls no window while the databases are locked

    qint64 ticket = 0;     ///< given by grava()
    qint64 lancamento = 0; ///< the first that grava() wrote; 0 where nothing was to be paid
    QList<Selo> selos;     ///< stamped by grava(), in order
};
