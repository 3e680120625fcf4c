#include "cash/frmPedidos.h"
#include "cash/livroDiario.h"
#include "cash/movimentos.h"
#include "cash/pedido.h"
#include "cash/recibo.h"
#include "cash/relatoriosCaixa.h"
#include "grande.h"
#include "medidas.h"
#include "platform/Estacao.h"
#include "platform/clsBaseRc.h"
#include "platform/clsLigacao.h"
#include <QElapsedTimer>

static const QDate diaCheio(1990, 1, 10);

MEDIDA("a day book of 100,000 movements, against its updates in bare SQLite", 1.5)
{
    clsBaseRc base(Banco::FI);
    base.ExeCommand(
        "WITH r(i) AS (SELECT 1 UNION ALL SELECT i + 1 FROM r WHERE i < 100000) INSERT INTO SE_CAIXA (DAT_LANCTO, CD_TIPO, "
        "VALOR, HISTORICO) SELECT ?, 0, 20.72, 'Certidão de nascimento' FROM r",
        {diaCheio});
    livroDiario::incluiLivro({.numero = 1, .ultimaFolha = 300});
    const qint64 primeiro =
        base.Executa("SELECT min(ID) AS id FROM SE_CAIXA WHERE DAT_LANCTO = ?", {diaCheio}).valor("id").toLongLong();
    const auto simples = [&] {
        clsTransacao t({Banco::FI});
        sqlite3_stmt *s = nullptr;
        sqlite3_prepare_v2(
            lig.db,
            "UPDATE SE_CAIXA SET NU_LIVRO = ?1 / 6000 + 1, NU_FOLHA = ?1 / 20 % 300 + 1, VLR_SAL_ANT = ?1 * 20.72, "
            "VLR_SAL_ATU = (?1 + 1) * 20.72, ID_GER = 1 WHERE ID = ?2",
            -1, &s, nullptr);
        for (int i = 0; i < 100000; ++i) {
            sqlite3_bind_int(s, 1, i);
            sqlite3_bind_int64(s, 2, primeiro + i);
            sqlite3_step(s);
            sqlite3_reset(s);
        }
        sqlite3_finalize(s);
        t.grava();
    };
    const auto nosso = [] {
        if (!livroDiario::gera(diaCheio, diaCheio)) qFatal("not generated");
    };
    // Each run needs movements without a sheet, and taking them off is no part of the measure.
    const auto melhorTempo = [&](const std::function<void()> &trabalho) {
        qint64 melhor = std::numeric_limits<qint64>::max();
        for (int vez = 0; vez < 3; ++vez) {
            QElapsedTimer relogio;
            relogio.start();
            trabalho();
            melhor = std::min(melhor, relogio.nsecsElapsed());
            base.ExeCommand("UPDATE SE_CAIXA SET NU_LIVRO = 0, NU_FOLHA = 0, ID_GER = 0");
            base.ExeCommand("DELETE FROM SE_LIVRO_DIARIO_GERACAO");
        }
        return double(melhor);
    };
    const double resultado = melhorTempo(nosso) / melhorTempo(simples);
    base.ExeCommand("DELETE FROM SE_CAIXA WHERE DAT_LANCTO = ?", {diaCheio});
    return resultado;
}

// Forty charges a day, each with its launch, cash row and order, all in the day book.
static const QString dia = "date('1950-01-01', (i / 40) || ' days')";
static const QDate umDia = QDate(1950, 1, 1).addDays(100);
static constexpr qint64 inicio = 5000000; ///< tickets and launches stand behind those of the other books
static const QString numero = QString("i + %1").arg(inicio);
static const LivroGrande caixa{
    "INSERT INTO SE_LANCAMENTO (ID, DT_MOVTO, COD_ATO, VR_RECOLHER, VR_EMOLUMENTOS, ID_TICKET) SELECT " + numero + ", " + dia +
        ", 63, 1.66, 16.57, " + numero + " FROM r",
    "INSERT INTO SE_CAIXA (DAT_LANCTO, DT_VENCTO, CD_TIPO, VALOR, HISTORICO, ID_TICKET, NU_LIVRO, NU_FOLHA, ID_GER) SELECT " +
        dia + ", " + dia + ", 0, 20.72, 'Certidão', " + numero + ", i / 6000 + 1, i / 20 % 300 + 1, i / 1200 + 1 FROM r",
    "INSERT INTO SE_PEDIDOS (DT_PEDIDO, CD_TIPO, NOME, HISTORICO, ID_LANCTO, ID_TICKET) SELECT " + dia +
        ", 'NAS', 'ANA', 'Certidão', " + numero + ", 2000000 + " + numero + " FROM r",
    "INSERT INTO SE_RECEBE_ATOS (CD_ATO, ID_TICKET, VALOR_ATO, QTDE_ATOS) SELECT 63, 2000000 + " + numero + ", '20,72', 1 FROM r",
    "INSERT INTO SE_LIVRO_DIARIO (NU_LIVRO, NU_FOL_INI, NU_FOL_FIM, NU_FOLHA, TP_SITUACAO) VALUES (900, 1, 300, 1, 0)"};

MEDIDA("a large office, pages for a day's cash desk and cash reports", 2)
{
    return paginasNoGrande(caixa, [] {
        const FiltroCaixa filtro{umDia, umDia, DataCaixa::Vencimento, TipoMovimento::Entrada};
        if (movimentosDoCaixa(filtro)["NOME"] != "ANA" || totaisDoCaixa(filtro).saldo() != 40 * 2072) qFatal("not listed");
        if (fluxoDeCaixa(umDia, umDia).isEmpty() || somasPorCodigo(umDia, umDia).isEmpty()) qFatal("not reported");
    });
}

MEDIDA("a large office, pages to open the orders, store one and write a receipt", 2)
{
    return paginasNoGrande(caixa, [] {
        nova<frmPedidos>();
        Pedido pedido;
        pedido.linhas << *pedido.novaLinha(63);
        if (!pedido.grava({}) || !pedido.exclui()) qFatal("not stored");
        if (linhasDoRecibo(Pedido::doTicket(inicio + 5000).value(), FormaRecibo::Bobina).filter("20,72").isEmpty())
            qFatal("no receipt");
    });
}

MEDIDA("a large office, pages to list all orders and those of a type", 2)
{
    return paginasNoGrande(caixa, [] {
        const auto j = nova<frmPedidos>();
        for (const auto &lista : {std::function([&] { j->opttodos->click(); }), {[&] { j->cboTipoRegistro->setIndice(1); }}}) {
            lista();
            if (j->dtPedido->linhas() != 200) qFatal("not listed");
        }
    });
}

MEDIDA("a large office, pages to put a day's cash into the day book", 2)
{
    return paginasNoGrande(caixa, [] {
        const QDate hoje = Estacao::hoje();
        if (!lancaMovimento(hoje, TipoMovimento::Saida, 3000, "Papel") || !livroDiario::gera(hoje, hoje)) qFatal("not generated");
    });
}
