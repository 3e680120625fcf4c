#pragma once
#include "platform/clsRegistros.h"
#include <QDate>
#include <optional>

// The cash desk's reading and writing of SE_CAIXA. A writer that says false has changed nothing and told the clerk.

enum class TipoMovimento { Entrada, Saida };     ///< as CD_TIPO stores it
enum class DataCaixa { Lancamento, Vencimento }; ///< as the windows list it

struct FiltroCaixa {
    QDate de, ate; ///< the last day counts whole
    DataCaixa data = DataCaixa::Lancamento;
    std::optional<TipoMovimento> tipo = {}; ///< nothing: both
};

QString movimentoDoTipo(TipoMovimento tipo); ///< as a condition on SE_CAIXA

/// Newest first, in the columns of the cash desk's list. CD_TIPO follows behind them.
clsRegistros movimentosDoCaixa(const FiltroCaixa &filtro);

struct TotaisCaixa {
    qint64 entradas = 0, saidas = 0;
    qint64 saldo() const { return entradas - saidas; }
};
TotaisCaixa totaisDoCaixa(const FiltroCaixa &filtro); ///< of both kinds, whichever the filter lists

bool lancaMovimento(QDate dia, TipoMovimento tipo, qint64 centavos, const QString &historico); ///< a manual one

/// Only what the clerk changed is written: a reversal may have lowered the amount since she opened it.
struct MudancaMovimento {
    std::optional<QDate> lancamento = {}, vencimento = {};
    std::optional<qint64> centavos = {};
    std::optional<QString> historico = {};
    std::optional<bool> pago = {};
};
bool alteraMovimento(qint64 id, const MudancaMovimento &mudanca);
bool excluiMovimento(qint64 id); ///< the launches of its ticket go with the ticket's last movement
