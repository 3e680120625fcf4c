#include "declarations/rptDap.h"
#include "core/dinheiro.h"
#include "core/edicao.h"
#include "core/sessao.h"
#include "declarations/Quadricula.h"

namespace {
constexpr int pagina = 16080, metade = pagina / 2, terco = pagina / 3, quarto = pagina / 4, oitavo = pagina / 8;
constexpr int doCampo = quarto / 3; // code, quantity or fee of a period
constexpr int baixa = 215, alta = 440, linhaDeAto = 195;
constexpr int linhasDoFormulario = 20, depositosDoFormulario = 4;
constexpr Estilo titulo = EstiloTexto::Negrito | EstiloTexto::Centro;

QString legenda(int numero, const dap::Periodo &periodo)
{
    return QString("Período %1: de %2 a %3").arg(numero).arg(periodo.de.toString("dd"), periodo.ate.toString("dd/M/yyyy"));
}

QString localEData()
{
    const QString distrito = Config.noDistrito.trimmed(), cidade = Config.NoCidade.trimmed();
    const bool foraDaSede = !distrito.isEmpty() && distrito.compare(cidade, Qt::CaseInsensitive) != 0;
    return (foraDaSede ? distrito + " Munic.:" : "") + ' ' + cidade + ", " + textoData(Estacao::hoje());
}

clsRegistros ladoALado(const std::array<dap::Periodo, 4> &periodos)
{
    QStringList colunas;
    qsizetype quantas = linhasDoFormulario;
    int numero = 0;
    for (const dap::Periodo &periodo : periodos) {
        ++numero;
        for (const char *nome : {"CORR_", "QUANT_", "TAXA_"}) colunas << nome + QString::number(numero);
        quantas = qMax(quantas, periodo.linhas.size());
    }
    clsRegistros linhas = clsRegistros::novo(colunas);
    for (int i = 0; i < quantas; ++i) {
        QVariantList celulas;
        for (const dap::Periodo &periodo : periodos) {
            const dap::Linha linha = periodo.linhas.value(i, {"0"});
            celulas << linha.corregedoria << QString::number(linha.quantidade) << dinheiro::texto(linha.taxa);
        }
        linhas.acrescenta(celulas);
    }
    return linhas;
}
} // namespace

rptDap::rptDap(QDate mes, bool substitui, const dap::Estoque &estoque) : clsRelatorio("Relatório dos Recolhimentos", true)
{
    const auto periodos = dap::periodos(mes);
    const int topo = identificacao(mes, substitui);
    arrecadacao(topo, dap::depositos(mes));
    atos(selos(topo, estoque), periodos);
    encerramento(periodos);
    dados(ladoALado(periodos));
}

int rptDap::identificacao(QDate mes, bool substitui)
{
    Quadricula q(cabecalho, 0, 0);
    q.linha(alta);
    q.celula("Tribunal de Justiça do " + Edicao::estado + " Corregedoria-Geral de Justiça     Sec.de Estado de Fazenda do " +
                 Edicao::uf + "\nDeclaração de Apuração e Informação da Taxa de Fiscalização Judiciária - DAP / TFJ",
             pagina - 3 * oitavo, titulo);
    q.legendado("Mês/Ano:", "lblAnoMes", mes.toString("MM/yyyy"), oitavo);
    q.legendado("Subs.Relat.Anterior?", "lblSubsSN", substitui ? "Sim[X] Não[]" : "Sim[] Não[X]", oitavo);
    q.celula("Anexos Quant.:", oitavo);
    q.linha(baixa).valor("lblNomeServe", "Nome Serventia: " + Config.NoCartorio, metade);
    q.valor("lblCodServen", "Cod.Serventia: " + CdCorregedoria, quarto).valor("lblCnpj", "CNPJ: " + Config.CGC, quarto);
    q.linha(baixa).valor("lblEnde", "Endereço: " + Config.NoEnder, metade - oitavo).valor("lblNumero", "Número", oitavo);
    q.valor("lblComple", "Compl.: " + Config.NoComplemento, metade);
    q.linha(baixa).valor("lblBairro", "Bairro: " + Config.NoBairro, quarto).valor("lblCep", "CEP: " + Config.NoCep, quarto);
    q.valor("lblMuni", "Mun./Distrito: " + Config.noDistrito, quarto).valor("lblComarca", "Comarca: " + Config.noComarca, quarto);
    q.linha(baixa).valor("lblTitular", "Titular: " + Config.NoTitular, metade).valor("lblCpf", "CPF", quarto);
    return q.valor("lblFone", "Tel.: " + Config.NuTelefone, quarto).base();
}

