#include "cash/rptCaixa.h"
#include "core/printing/listagem.h"

static const QString letraFixa = "Courier New";

rptRecibo2::rptRecibo2(const QString &recibo) : clsRelatorio("Recibo", true)
{
    constexpr int largura = 7900, segundaVia = 8150;
    detalhe.letra("Arial", 9).rotulo("lblRecibo1", recibo, 0, 0, largura).rotulo("lblRecibo2", recibo, segundaVia, 0, largura);
    clsRegistros umaVez = clsRegistros::novo({"ID"});
    umaVez.acrescenta({1});
    dados(umaVez);
}

rptPedidos::rptPedidos() : clsListagem("Histórico de Pedidos", {"lblCartorio", "lblTitulo", "lblClassificacao"})
{
    (*this)["lblTitulo"].texto = "Histórico de Pedidos";
    colunas({{"Data do Pedido", "dt_pedido", 1400},
             {"Nº do Ticket", "id_ticket", 1200},
             {"Tipo", "cd_tipo", 600},
             {"Nome", "nome", 3600},
             {"Ato", "nome_ato", 4000}});
    detalhe.linha({{"Termo:", "termo"}, {"Livro:", "livro"}, {"Folha:", "folha"}}).regua();
    dataNoRodape("Impresso em:");
}

rptCaixaResumo::rptCaixaResumo() : clsListagem("Relatório de fluxo de caixa", {"lblCartorio", "lblDatPes"})
{
    const QString cabeca =
        cabecaDaListagem({{0, "Data"}, {12, "Histórico"}, {70, "Valor"}, {78, "Taxa Fiscal"}, {95, "Recompe"}});
    cabecalho.letra(letraFixa, 8.25).rotulo("lblCabeca", cabeca).regua();
    detalhe.letra(letraFixa, 8.25).campo("LINHA");
}

rptCaixa::rptCaixa() : clsListagem("Relatório de movimentos", {"lblCartorio", "lblClassificacao"})
{
    colunas({{"Vencimento", "dt_vencto", 1150},
             {"Lançamento", "dat_lancto", 1150},
             {"Tipo", "tipo", 850},
             {"Valor", "valor", 1250, Direita},
             {"Histórico", "historico", 6400}});
    fecho.regua();
    for (const char *total : {"lblEntrada", "lblSaida", "lblSaldo"}) fecho.rotulo(total, "", Negrito | Direita);
}

rptCodAgrupado::rptCodAgrupado() : clsListagem("Relatório de Atos Agrupados", {"lblCartorio", "lblTitulo", "lblParametros"})
{
    colunas({{"Cód. Corregedoria", "corregedoria", 2000},
             {"Quantidade", "qtde", 1400, Direita},
             {"Taxas", "taxas", 1800, Direita},
             {"Emolumentos", "emolumentos", 1800, Direita},
             {"Recompe", "recompe", 1800, Direita},
             {"Total", "total", 1800, Direita}});
    fecho.regua().linha({{"Taxas:", "lblTaxa"}, {"Emolumentos:", "lblEmol"}, {"Recompe:", "lblRecompe"}, {"Total:", "lblTotal"}});
}

rptCaixaLivroDiarioAuxiliar::rptCaixaLivroDiarioAuxiliar() : clsRelatorio("Livro Diário Auxiliar")
{
    const QString cabeca = cabecaDaListagem(
        {{2, "Data"}, {13, "Histórico"}, {68, "Receita"}, {78, "Despesa"}, {87, "Saldo atual"}, {101, "Saldo ant."}});
    grupo = "SEG";
    cabecalho.letra("Arial", 10)
        .rotulo("lblCartorio", "", Centro)
        .rotulo("lblTitulo", "LIVRO DE REGISTRO DIÁRIO AUXILIAR DAS RECEITAS E DESPESAS", Negrito | Centro)
        .linha({{"Livro:", "SEG1"}, {"Folha:", "SEG"}})
        .regua();
    cabecalho.letra(letraFixa, 8.25).rotulo("lblCabeca", cabeca).regua();
    detalhe.letra(letraFixa, 8.25).campo("LINHA");
    detalhe.altura = 400; // a sheet's twenty lines fill most of its page
}
