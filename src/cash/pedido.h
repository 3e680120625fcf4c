#pragma once
#include "core/records/tipoRegistro.h"
#include "core/records/tiposLivroE.h"
#include "fees_seals/clsSelos.h"
#include "fees_seals/cobranca.h"
#include "platform/clsTransacao.h"

/// How orders name a kind of record, and where it is found.
struct DadosTipoRegistro {
    enum Conjuge { SemConjuge, SoMostrado, Guardado }; ///< whether the order shows a spouse, and stores her
    const char *legenda, *codigo;
    Conjuge conjuge = SemConjuge;
    std::optional<Banco> livro = {};
    std::optional<TipoLivroE> livroE = {};
};
extern const std::array<DadosTipoRegistro, 12> tiposRegistro; ///< in the order of TipoRegistro
inline const DadosTipoRegistro &dadosDe(TipoRegistro tipo) { return tiposRegistro[size_t(tipo)]; }

struct LinhaPedido {
    qint64 codigo = 0; ///< of the act or group
    QString descricao = {}, tipoSelo = {};
    int quantidade = 1;
    qint64 centavos = 0; ///< of the whole line
    int buscas = 1;      ///< in a group: how often its search was charged
};

/// What a client asks and pays for: lines of acts, or lines of groups. Nothing of it is stored before grava().
struct Pedido {
    qint64 id = 0, ticket = 0; ///< 0 until it is stored
    QDate dia;
    TipoRegistro tipo = TipoRegistro::Nascimento;
    qint64 idRegistro = 0;
    QString termo, livro, folha, nome, conjuge, recebiDe, observacao;
    QString nomeAto;                  ///< the descriptions of its lines, once it is stored
    std::optional<QString> historico; ///< some old orders have none
    bool deGrupos = false;
    QList<LinhaPedido> linhas;
    qint64 lancamento = 0; ///< the first launch of the charge that it follows

    /// The charge that a new order follows. Its money is in the cash already.
    struct Cobrado {
        bool grupo = false;
        LinhaPedido linha;
    };
    std::optional<Cobrado> cobrado;
    qint64 jaPago = 0; ///< by other charges of today that were without an order

    static Pedido daCobranca(const Cobranca &cobranca, const clsSelos::Registrado &registrado); ///< still without lines
    static std::optional<Pedido> le(qint64 id);
    static std::optional<Pedido> doTicket(qint64 ticket); ///< by its own ticket, or by that of the charge that it follows

    /// The line of an act or group at today's price; nothing for a code that the fee table lacks. Without a quantity, the
    /// charged one comes as it was charged and any other once.
    std::optional<LinhaPedido> novaLinha(qint64 codigo, std::optional<int> quantidade = {}) const;
    bool foiCobrado(qint64 codigo) const; ///< the charge that it follows was of that act or group
    qint64 total() const;
    qint64 aReceber() const; ///< what the charge has not paid for
    QString descricao() const;
    QString historicoDoCaixa() const;

    /// Ticket, order, lines and cash, all or nothing. False: the clerk has been told.
    bool grava(const QList<ParcelaCaixa> &parcelas);
    bool exclui() const; ///< with its lines and its own cash; what a charge booked goes by that charge's reversal
    bool temCaixa() const;

    QList<AtoComPreco>
    atosDa(const LinhaPedido &linha) const; ///< by the fee table of the year that it was paid in, times the quantity
    Emolumentos valores() const;            ///< of the receipt; the total is that of the stored lines
    QList<ParcelaCaixa> pagamentos() const; ///< its own and those of its charge
    QStringList selos() const;              ///< of its charge
};
