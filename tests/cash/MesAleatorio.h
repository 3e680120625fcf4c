#pragma once
#include "Caixa.h"
#include <QRandomGenerator>

/// A month of random work on the functions without windows, beside a ledger in cents that knows nothing of the program's prices.
/// A subject that reads the money adds its own checks: mes.roda([&] { ... lancadoPorCodigo(de, ate) ... }).
/// Each run takes the seed of the test order, which a failure prints.
class MesAleatorio : public Caixa {
protected:
    struct Taxas {
        qint64 fiscalizacao = 0, farpen = 0, emol = 0;
        bool operator==(const Taxas &) const = default;
    };
    void roda(int passosPorDia, const std::function<void()> &noFimDoDia);
    QMap<QString, Taxas> lancadoPorCodigo(QDate de, QDate ate) const; ///< by the court's code
    qint64 saldo() const;

    /// A ticket's money: a charge, an order or a manual movement.
    struct Conta {
        qint64 ticket = 0, centavos = 0; ///< an outflow is negative
        QDate dia;
        int geracao = 0; ///< its place among the generations, from 1; 0: on no sheet
        qint64 pedido = 0, totalDoPedido = 0;
        // Of a charge
        QList<Selo> selos = {};          ///< those that can still be reversed
        int vezes = 0;                   ///< launches that stand
        qint64 preco = 0;                ///< of each
        QMap<QString, Taxas> taxas = {}; ///< of each
    };
    QList<Conta> contas;
    const QDate primeiroDia{2019, 5, 1};
    QDate ultimoDia{2019, 5, 31};
    bool retiraLancamentos = false; ///< the clerk also takes launches out of the declarations

    void registra(Cobranca c); ///< charges it, and writes it into the ledger
    void geraAte(QDate dia);

private:
    int sorteia(int de, int ate) { return sorte.bounded(de, ate + 1); }
    Conta *umaConta(bool (*serve)(const Conta &));
    void lePrecos();
    void precifica(Conta &conta, qint64 ato, qint64 grupo, int ocorrencias) const;
    QList<ParcelaCaixa> reparte(qint64 centavos);
    bool esperaRecusa(const Conta &conta);
    void passo();
    void cobraAlgo();
    void estorna();
    void retiraLancamento();
    qint64 lancamentoDe(const Selo &selo);
    void cancelaOuTroca();
    void fazPedido();
    void excluiPedido();
    void lancaAvulso();
    void desfazGeracao();

    struct Preco {
        QString codigo;
        Taxas taxas;
        qint64 total;
    };
    QMap<qint64, Preco> precos;
    QMap<qint64, QList<qint64>> grupos;
    QList<Selo> estornados;
    QSet<qint64> retirados;
    struct Geracao {
        qint64 id;
        QDate ate;
    };
    QList<Geracao> geracoes;
    QRandomGenerator sorte;
};
