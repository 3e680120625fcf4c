#pragma once
#include "cash/movimentos.h"
#include "cash/pedido.h"
#include "core/globais.h"
#include "core/sessao.h"
#include "escritorio.h"
#include "impressao.h"
#include "selos.h"

/// 15 May 2019, with the delivered prices: act 1 costs 13,84 and act 63 20,72. FARPEN is retained, and the next ticket is 100.
struct Caixa : Escritorio {
    Caixa()
    {
        Estacao::relogioNoTeste = QDateTime(hoje, QTime(10, 30));
        Config.ReterFARPEN = 1;
        le("UPDATE SISTEMA_CONFIG SET ID_Ticket = 100");
        le("UPDATE SE_ATOS SET tipo_selo = 4");
        loteDeSelos(2000);
    }

    static QList<ParcelaCaixa> parcelas(const QList<qint64> &centavos)
    {
        QList<ParcelaCaixa> todas;
        for (const qint64 valor : centavos)
            todas << ParcelaCaixa{valor, Estacao::hoje(), Estacao::hoje().addMonths(int(todas.size())), "Certidão", "", "", ""};
        return todas;
    }
    static Cobranca cobranca(qint64 ato, qint64 grupo, int quantidade)
    {
        Cobranca c;
        c.termo = "12";
        c.livro = "012 A";
        c.folha = "034";
        c.dtLancto = Estacao::hoje();
        c.ato = ato;
        c.grupo = grupo;
        c.quantidade = quantidade;
        return c;
    }
    static Cobranca cobra(qint64 ato, qint64 grupo, int quantidade, const QList<qint64> &pago = {})
    {
        Cobranca c = cobranca(ato, grupo, quantidade);
        c.parcelas = parcelas(pago);
        EXPECT_TRUE(c.grava());
        return c;
    }
    /// What went to paper since the last call, with single blanks.
    QString impresso() { return std::exchange(papel, {}).join(' ').simplified(); }

    const QDate hoje{2019, 5, 15};
};