void rptDap::arrecadacao(int topo, const QList<dap::Deposito> &depositos)
{
    Quadricula q(cabecalho, 0, topo);
    q.linha(baixa).celula("ARRECADAÇÃO DO PERÍODO", metade, titulo);
    q.linha(2 * baixa).celula("Taxa de Fisc. Judiciária Apurada", quarto, Centro);
    q.celula("Deposito Compensação de Gratuidade Art.31 par. único, Lei nº 15.424/04", quarto, Centro);
    for (int n = 1; n <= depositosDoFormulario; ++n) {
        const bool feito = n <= depositos.size();
        q.linha(baixa).celula("", quarto);
        q.valor(QString("lblData%1").arg(n), feito ? textoData(depositos[n - 1].dia) : "", oitavo, Centro);
        q.valor(QString("lblValor%1").arg(n), feito ? dinheiro::simples(depositos[n - 1].centavos) : "", oitavo, Direita);
    }
}

int rptDap::selos(int topo, const dap::Estoque &estoque)
{
    constexpr int doTipo = 1000, daLegenda = metade - std::size(dap::tiposDeSelo) * doTipo;
    const struct {
        const char *legenda, *rotulo;
        qint64 dap::Movimento::*quantos;
    } linhas[] = {{"Estoque inicial (Qtd)", "lblST", &dap::Movimento::inicial},
                  {"(+) Selos Adqu. (Qtd)", "lblSelAd", &dap::Movimento::adquiridos},
                  {"(-) Selos Util. (Qtd)", "lblSelUti", &dap::Movimento::usados},
                  {"(-) Selos Canc. (Qtd)", "lblSelCan", &dap::Movimento::cancelados},
                  {"(=) Estoque Final (Qtd)", "lblSelStFim", &dap::Movimento::final}};
    Quadricula q(cabecalho, metade, topo);
    q.linha(baixa).celula("SELOS DE FISCALIZAÇÃO", metade, titulo);
    q.linha(baixa).celula("", daLegenda);
    for (const auto &tipo : dap::tiposDeSelo) q.celula(tipo.titulo, doTipo, Centro);
    for (const auto &linha : linhas) {
        q.linha(baixa).celula(linha.legenda, daLegenda);
        for (const auto &tipo : dap::tiposDeSelo)
            q.valor(QString(linha.rotulo) + tipo.rotulo, QString::number(estoque[tipo.tipo].*linha.quantos), doTipo, Direita);
    }
    return q.base();
}

void rptDap::atos(int topo, const std::array<dap::Periodo, 4> &periodos)
{
    Quadricula q(cabecalho, 0, topo), linha(detalhe, 0, 0);
    q.linha(baixa).celula("ATOS PRATICADOS NO PERÍODO", pagina, titulo).linha(baixa);
    for (int n = 1; n <= std::ssize(periodos); ++n)
        q.valor(QString("lblPeriodo%1").arg(n), legenda(n, periodos[n - 1]), quarto, Centro);
    q.linha(baixa);
    linha.linha(linhaDeAto);
    for (int n = 1; n <= std::ssize(periodos); ++n) {
        q.celula("Código", doCampo, Centro).celula("Quant.", doCampo, Direita).celula("TFJ (R$)", doCampo, Direita);
        linha.campo(QString("CORR_%1").arg(n), doCampo, Centro);
        linha.campo(QString("QUANT_%1").arg(n), doCampo, Direita).campo(QString("TAXA_%1").arg(n), doCampo, Direita);
    }
}

void rptDap::encerramento(const std::array<dap::Periodo, 4> &periodos)
{
    Quadricula q(fecho, 0, 0);
    q.linha(baixa);
    for (int n = 1; n <= std::ssize(periodos); ++n) {
        q.celula("Total:", 2 * doCampo, Negrito | Direita);
        q.valor(QString("lblTotalTaxa%1").arg(n), dinheiro::texto(periodos[n - 1].total), doCampo, Negrito | Direita);
    }
    q.linha(alta);
    for (size_t n = 0; n < periodos.size(); ++n)
        q.celula("Aquis. de Selo", doCampo).celula("Nota Fiscal", doCampo).celula("Data", doCampo);
    q.linha(alta).celula("Observações", pagina);

    const QStringList gratuitos{"Por Ordem Judicial", "Adm. Direta do Est.", "Aos Declar. Pobres", "Outros"};
    q.linha(baixa).celula("ATOS GRATUITOS", pagina, titulo).linha(baixa);
    for (const QString &motivo : gratuitos) q.celula(motivo, quarto, Centro);
    q.linha(alta);
    for (int n = 0; n < gratuitos.size(); ++n) q.celula("Código", oitavo).celula("Quant.", oitavo);
    q.linha(baixa).celula("Declaramos, para todos os fins legais, que as informações prestadas acima são verdadeiras", pagina);
    q.linha(alta + baixa).legendado("Local e data", "lblLocaleData", localEData(), terco);
    q.celula("Ass.Titular", terco).celula("Ass.do Contador/Servidor", terco);
}
