#include "cash/frmRelCaixa.h"
#include "cash/relatoriosCaixa.h"
#include "cash/rptCaixa.h"
#include "core/dinheiro.h"
#include "core/printing/listagem.h"

static const char *const semDados = "Não há dados para impressão no intervalo de datas especificado.";

frmRelCaixa::frmRelCaixa() : clsJanelaCaixa("frmRelCaixa", "Relatório de caixa")
{
    fmePariodo->setTitle("Período:");
    optAtosAgrupados->setText("Relatório de atos agrupados");
    optAtosAgrupados2->setText("Relatório de atos agrupados por cód. corregedoria");
    optMovimentos->setText("Relatório de movimentos");
    optFluxo->setText("Relatório de fluxo de caixa");
    cmdImprimir->setText("&Imprimir");
    cmdFechar->setText("&Fechar");
    monta(
        coluna({quadro(fmePariodo, ficha({{"Dt. Movimento: de", mskDtIni}, {"Até", mskDtFim}}, 2)),
                linha({quadroTipoLan(), quadroTipoData()}),
                quadro("Selecione o tipo de relatório:", coluna({optAtosAgrupados, optAtosAgrupados2, optMovimentos, optFluxo})),
                botoes({cmdImprimir, cmdFechar})}));
    optFluxo->setChecked(true);

    for (QRadioButton *relatorio : {optAtosAgrupados, optAtosAgrupados2, optMovimentos, optFluxo})
        ao(relatorio, [this] { mudaRelatorio(); });
    ao(cmdImprimir, [this] { imprime(); });
    ao(cmdFechar, [this] { descarrega(); });
}

void frmRelCaixa::mudaRelatorio()
{
    const bool deAtos = optAtosAgrupados->isChecked() || optAtosAgrupados2->isChecked();
    fmeTipoData->setEnabled(!deAtos);
    fmeTipoLan->setEnabled(!deAtos);
    if (!deAtos) return;
    optEntradas->setChecked(true);
    lstTipoLan->setIndice(int(DataCaixa::Lancamento));
}

static void imprimeSomasPorCodigo(QDate de, QDate ate)
{
    clsRegistros linhas = clsRegistros::novo({"qtde", "taxas", "emolumentos", "recompe", "corregedoria", "total"});
    SomaDoCodigo geral;
    {
        const Ampulheta ampulheta;
        const QMap<QString, SomaDoCodigo> somas = somasPorCodigo(de, ate);
        for (const auto &[codigo, soma] : somas.asKeyValueRange()) {
            linhas.acrescenta({QString::number(soma.quantidade), dinheiro::texto(soma.fiscalizacao), dinheiro::texto(soma.emol),
                               dinheiro::texto(soma.farpen), codigo, dinheiro::texto(soma.total())});
            geral.fiscalizacao += soma.fiscalizacao;
            geral.emol += soma.emol;
            geral.farpen += soma.farpen;
        }
    }
    if (!linhas.RecordCount()) return mensagem(semDados);
    rptCodAgrupado relatorio;
    relatorio["lblCartorio"].texto = cartorioECidade();
    relatorio["lblTitulo"].texto = "Relatório de Atos Agrupados ";
    relatorio["lblParametros"].texto = "Data da impressão de: " + textoData(de) + " até " + textoData(ate);
    relatorio["lblTaxa"].texto = dinheiro::simples(geral.fiscalizacao);
    relatorio["lblRecompe"].texto = dinheiro::simples(geral.farpen);
    relatorio["lblEmol"].texto = dinheiro::simples(geral.emol);
    relatorio["lblTotal"].texto = dinheiro::simples(geral.total());
    relatorio.dados(linhas);
    relatorio.mostraModal();
}

void frmRelCaixa::imprimeAtosAgrupados(QDate de, QDate ate)
{
    if (!pergunta("Imprimir?")) return;
    const QStringList linhas = atosAgrupados(de, ate);
    if (linhas.isEmpty()) return mensagem(semDados);
    mostraListagem("Relatório de Atos Agrupados",
                   cabecaDaListagem({{0, "QUANT NOME DO ATO"},
                                     {88, "CD.CORREG."},
                                     {101, "EMOL."},
                                     {111, "DAE"},
                                     {116, "RECOMPE"},
                                     {125, "V.FINAL"},
                                     {134, "DESPESAS"}}),
                   linhas);
    setWindowTitle("Relatório de Atos");
}

void frmRelCaixa::imprime()
{
    if (!ValidaDatas()) return;
    const FiltroCaixa f = filtro();
    if (optFluxo->isChecked()) mostraResumoDoCaixa(fluxoDeCaixa(f.de, f.ate), f.de, f.ate);
    if (optMovimentos->isChecked()) mostraMovimentos(f);
    if (optAtosAgrupados->isChecked()) imprimeAtosAgrupados(f.de, f.ate);
    if (optAtosAgrupados2->isChecked()) imprimeSomasPorCodigo(f.de, f.ate);
}
